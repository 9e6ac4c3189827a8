import { StyleSheet, Text, View } from 'react-native';
import { useApp } from '@/shell/state/use-app';
import { Icon } from '@/ui/icon';

const AMBER = '#c07a1a';

/** The chamber's notice to everybody. */
export function NoticeStrip() {
  const { bildiri, colors } = useApp();
  if (!bildiri) return null;
  const uyari = bildiri.tur === 'uyari';
  return (
    <View
      style={[
        styles.serit,
        uyari
          ? { borderColor: AMBER, backgroundColor: `${AMBER}18` }
          : { borderColor: colors.hair, backgroundColor: colors.card },
      ]}
    >
      <Icon
        name={uyari ? 'alert-circle' : 'information-circle'}
        size={20}
        color={uyari ? AMBER : colors.accent}
      />
      <Text style={[styles.metin, { color: colors.ink }]}>{bildiri.metin}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  serit: { flexDirection: 'row', gap: 10, borderWidth: 1, borderRadius: 14, padding: 12 },
  metin: { flex: 1, fontSize: 13.5, lineHeight: 20 },
});
