import { StyleSheet, Text } from 'react-native';
import { useTheme } from '@/ui/theme';

/** The small print under a price list; `kime` names who confirms a price. */
export function LegalNote({ kime }: { kime: string }) {
  const { colors } = useTheme();
  return (
    <Text style={[styles.note, { color: colors.inkFaint }]}>
      Fiyatlar bilgilendirme amaçlıdır; yatırım tavsiyesi değildir. Alım-satımda {kime} teyit ediniz.
    </Text>
  );
}

const styles = StyleSheet.create({
  note: { fontSize: 11, lineHeight: 16, textAlign: 'center', paddingHorizontal: 12 },
});
