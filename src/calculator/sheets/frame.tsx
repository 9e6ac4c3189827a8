import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { serif } from '@/core/theme';
import { useApp } from '@/shell/state/use-app';
import { Icon } from '@/ui/icon';
import { SheetFrame } from '@/ui/sheet/sheet-frame';
import { Caption } from '../cards/pieces';

interface Props {
  caption: string;
  title: string;
  subtitle?: string;
  /** The spoken name of the close icon. */
  closeLabel: string;
  onClose(): void;
  /** A window over this one. iOS shows it only when it stands inside. */
  above?: ReactNode;
  children: ReactNode;
}

export function CalculatorSheet({ caption, title, subtitle, closeLabel, onClose, above, children }: Props) {
  const { colors } = useApp();
  const header = (
    <View style={styles.header}>
      <View style={styles.titles}>
        <Caption header={false}>{caption}</Caption>
        <Text role="heading" style={[styles.title, { color: colors.ink }]}>
          {title}
        </Text>
        {subtitle ? <Text style={[styles.subtitle, { color: colors.inkDim }]}>{subtitle}</Text> : null}
      </View>
      <Pressable
        role="button"
        aria-label={closeLabel}
        hitSlop={8}
        onPress={onClose}
        style={[styles.close, { backgroundColor: colors.card, borderColor: colors.hair }]}
      >
        <Icon name="close" size={20} color={colors.inkDim} />
      </Pressable>
    </View>
  );
  return (
    <SheetFrame
      open
      onClose={onClose}
      background={colors.appBg}
      veil="rgba(29, 10, 16, 0.55)"
      radius={22}
      maxHeight={0.94}
      header={header}
      footer={above}
      contentStyle={styles.content}
    >
      {children}
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', gap: 10, paddingHorizontal: 16, paddingTop: 16, paddingBottom: 12 },
  titles: { flex: 1, gap: 2 },
  title: { fontFamily: serif, fontSize: 20, fontWeight: '700' },
  subtitle: { fontSize: 12.5 },
  close: {
    width: 36,
    height: 36,
    borderRadius: 18,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  content: { paddingHorizontal: 14, gap: 8 },
});
