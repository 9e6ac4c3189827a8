import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { useApp } from '@/shell/state/use-app';
import { Toggle } from '@/ui/controls/toggle';
import { panelStyles } from './styles';
import { Muted } from './text';

/** A switch beside its words, which a screen reader hears once: from the switch. */
export function SwitchRow(props: Omit<ComponentProps<typeof Toggle>, 'colors'>) {
  const { colors } = useApp();
  return (
    <View style={[panelStyles.row, styles.row]}>
      <Muted aria-hidden tone="ink" style={panelStyles.grow}>
        {props.label}
      </Muted>
      <Toggle {...props} colors={colors} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { minHeight: 40 } });
