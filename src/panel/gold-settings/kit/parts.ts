import { StyleSheet } from 'react-native';
import { SERIF } from './type';

/** Styles that most pieces of the tool need. */
export const parts = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  fill: { flex: 1, minWidth: 0 },
  shrink: { flexShrink: 1 },
  note: { fontSize: 12.5, fontVariant: ['tabular-nums'] },
  bold: { fontWeight: '700' },
  name: { fontFamily: SERIF, fontWeight: '700' },
});
