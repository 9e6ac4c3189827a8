import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { panelStyles } from '@/panel/kit/styles';
import { useApp } from '@/shell/state/use-app';
import { Caption } from '@/ui/text/caption';

/** A labelled group of the card's fields, under a thin rule. */
export function Section({ label, children }: { label: string; children: ReactNode }) {
  const { colors } = useApp();
  return (
    <View style={[panelStyles.ruled, styles.section, { borderTopColor: colors.hair }]}>
      <Caption>{label}</Caption>
      {children}
    </View>
  );
}

/** Lets a chip take the room that its line has left. */
export const Wide = ({ children }: { children: ReactNode }) => <View style={styles.wide}>{children}</View>;

const styles = StyleSheet.create({
  section: { gap: 10, marginTop: 4 },
  wide: { flexGrow: 1, maxWidth: '100%' },
});
