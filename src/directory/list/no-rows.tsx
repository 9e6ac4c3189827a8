import { StyleSheet, Text, View } from 'react-native';
import type { Palette } from '@/core/theme';
import { Button } from '@/ui/controls/button';
import { Waiting } from '@/ui/waiting';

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
      {reason === 'loading' && <Waiting spoken="Kuyumcular yükleniyor" color={colors.accent} />}
      {reason === 'failed' && (
        <Text style={text}>
          {'Kuyumcu listesi yüklenemedi.\nİnternet bağlantını kontrol edip aşağı çekerek yenile.'}
        </Text>
      )}
      {reason === 'no-match' && (
        <>
          <Text style={text}>Aramanla eşleşen üye bulunamadı.</Text>
          <Button
            low
            look="outlined"
            icon="close"
            label="Aramayı temizle"
            onPress={onClear}
            style={styles.pill}
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', gap: 16, paddingHorizontal: 16, paddingTop: 48 },
  text: { fontSize: 14, lineHeight: 22, textAlign: 'center' },
  pill: { borderRadius: 999, paddingHorizontal: 18 },
});
