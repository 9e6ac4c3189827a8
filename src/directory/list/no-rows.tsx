import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import type { Palette } from '@/core/theme';
import { Icon } from '@/ui/icon';

interface Props {
  reason: 'loading' | 'failed' | 'no-match';
  onClear: () => void;
  colors: Palette;
}

/** Why the directory shows no shop. */
export function NoRows({ reason, onClear, colors }: Props) {
  const text = [styles.text, { color: colors.inkDim }];
  return (
    <View style={styles.frame}>
      {reason === 'loading' && <ActivityIndicator aria-label="Kuyumcular yükleniyor" color={colors.accent} />}
      {reason === 'failed' && (
        <Text style={text}>
          {'Kuyumcu listesi yüklenemedi.\nİnternet bağlantını kontrol edip aşağı çekerek yenile.'}
        </Text>
      )}
      {reason === 'no-match' && (
        <>
          <Text style={text}>Aramanla eşleşen üye bulunamadı.</Text>
          <Pressable
            role="button"
            onPress={onClear}
            style={({ pressed }) => [
              styles.button,
              { backgroundColor: colors.card, borderColor: colors.hair, opacity: pressed ? 0.6 : 1 },
            ]}
          >
            <Icon name="close" size={17} color={colors.accent} />
            <Text style={[styles.label, { color: colors.accent }]}>Aramayı temizle</Text>
          </Pressable>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', gap: 16, paddingHorizontal: 16, paddingTop: 48 },
  text: { fontSize: 14, lineHeight: 22, textAlign: 'center' },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 44,
    paddingHorizontal: 18,
    borderRadius: 999,
    borderWidth: 1,
  },
  label: { fontSize: 14, fontWeight: '700' },
});
