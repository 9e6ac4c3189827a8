import { useNavigation } from 'expo-router';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { serif } from '@/core/theme';
import { useApp } from '@/shell/state/use-app';
import { Icon, type IconName } from '@/ui/icon';
import { useAyril } from '@/ui/screen/use-leave';

/** Stands in for a screen that is being built: it says where one is, and how to leave. */
export function PlaceholderScreen({ baslik, simge }: { baslik: string; simge: IconName }) {
  const { colors } = useApp();
  const kenar = useSafeAreaInsets();
  const sekme = useNavigation().getState()?.type === 'tab';
  const kapat = useAyril('/');
  return (
    <View
      style={[
        styles.ekran,
        { backgroundColor: colors.appBg, paddingBottom: kenar.bottom + (sekme ? 66 : 0) },
      ]}
    >
      <View style={[styles.daire, { backgroundColor: colors.card, borderColor: colors.cardEdge }]}>
        <Icon name={simge} size={34} color={colors.goldDim} />
      </View>
      <Text accessibilityRole="header" style={[styles.baslik, { color: colors.ink }]}>
        {baslik}
      </Text>
      <Text style={[styles.metin, { color: colors.inkDim }]}>Bu bölüm hazırlanıyor.</Text>
      {!sekme && (
        <Pressable
          accessibilityRole="button"
          onPress={kapat}
          style={({ pressed }) => [
            styles.dugme,
            { borderColor: colors.accent },
            pressed && { backgroundColor: colors.seciliZemin },
          ]}
        >
          <Text style={[styles.dugmeYazisi, { color: colors.accent }]}>Kapat</Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  ekran: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 32 },
  daire: {
    width: 84,
    height: 84,
    borderRadius: 42,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 20,
  },
  baslik: { fontFamily: serif, fontSize: 24, fontWeight: '700', textAlign: 'center' },
  metin: { fontSize: 15, lineHeight: 22, textAlign: 'center', marginTop: 8 },
  dugme: {
    marginTop: 24,
    minHeight: 46,
    minWidth: 140,
    paddingHorizontal: 22,
    borderRadius: 23,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dugmeYazisi: { fontSize: 15, fontWeight: '700' },
});
