import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { AltinAyarSaglayici } from '@/panel/gold-settings/provider/provider';
import { AltinAyarAltCubuk } from '@/panel/gold-settings/screen/bar';
import { adminOzetTazele } from '@/panel/kit/changes/summary-events';
import { PanelAltCubuk } from '@/panel/kit/frame/tab-bar';
import { tellsOfScrolling } from '@/panel/kit/frame/use-growing-count';
import { panelStyles } from '@/panel/kit/styles';
import { DovizAltCubuk } from '@/panel/pricing/currencies/bar';
import { useApp } from '@/shell/state/use-app';
import { useKeyboard, useKeyboardRoom } from '@/ui/screen/use-keyboard';
import { AdminBasi } from './home/header';
import { IcSekme } from './inner-tabs';
import { useAdminOzet } from './summary/use-summary';
import { TabCards } from './tab-cards';
import {
  ADMIN_SEKMELERI,
  type AdminSekmesi,
  type Hedef,
  IC_SEKMELER,
  ILK_BOLUMLER,
  sekmesi,
} from './tab-list';

/** The chamber's own panel: the day's counts, the open tab's cards, the tabs. */
export function AdminPanel({ hesapSeridi, kapat }: { hesapSeridi: ReactNode; kapat: () => void }) {
  const { adminToken, adminInfo } = useApp();
  const veri = useAdminOzet();
  const [deger, setDeger] = useState<AdminSekmesi>('ozet');
  const [bolumler, setBolumler] = useState(ILK_BOLUMLER);
  const scroller = useRef<ScrollViewInstance>(null);
  const typing = useKeyboard();
  const keyboardRoom = useKeyboardRoom();

  const bolum = bolumler[deger];
  const bekleyenVar = veri.talepOkunmamis > 0 || veri.silme.adet > 0;
  const icSekmeler = IC_SEKMELER.filter(({ sekme }) => sekme === deger).map((item) => ({
    ...item,
    nokta: item.key === 'gelen' && bekleyenVar,
  }));

  function sec(key: AdminSekmesi) {
    setDeger(key);
    // What was dealt with in the other tabs must not stand there any more.
    if (key === 'ozet') adminOzetTazele();
    scroller.current?.scrollTo({ y: 0, animated: false });
  }

  function git(hedef: Hedef) {
    setBolumler((current) => ({ ...current, [sekmesi(hedef)]: hedef }));
    sec(sekmesi(hedef));
  }

  return (
    <View style={styles.fill}>
      <AdminBasi veri={veri} kapat={kapat} />
      <AltinAyarSaglayici
        rol="super"
        token={adminToken ?? ''}
        kullanici={adminInfo?.id ?? adminInfo?.username ?? 'admin'}
        aktif={bolum === 'kaynak' && !!adminToken}
      >
        <ScrollView
          ref={scroller}
          {...keyboardRoom}
          {...tellsOfScrolling}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[panelStyles.content, styles.content]}
        >
          {icSekmeler.length > 0 && (
            <IcSekme
              items={icSekmeler}
              value={bolum}
              onChange={(key) => setBolumler((current) => ({ ...current, [deger]: key }))}
            />
          )}
          <TabCards bolum={bolum} veri={veri} git={git} hesapSeridi={hesapSeridi} />
        </ScrollView>
        {bolum === 'kaynak' && !typing && <AltinAyarAltCubuk />}
        {!typing && <DovizAltCubuk />}
      </AltinAyarSaglayici>
      {!typing && <PanelAltCubuk sekmeler={ADMIN_SEKMELERI} deger={deger} sec={sec} />}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, content: { paddingBottom: 28 } });
