import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { MAX_FONT_SCALE, panelStyles } from '@/panel/kit/styles';
import { PanelText } from '@/panel/kit/text';
import { Caption } from '@/ui/text/caption';
import { useTheme } from '@/ui/theme';
import { istSayi, istYuzde } from '../numbers';
import { Bar, Bold, Note } from '../pieces';
import { versionSpread } from './geometry';

interface Props {
  /** Devices by version text. */
  surumler: unknown;
  etiketRengi?: string;
  vurgu?: boolean;
}

export function SurumDagilimi({ surumler, etiketRengi, vurgu = false }: Props) {
  const { colors } = useTheme();
  // The columns grow with their texts, so that the bars stay in line.
  const scale = Math.min(useWindowDimensions().fontScale, MAX_FONT_SCALE);
  const { shown, total, rest } = versionSpread(surumler);
  if (shown.length === 0) return null;
  return (
    <View style={styles.list}>
      <Caption style={!!etiketRengi && { color: etiketRengi }}>SON 3 SÜRÜM (30 GÜN)</Caption>
      {shown.map(({ version, count }, i) => (
        <View key={version} accessible style={styles.row}>
          <View style={{ width: 52 * scale }}>
            <PanelText style={styles.version}>{version}</PanelText>
          </View>
          <View style={panelStyles.grow}>
            <Bar percent={istYuzde(count, total)} color={i === 0 ? undefined : `${colors.goldDim}66`} />
          </View>
          <View style={{ minWidth: (vurgu ? 76 : 62) * scale }}>
            <PanelText tone="inkDim" style={[styles.count, vurgu && panelStyles.bold]}>
              {vurgu ? istSayi(count) : count} · %{istYuzde(count, total)}
            </PanelText>
          </View>
        </View>
      ))}
      {rest > 0 && <Note>Daha eski sürümlerde {vurgu ? <Bold>{istSayi(rest)}</Bold> : rest} cihaz</Note>}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 8, marginTop: 6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  version: { fontSize: 12.5, fontVariant: ['tabular-nums'] },
  count: { fontSize: 12, textAlign: 'right', fontVariant: ['tabular-nums'] },
});
