import { StyleSheet, Text, View } from 'react-native';
import { Bolum, SwitchRow } from '@/settings/kit';
import { useApp } from '@/shell/state/use-app';
import { Press } from '@/ui/controls/press';
import { Icon } from '@/ui/icon';
import { useTheme } from '@/ui/theme';

const TEMALAR = [
  { value: 'sistem', text: 'Sistem', icon: 'phone-portrait-outline' },
  { value: 'acik', text: 'Açık', icon: 'sunny-outline' },
  { value: 'koyu', text: 'Koyu', icon: 'moon-outline' },
] as const;

export function Gorunum() {
  const { temaTercih, temaAyarla, buyukYazi, buyukYaziAyarla } = useApp();
  const { colors } = useTheme();
  return (
    <Bolum baslik="GÖRÜNÜM">
      <View role="radiogroup" style={styles.segments}>
        {TEMALAR.map(({ value, text, icon }, i) => {
          const selected = value === temaTercih;
          return (
            <Press
              key={value}
              role="radio"
              spoken={`Tema: ${text}`}
              aria-checked={selected}
              aria-selected={selected}
              onPress={() => temaAyarla(value)}
              style={[
                styles.segment,
                i > 0 && { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: colors.hair },
                selected && { backgroundColor: colors.appBg },
              ]}
            >
              <Icon name={icon} size={20} color={selected ? colors.accent : colors.inkFaint} />
              <Text
                style={[
                  styles.text,
                  selected ? { color: colors.accent, fontWeight: '700' } : { color: colors.inkDim },
                ]}
              >
                {text}
              </Text>
            </Press>
          );
        })}
      </View>
      <SwitchRow
        ikon="text-outline"
        yazi="Büyük yazı"
        alt="Fiyat tahtasında rakamlar daha büyük"
        value={buyukYazi}
        onChange={buyukYaziAyarla}
      />
    </Bolum>
  );
}

const styles = StyleSheet.create({
  segments: { flexDirection: 'row' },
  segment: { flex: 1, alignItems: 'center', gap: 4, paddingVertical: 13 },
  text: { fontSize: 13 },
});
