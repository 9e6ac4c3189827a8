import { StyleSheet, Text, View } from 'react-native';
import { fixed } from '@/core/theme';
import { Press } from '@/ui/controls/press';
import { Icon } from '@/ui/icon';

export function IkramAnahtari({ acik, onPress }: { acik: boolean; onPress(): void }) {
  return (
    <Press
      role="switch"
      spoken="İkramlı fiyat"
      aria-checked={acik}
      hint={
        acik
          ? 'Kapatınca kalemler resmi fiyata döner'
          : 'Açınca kalemlerin birim fiyatı oda ikram listesine göre değişir'
      }
      hitSlop={6}
      onPress={onPress}
      pressedStyle={{ backgroundColor: acik ? fixed.gold : fixed.bordoMid }}
      style={[styles.frame, acik && styles.on]}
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
    </Press>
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
    borderColor: fixed.gold,
    paddingHorizontal: 10,
  },
  on: { backgroundColor: fixed.goldBright, borderColor: fixed.goldBright },
  name: { fontSize: 12, fontWeight: '700' },
  state: { fontSize: 10, fontWeight: '800', letterSpacing: 1 },
});
