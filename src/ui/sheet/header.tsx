import { StyleSheet, Text, View } from 'react-native';
import { serif } from '@/core/theme';
import { Close } from '@/ui/controls/close';
import { Caption } from '@/ui/text/caption';
import { useTheme } from '@/ui/theme';

interface Props {
  caption?: string;
  title: string;
  subtitle?: string;
  onClose?: () => void;
  /** What a screen reader calls the cross, where leaving undoes something. */
  closeSpoken?: string;
  locked?: boolean;
}

/** A sheet's title between its caption and its second line, and the cross that closes it. */
export function SheetHeader({ caption, title, subtitle, onClose, closeSpoken, locked }: Props) {
  const { colors } = useTheme();
  return (
    <View style={styles.header}>
      <View style={styles.words}>
        {caption !== undefined && <Caption>{caption}</Caption>}
        <Text role="heading" style={[styles.title, { color: colors.accent }]}>
          {title}
        </Text>
        {subtitle !== undefined && (
          <Text style={[styles.subtitle, { color: colors.inkDim }]}>{subtitle}</Text>
        )}
      </View>
      {onClose && <Close spoken={closeSpoken} disabled={locked} onPress={onClose} />}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 12,
    paddingHorizontal: 18,
    paddingTop: 14,
    paddingBottom: 8,
  },
  words: { flex: 1, gap: 2 },
  title: { fontFamily: serif, fontSize: 19, fontWeight: '700' },
  subtitle: { fontSize: 12.5, lineHeight: 17 },
});
