import { router, useFocusEffect, useNavigation, usePathname } from 'expo-router';
import { useCallback, useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { fixed, serif } from '@/core/theme';
import { useApp } from '@/shell/state/use-app';
import { Icon } from '@/ui/icon';

/** The route below the not-found screen; none when it is the first one. */
const alttakiYol = (routes: readonly { name: string }[]) =>
  routes[routes.findLastIndex((route) => route.name === '+not-found') - 1]?.name;

/** Where paths that lead nowhere end, and leave again by themselves. */
export function SayfaBulunamadi() {
  const { colors } = useApp();
  // The address to which the map page of the store's location returns; nobody should see this screen then.
  const yol = usePathname();
  const [konumDonusu] = useState(() => /^\/konum\/?$/.test(yol));
  const navigation = useNavigation();
  const [alttaki] = useState(() => alttakiYol(navigation.getState()?.routes ?? []));
  const fiyatlara = alttaki === undefined || alttaki === '(tabs)';
  const ayrildi = useRef(false);

  const ayril = useCallback(() => {
    if (ayrildi.current) return;
    ayrildi.current = true;
    if (alttaki === '(tabs)') router.dismissTo('/');
    else if (router.canGoBack()) router.back();
    else router.replace('/');
  }, [alttaki]);

  useFocusEffect(
    useCallback(() => {
      const zamanlayici = setTimeout(ayril, konumDonusu ? 0 : 5000);
      return () => clearTimeout(zamanlayici);
    }, [ayril, konumDonusu]),
  );

  if (konumDonusu) return <View style={{ flex: 1, backgroundColor: colors.appBg }} />;
  return (
    <View style={[styles.ekran, { backgroundColor: colors.appBg }]}>
      <Icon name="compass-outline" size={56} color={colors.goldDim} />
      <Text role="heading" style={[styles.baslik, { color: colors.ink }]}>
        Sayfa bulunamadı
      </Text>
      <Text style={[styles.metin, { color: colors.inkDim }]}>
        Açmaya çalıştığın sayfa artık yok ya da bağlantı eksik.
      </Text>
      <Pressable
        role="button"
        onPress={ayril}
        style={({ pressed }) => [styles.dugme, pressed && { backgroundColor: fixed.bordoMid }]}
      >
        <Text style={styles.dugmeYazisi}>{fiyatlara ? 'Fiyatlara dön' : 'Geri dön'}</Text>
      </Pressable>
      <Text style={[styles.not, { color: colors.inkFaint }]}>
        {fiyatlara ? 'Birkaç saniye içinde fiyatlara dönülecek.' : 'Birkaç saniye içinde geri dönülecek.'}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  ekran: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 32 },
  baslik: { fontFamily: serif, fontSize: 24, fontWeight: '700', marginTop: 18, textAlign: 'center' },
  metin: { fontSize: 15, lineHeight: 22, textAlign: 'center', marginTop: 8, maxWidth: 300 },
  dugme: {
    marginTop: 26,
    minHeight: 48,
    paddingHorizontal: 28,
    borderRadius: 24,
    backgroundColor: fixed.bordo,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dugmeYazisi: { color: fixed.cream, fontSize: 15.5, fontWeight: '700' },
  not: { fontSize: 12.5, marginTop: 14, textAlign: 'center' },
});
