import { Pressable, StyleSheet, Text, View } from 'react-native';
import { fixed } from '@/core/theme';
import { Icon } from '@/ui/icon';

export function IkramAnahtari({ acik, onPress }: { acik: boolean; onPress(): void }) {
  return (
    <Pressable
      role="switch"
      aria-label="İkramlı fiyat"
      aria-checked={acik}
      accessibilityHint={
        acik
          ? 'Kapatınca kalemler resmi fiyata döner'
          : 'Açınca kalemlerin birim fiyatı oda ikram listesine göre değişir'
      }
      hitSlop={6}
      onPress={onPress}
      style={({ pressed }) => [
        styles.frame,
        acik
          ? { backgroundColor: pressed ? fixed.gold : fixed.goldBright, borderColor: fixed.goldBright }
          : { backgroundColor: pressed ? fixed.bordoMid : 'transparent', borderColor: fixed.gold },
      ]}
    >
      <Icon name={acik ? 'gift' : 'gift-outline'} size={19} color={acik ? fixed.bordo : fixed.goldBright} />
      <View>
        <Text maxFontSizeMultiplier={1.2} style={[styles.name, { color: acik ? fixed.bordo : fixed.cream }]}>
          İkramlı fiyat
        </Text>
        <Text
          maxFontSizeMultiplier={1.2}
          style={[styles.state, { color: acik ? fixed.bordo : fixed.creamDim }]}
        >
          {acik ? 'AÇIK' : 'KAPALI'}
        </Text>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 7,
    minHeight: 42,
    borderRadius: 12,
    borderWidth: 1.5,
    paddingHorizontal: 10,
  },
  name: { fontSize: 12, fontWeight: '700' },
  state: { fontSize: 10, fontWeight: '800', letterSpacing: 1 },
});
