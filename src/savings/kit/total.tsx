import { StyleSheet } from 'react-native';
import { formatTL } from '@/core/text/numbers';
import { serif } from '@/core/theme';
import { FittingText } from '@/ui/text/fitting-text';
import { useTheme } from '@/ui/theme';

/** The one figure that a calculator is opened for; null where none can be given. It shrinks rather than lose a digit. */
export function Total({ tutar }: { tutar: number | null }) {
  const { colors } = useTheme();
  return <FittingText style={[styles.total, { color: colors.accent }]}>{formatTL(tutar)}</FittingText>;
}

const styles = StyleSheet.create({
  total: { fontFamily: serif, fontSize: 34, fontWeight: '700', textAlign: 'center' },
});
