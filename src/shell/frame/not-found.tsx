import { router, useFocusEffect, usePathname } from 'expo-router';
import { useNavigationState } from 'expo-router/react-navigation';
import { useCallback, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { serif } from '@/core/theme';
import { Button } from '@/ui/controls/button';
import { Icon } from '@/ui/icon';
import { useTheme } from '@/ui/theme';

/** The route below the not-found screen; none when it is the first one. */
const nameBelow = (routes: readonly { name: string }[]) =>
  routes[routes.findLastIndex((route) => route.name === '+not-found') - 1]?.name;

/** Where paths that lead nowhere end, and leave again by themselves. */
export function SayfaBulunamadi() {
  const { colors } = useTheme();
  // The address to which the map page of the store's location returns; nobody should see this screen then.
  const path = usePathname();
  const [fromMap] = useState(() => /^\/konum\/?$/.test(path));
  const routes = useNavigationState((state) => state.routes);
  const [below] = useState(() => nameBelow(routes));
  const toPrices = below === undefined || below === '(tabs)';
  const left = useRef(false);

  const leave = useCallback(() => {
    if (left.current) return;
    left.current = true;
    if (below === '(tabs)') router.dismissTo('/');
    else if (router.canGoBack()) router.back();
    else router.replace('/');
  }, [below]);

  useFocusEffect(
    useCallback(() => {
      const timer = setTimeout(leave, fromMap ? 0 : 5000);
      return () => clearTimeout(timer);
    }, [leave, fromMap]),
  );

  if (fromMap) return <View style={{ flex: 1, backgroundColor: colors.appBg }} />;
  return (
    <View style={[styles.screen, { backgroundColor: colors.appBg }]}>
      <Icon name="compass-outline" size={56} color={colors.goldDim} />
      <Text role="heading" style={[styles.title, { color: colors.ink }]}>
        Sayfa bulunamadı
      </Text>
      <Text style={[styles.text, { color: colors.inkDim }]}>
        Açmaya çalıştığın sayfa artık yok ya da bağlantı eksik.
      </Text>
      <Button label={toPrices ? 'Fiyatlara dön' : 'Geri dön'} onPress={leave} style={styles.button} />
      <Text style={[styles.note, { color: colors.inkFaint }]}>
        {toPrices ? 'Birkaç saniye içinde fiyatlara dönülecek.' : 'Birkaç saniye içinde geri dönülecek.'}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 32 },
  title: { fontFamily: serif, fontSize: 24, fontWeight: '700', marginTop: 18, textAlign: 'center' },
  text: { fontSize: 15, lineHeight: 22, textAlign: 'center', marginTop: 8, maxWidth: 300 },
  button: { marginTop: 26, paddingHorizontal: 28 },
  note: { fontSize: 12.5, marginTop: 14, textAlign: 'center' },
});
