import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ToolButton, type ToolButtonProps } from './button';
import { useFR } from './colors';

interface FooterProps {
  /** The word on the button that leaves. */
  back: string;
  locked: boolean;
  onBack: () => void;
  children: ReactNode;
}

/** The way back, and beside it the sheet's `MainButton`. */
export function SheetFooter({ back, locked, onBack, children }: FooterProps) {
  const fr = useFR();
  return (
    <View style={[styles.footer, { borderTopColor: fr.cizgi }]}>
      <ToolButton label={back} disabled={locked} onPress={onBack} style={[styles.button, styles.back]} />
      {children}
    </View>
  );
}

/** Off, it is grey rather than pale. */
export const MainButton = ({ disabled, look = 'main', ...button }: ToolButtonProps) => (
  <ToolButton
    {...button}
    disabled={disabled}
    look={disabled || button.busy ? 'off' : look}
    dim={{ pressed: button.busy ? 1 : undefined, disabled: 1 }}
    style={[styles.button, styles.main]}
  />
);

const styles = StyleSheet.create({
  footer: { flexDirection: 'row', gap: 10, paddingHorizontal: 16, paddingTop: 12, borderTopWidth: 1 },
  button: { minHeight: 56, borderRadius: 14 },
  back: { paddingHorizontal: 16 },
  // On a phone `flex: 1` would take a second line's height from it, where it stands in a column.
  main: { flexGrow: 1, flexShrink: 1 },
});
