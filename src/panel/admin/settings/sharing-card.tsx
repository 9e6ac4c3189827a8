import { useState } from 'react';
import { View } from 'react-native';
import { setMobilAyar } from '@/core/api/admin/accounts';
import { olmadi } from '@/panel/kit/dialogs';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Toggle } from '@/ui/controls/toggle';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';

const TITLE = 'Fiyat paylaşımı herkese açık';

/** Whether customers without a login may share the price list. */
export function MobilAyarKarti() {
  const { adminToken, odaInfo } = useApp();
  // The chamber's document follows a change only later.
  const [chosen, setChosen] = useState<boolean | null>(null);
  const { mesgul, calistir } = useIslemKilidi();

  async function change(paylasimHerkese: boolean) {
    if (!adminToken) return;
    setChosen(paylasimHerkese);
    await setMobilAyar(adminToken, { paylasimHerkese }).catch((error) => {
      setChosen(!paylasimHerkese);
      olmadi(error);
    });
  }

  return (
    <Card title="Mobil Ayarlar">
      <View style={panelStyles.row}>
        <View style={panelStyles.grow}>
          <PanelText style={panelStyles.rowTitle}>{TITLE}</PanelText>
          <PanelText tone="inkDim" style={panelStyles.rowDetail}>
            Açıkken giriş yapmamış kullanıcılar da fiyat listesini paylaşabilir. Kapalıyken yalnız üye
            kuyumcular paylaşır.
          </PanelText>
        </View>
        <Toggle
          label={TITLE}
          value={chosen ?? odaInfo?.mobil?.paylasimHerkese === true}
          disabled={mesgul}
          onChange={(value) => calistir(() => change(value))}
        />
      </View>
      <Muted tone="inkFaint">Değişiklik cihazlara birkaç dakika içinde yansır.</Muted>
    </Card>
  );
}
