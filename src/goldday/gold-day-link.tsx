import { type Href, router, useLocalSearchParams, useNavigation } from 'expo-router';
import { useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { filledText, readText } from '@/core/base/readers';
import { useApp } from '@/shell/state/use-app';
import { Icon } from '@/ui/icon';
import { useAyril } from '@/ui/screen/use-leave';
import { GunlerScreen } from './gold-day-screen';
import { altinGunuPencereMi } from './link-route';

/**
 * Where links and notifications about gold days arrive. Over the tabs it moves on to the gold-day tab; over any other
 * screen it shows the gold days itself, so that the user comes back to where he was.
 */
export function AltinGunuYonlendirme() {
  const { colors } = useApp();
  const kenar = useSafeAreaInsets();
  const kapat = useAyril('/');
  const durum = useNavigation().getState();
  const { katil, grup } = useLocalSearchParams<{ katil?: string; grup?: string }>();
  const pencere = altinGunuPencereMi(durum?.routes ?? []);

  useEffect(() => {
    if (pencere) return;
    const params: Record<string, string> = {};
    if (filledText(katil)) params.katil = katil as string;
    if (/^[A-Za-z0-9_-]{1,40}$/.test(readText(grup))) params.grup = grup as string;
    router.dismissTo({ pathname: '/gunler', params } as Href);
  }, [pencere, katil, grup]);

  if (!pencere) return <View style={{ flex: 1, backgroundColor: colors.appBg }} />;
  return (
    <View style={{ flex: 1, backgroundColor: colors.appBg, paddingTop: kenar.top }}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Kapat"
        hitSlop={8}
        onPress={kapat}
        style={styles.kapat}
      >
        <Icon name="close" size={26} color={colors.ink} />
      </Pressable>
      <GunlerScreen />
    </View>
  );
}

const styles = StyleSheet.create({
  kapat: {
    alignSelf: 'flex-end',
    width: 44,
    height: 44,
    margin: 6,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
