import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SheetHeader } from '@/ui/sheet/header';
import { SheetFrame } from '@/ui/sheet/sheet-frame';
import { useTheme } from '@/ui/theme';

interface Props {
  caption: string;
  title: string;
  subtitle?: string;
  /** The spoken name of the cross. */
  closeLabel: string;
  onClose(): void;
  /** Stays under the content while that scrolls. */
  buttons?: ReactNode;
  /** Lies over the sheet in the same window: an iPhone would keep the outer one of two that go together, empty. */
  above?: ReactNode;
  children: ReactNode;
}

export function CalculatorSheet({ closeLabel, onClose, buttons, above, children, ...titles }: Props) {
  const { colors } = useTheme();
  return (
    <SheetFrame
      open
      onClose={onClose}
      background={colors.appBg}
      veil="rgba(29, 10, 16, 0.55)"
      radius={22}
      maxHeight={0.94}
      header={<SheetHeader {...titles} onClose={onClose} closeSpoken={closeLabel} />}
      footer={buttons !== undefined && <View style={styles.buttons}>{buttons}</View>}
      overlay={above}
      contentStyle={styles.content}
    >
      {children}
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 14, gap: 8 },
  buttons: { paddingHorizontal: 14, paddingTop: 10, gap: 8 },
});
