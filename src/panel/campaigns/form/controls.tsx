import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Note } from '@/panel/kit/pieces';
import { panelStyles } from '@/panel/kit/styles';
import { PanelText } from '@/panel/kit/text';
import { Announced } from '@/ui/accessibility/announced';
import { Step } from '@/ui/controls/step';
import { Caption } from '@/ui/text/caption';
import { MAX } from './draft';

export const Group = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.group}>
    <Caption>{label}</Caption>
    {children}
  </View>
);

interface CountProps {
  count: number;
  disabled: boolean;
  onChange: (count: number) => void;
}

export function WinnerCount({ count, disabled, onChange }: CountProps) {
  return (
    <View style={panelStyles.row}>
      <View style={styles.stepper}>
        <Step sign="−" spoken="Azalt" disabled={disabled || count <= 1} onPress={() => onChange(count - 1)} />
        <Announced text={String(count)} atFirst={false}>
          <PanelText style={styles.count}>{count}</PanelText>
        </Announced>
        <Step
          sign="+"
          spoken="Artır"
          disabled={disabled || count >= MAX.kazananSayisi}
          onPress={() => onChange(count + 1)}
        />
      </View>
      <Note style={styles.advice}>{`En yüksek puanlı ${count} kişi önerilir (1–10)`}</Note>
    </View>
  );
}

const styles = StyleSheet.create({
  group: { gap: 8 },
  // Narrow enough that the range is not torn at its dash.
  advice: { flexShrink: 1, maxWidth: 160 },
  stepper: { flexDirection: 'row', alignItems: 'center' },
  count: {
    minWidth: 40,
    fontSize: 18,
    fontWeight: '800',
    textAlign: 'center',
    fontVariant: ['tabular-nums'],
  },
});
