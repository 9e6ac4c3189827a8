import { StyleSheet, Text } from 'react-native';
import type { AdminKuyumcuKaydi } from '@/core/api/records';
import { tied } from '@/core/text/tied';
import { fixed } from '@/core/theme';
import { panelStyles } from '@/panel/kit/styles';
import { PanelText } from '@/panel/kit/text';
import { sozlesmeOnayMetni } from './status';

export function SozlesmeOnaySatiri({ j }: { j: AdminKuyumcuKaydi }) {
  const { onayli, metin, neden } = sozlesmeOnayMetni(j);
  return (
    <PanelText tone={onayli ? 'inkDim' : 'inkFaint'} style={panelStyles.rowDetail}>
      {tied(metin)}
      {neden !== null && <Text style={styles.reason}>{` · ${neden}`}</Text>}
    </PanelText>
  );
}

const styles = StyleSheet.create({ reason: { fontWeight: '700', color: fixed.amber } });
