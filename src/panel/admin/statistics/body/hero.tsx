import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { fixed, serif } from '@/core/theme';
import { panelStyles } from '@/panel/kit/styles';
import { PanelText } from '@/panel/kit/text';
import { useTheme } from '@/ui/theme';
import { eskiOlcumGunu, olcumZamani } from '../history';
import { Note } from '../pieces';

interface Props {
  label: string;
  count: number;
  /** Against the measurement before, where the two can be compared. */
  change: number | null;
  write: (n: number) => string;
  children: ReactNode;
}

/** The one figure that a body begins with. */
export function Hero({ label, count, change, write, children }: Props) {
  const { colors } = useTheme();
  return (
    <View style={[styles.box, { backgroundColor: colors.appBg }]}>
      <PanelText tone="goldDim" style={styles.label}>
        {label}
      </PanelText>
      <View style={styles.figures}>
        <PanelText tone="accent" style={styles.count}>
          {write(count)}
        </PanelText>
        {!!change && (
          <PanelText tone={change > 0 ? 'up' : 'down'} style={styles.change}>
            {change > 0 ? '▲' : '▼'} {write(Math.abs(change))}
          </PanelText>
        )}
      </View>
      {children}
    </View>
  );
}

export function HeroLine({ children }: { children: ReactNode }) {
  return (
    <PanelText tone="inkDim" style={styles.line}>
      {children}
    </PanelText>
  );
}

/** When it was counted. It stands out when that was on an earlier day. */
export function Measured({ at, now, children }: { at: number; now: number; children?: ReactNode }) {
  const old = eskiOlcumGunu(at, now) !== null;
  return (
    <Note tone={old ? 'goldDim' : 'inkFaint'} style={[styles.measured, old && panelStyles.bold]}>
      Ölçüm: {olcumZamani(at, now)}
      {children}
      {old && ' · güncel sayılar için ↻ Yenile'}
    </Note>
  );
}

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    gap: 3,
    borderWidth: 1,
    borderColor: fixed.gold,
    borderRadius: 16,
    padding: 14,
    marginBottom: 6,
  },
  label: { fontSize: 11, fontWeight: '700', letterSpacing: 1.1, textAlign: 'center' },
  figures: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'center',
    columnGap: 10,
  },
  count: { fontFamily: serif, fontSize: 42, fontWeight: '700' },
  change: { fontSize: 15, fontWeight: '700' },
  measured: { marginTop: 3, textAlign: 'center' },
  line: { fontSize: 13, lineHeight: 18, textAlign: 'center' },
});
