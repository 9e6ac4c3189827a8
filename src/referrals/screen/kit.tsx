// What the sections of the referral screen share.
import { StyleSheet, Text } from 'react-native';
import { fixed } from '@/core/theme';
import { Announced } from '@/ui/accessibility/announced';

/** A code to be read out to somebody: large, selectable, and spelled by a screen reader. */
export const BigCode = ({ name, code }: { name: string; code: string }) => (
  <Text selectable aria-label={[name, ...code].join(' ')} maxFontSizeMultiplier={1.1} style={styles.code}>
    {code}
  </Text>
);

/** What became of an entry, under its field. */
export const Message = ({ text, color }: { text: string; color: string }) => (
  <Announced text={text}>
    <Text style={[shared.note, { color }]}>{text}</Text>
  </Announced>
);

export const shared = StyleSheet.create({
  box: { borderRadius: 12, padding: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  fill: { flex: 1, minWidth: 0 },
  grow: { flexGrow: 1 },
  name: { fontSize: 15, fontWeight: '700' },
  body: { fontSize: 14, lineHeight: 20 },
  note: { fontSize: 12.5, lineHeight: 18 },
  bold: { fontWeight: '700' },
  figures: { fontVariant: ['tabular-nums'] },
  center: { textAlign: 'center' },
});

const CODE_SPACING = 6;

const styles = StyleSheet.create({
  code: {
    fontSize: 36,
    fontWeight: '800',
    fontVariant: ['tabular-nums'],
    letterSpacing: CODE_SPACING,
    // The spacing after the last sign would push the code off the middle.
    paddingLeft: CODE_SPACING,
    textAlign: 'center',
    color: fixed.cream,
  },
});
