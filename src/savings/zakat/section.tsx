import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/theme';
import { Bold, layout, Words } from '../kit/texts';

interface Props {
  title: string;
  /** At the title's right. */
  aside?: ReactNode;
  note?: string;
  children: ReactNode;
}

export function Section({ title, aside, note, children }: Props) {
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <View style={layout.row}>
          <Words kind="title" style={layout.fill}>
            {title}
          </Words>
          {aside}
        </View>
        {note !== undefined && <Words kind="note">{note}</Words>}
      </View>
      {children}
    </View>
  );
}

interface LineProps {
  label: string;
  value: string;
  bold?: boolean;
  tone?: keyof Palette;
}

/** A label and its figure, heard as one. Side by side they have room for no larger text. */
export function Line({ label, value, bold, tone }: LineProps) {
  return (
    <View accessible style={layout.row}>
      <Words tone={tone ?? (bold ? 'ink' : 'inkDim')} maxFontSizeMultiplier={1.5} style={layout.fill}>
        {bold ? <Bold>{label}</Bold> : label}
      </Words>
      <Words tone={tone ?? 'num'} maxFontSizeMultiplier={1.5} style={styles.value}>
        {bold ? <Bold>{value}</Bold> : value}
      </Words>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10, marginTop: 8 },
  head: { gap: 4 },
  value: { maxWidth: '60%', textAlign: 'right', fontVariant: ['tabular-nums'] },
});
