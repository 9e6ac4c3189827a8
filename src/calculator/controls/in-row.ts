import { StyleSheet } from 'react-native';

/** Buttons that share a row. */
export const inRow = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  even: { flex: 1, minWidth: 0 },
  most: { flex: 2.2, minWidth: 0 },
});
