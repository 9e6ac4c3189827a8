import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { istatistikV2Al } from '@/core/api/admin/operations';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText, TextLink } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { IstatistikV2Govde } from './body/detailed';
import { OlderSummary } from './body/older';
import { useShareChoices } from './share/use-choices';
import { ShareWindow } from './share/window';
import { useMeasurements } from './use-measurements';

/** How the app is used. The server counts only when it is asked to. */
export function IstatistikKarti() {
  const { adminToken } = useApp();
  const { gecmis, busy, error, olc } = useMeasurements(adminToken);
  const choices = useShareChoices();
  const [sharing, setSharing] = useState(false);
  const [veri, onceki] = gecmis;
  const v2 = istatistikV2Al(veri);
  return (
    <Card>
      <View style={styles.head}>
        <PanelText role="heading" tone="accent" style={[panelStyles.cardTitle, panelStyles.grow]}>
          📊 Uygulama İstatistikleri
        </PanelText>
        {veri && (
          <TextLink
            label={busy ? 'Ölçülüyor…' : '↻ Yenile'}
            disabled={busy}
            onPress={olc}
            style={busy && styles.busy}
          />
        )}
      </View>
      {error !== null && (
        <Muted role="alert" tone="down">
          {error}
        </Muted>
      )}
      {veri ? (
        <>
          {v2 ? (
            <IstatistikV2Govde veri={veri} v2={v2} onceki={onceki} gecmis={gecmis} />
          ) : (
            <OlderSummary veri={veri} onceki={onceki} gecmis={gecmis} />
          )}
          <Button look="outlined" label="📣 Sosyal Medya Görseli Oluştur" onPress={() => setSharing(true)} />
          <ShareWindow open={sharing} onClose={() => setSharing(false)} veri={veri} choices={choices} />
        </>
      ) : (
        <>
          <Muted>Güncel kullanım sayılarını görmek için “Hesapla”ya basın.</Muted>
          <Button label="Hesapla" busy={busy} busyLabel="Hesaplanıyor…" onPress={olc} />
        </>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  busy: { opacity: 0.5 },
});
