// The invite system as a whole: its switch and its counts.
import { StyleSheet, View } from 'react-native';
import { sayi } from '@/core/invites/campaigns/display';
import type { DavetSistemiDurumu, KampanyaOzetSayilari } from '@/core/invites/campaigns/records';
import { Bold, Box, Note } from '@/panel/kit/pieces';
import { StatBox } from '@/panel/kit/stat-box';
import { panelStyles } from '@/panel/kit/styles';
import { PanelText } from '@/panel/kit/text';
import { Toggle } from '@/ui/controls/toggle';
import { useTheme } from '@/ui/theme';
import { Waiting } from '@/ui/waiting';
import { systemLine } from './rules';

interface SystemProps {
  sistem: DavetSistemiDurumu;
  busy: boolean;
  onChange: (acik: boolean) => void;
}

export function SystemBox({ sistem, busy, onChange }: SystemProps) {
  const { colors } = useTheme();
  const { acik } = sistem;
  return (
    <Box border={!acik && colors.down}>
      <View style={panelStyles.row}>
        <View style={panelStyles.grow}>
          <PanelText style={panelStyles.rowTitle}>
            Davet sistemi: <Bold color={acik ? colors.up : colors.down}>{acik ? 'Açık' : 'Kapalı'}</Bold>
          </PanelText>
          <Note>{systemLine(sistem)}</Note>
        </View>
        <View style={styles.switch}>
          {busy ? (
            <Waiting spoken="Kaydediliyor" color={colors.accent} />
          ) : (
            <Toggle label="Davet sistemi açık" value={acik} onChange={onChange} />
          )}
        </View>
      </View>
    </Box>
  );
}

const figure = (count: number | undefined) => (count === undefined ? '—' : sayi(count));

export const OzetKutulari = ({ ozet }: { ozet: KampanyaOzetSayilari }) => (
  <View style={styles.boxes}>
    <StatBox value={figure(ozet.kodSayisi)} label="kod" />
    <StatBox value={figure(ozet.davetliToplam)} label="davetle yükleme" />
    <StatBox value={figure(ozet.onayliToplam)} label="onaylı" />
    <StatBox value={figure(ozet.son7gunDavet)} label="son 7 gün" />
  </View>
);

const styles = StyleSheet.create({
  switch: { minWidth: 44, alignItems: 'center' },
  boxes: { flexDirection: 'row', gap: 6 },
});
