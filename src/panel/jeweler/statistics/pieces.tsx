import { StyleSheet, View } from 'react-native';
import { unbroken } from '@/core/text/unbroken';
import { fixed, serif } from '@/core/theme';
import { PanelText } from '@/panel/kit/text';
import { useTheme } from '@/ui/theme';
import type { Line } from './lines';

export function Sentence({ line }: { line: Line }) {
  return (
    <PanelText style={styles.sentence}>
      {line.map((run) =>
        typeof run === 'string' ? (
          run
        ) : (
          <PanelText key={run.text} tone={run.tone} style={styles.bold}>
            {run.tone === 'accent' ? run.text : unbroken(run.text)}
          </PanelText>
        ),
      )}
    </PanelText>
  );
}

export const Place = ({ n }: { n: number }) => (
  <PanelText tone="goldDim" style={styles.place}>
    {n}
  </PanelText>
);

/** A long name is cut; the mark of a hidden product never is. */
export function RowName({ name, hidden, bold }: { name: string; hidden?: boolean; bold?: boolean }) {
  return (
    <View style={styles.nameBox}>
      <PanelText numberOfLines={1} style={[styles.name, bold && styles.bold]}>
        {name}
      </PanelText>
      {hidden && (
        <PanelText tone="inkFaint" style={styles.mark}>
          {' · gizli'}
        </PanelText>
      )}
    </View>
  );
}

interface BarRowProps {
  name: string;
  figure: string;
  /** How full the bar is, from 0 to 1. */
  share: number;
  place?: number;
  color?: string;
  bold?: boolean;
  hidden?: boolean;
}

export function BarRow({ name, figure, share, place, color = fixed.gold, bold, hidden }: BarRowProps) {
  const { colors } = useTheme();
  return (
    <View accessible style={styles.row}>
      {place !== undefined && <Place n={place} />}
      <View style={styles.measure}>
        <View style={styles.row}>
          <RowName name={name} hidden={hidden} bold={bold} />
          <PanelText tone={bold ? 'ink' : 'inkDim'} style={[styles.figure, bold && styles.bold]}>
            {figure}
          </PanelText>
        </View>
        <View style={[styles.track, { backgroundColor: colors.appBg2 }]}>
          <View style={[styles.bar, { width: `${share * 100}%`, backgroundColor: color }]} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sentence: { fontSize: 14, lineHeight: 20 },
  bold: { fontWeight: '800' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  place: { minWidth: 14, fontFamily: serif, fontSize: 16, fontWeight: '700' },
  measure: { flex: 1, gap: 4 },
  nameBox: { flex: 1, flexDirection: 'row' },
  name: { flexShrink: 1, fontSize: 13.5 },
  mark: { fontSize: 13.5 },
  figure: { fontSize: 13, fontWeight: '600', fontVariant: ['tabular-nums'] },
  track: { height: 7, borderRadius: 4, overflow: 'hidden' },
  bar: { height: 7, borderRadius: 4 },
});
