import { StyleSheet } from 'react-native';
import { serif } from '@/core/theme';

/** The panels' texts follow the phone's font scale this far. */
export const MAX_FONT_SCALE = 1.3;

/** Sizes and layouts that the cards of the panels share. Colours come from the theme. */
export const panelStyles = StyleSheet.create({
  pageTitle: { fontFamily: serif, fontSize: 20, fontWeight: '700' },
  cardTitle: { fontFamily: serif, fontSize: 16, fontWeight: '700' },
  /** A scrolling column of cards. */
  content: { padding: 16, gap: 14 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  /** Begins under a thin rule; give it `borderTopColor`. */
  ruled: { borderTopWidth: 1, paddingTop: 12 },
  /** The part of a row that takes the room left. */
  grow: { flex: 1, gap: 2 },
  rowTitle: { fontSize: 15, fontWeight: '700' },
  rowDetail: { fontSize: 12, lineHeight: 16 },
  /** Chips, badges or statistic boxes side by side, on as many lines as they need. */
  wrap: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  /** The dimmed screen behind a box that stands in its middle. */
  veil: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: '#16040899',
  },
  dialog: {
    width: '100%',
    maxWidth: 440,
    flexShrink: 1,
    borderWidth: 1,
    borderRadius: 22,
    overflow: 'hidden',
  },
  dialogTitle: { fontFamily: serif, fontSize: 18, fontWeight: '700' },
  bold: { fontWeight: '700' },
  dimmed: { opacity: 0.6 },
});
