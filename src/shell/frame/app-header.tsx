import { router } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { UYGULAMA_ADI } from '@/core/settings';
import { baslikZamanMetni } from '@/core/text/times';
import { fixed, serif } from '@/core/theme';
import { ortaTitresim } from '@/platform/haptics';
import type { AppDegerleri } from '@/shell/state/app-state';
import { useApp, useAppValue } from '@/shell/state/use-app';
import { Icon } from '@/ui/icon';
import { FittingText } from '@/ui/text/fitting-text';
import { modRozeti } from './mode-badge';

const HATA_RENGI = '#e06555';

export function AppHeader() {
  const { role } = useApp();
  const kenar = useSafeAreaInsets();
  return (
    <View style={[styles.bant, { paddingTop: kenar.top + 10 }]}>
      <View style={styles.satir}>
        <Muhur />
        <FittingText role="heading" minScale={0.8} maxFontSizeMultiplier={1.2} style={styles.ad}>
          {UYGULAMA_ADI}
        </FittingText>
        {role && (
          <Pressable
            role="button"
            aria-label="Panelim"
            hitSlop={6}
            onPress={() => router.navigate('/giris')}
            style={({ pressed }) => [styles.panel, pressed && { backgroundColor: fixed.bordo2 }]}
          >
            <Icon name="person" size={18} color={fixed.goldBright} />
          </Pressable>
        )}
      </View>
      <FeedLine />
    </View>
  );
}

const zamanMetni = ({ priceError, yayin, updatedAtIso, lastUpdate, degisimAtIso }: AppDegerleri) =>
  priceError
    ? 'Bağlantı yok — son bilinen fiyatlar'
    : baslikZamanMetni(yayin, updatedAtIso, lastUpdate, degisimAtIso, Date.now());

/** The state of the price feed at a glance. A new price leaves it alone unless it changes what stands here. */
function FeedLine() {
  const zaman = useAppValue(zamanMetni);
  const hata = useAppValue(({ priceError }) => priceError !== null);
  const renk = useAppValue((durum) => modRozeti(durum).renk);
  const metin = useAppValue((durum) => modRozeti(durum).metin);
  // The time line tells how long ago.
  const [, yenile] = useState(0);
  useEffect(() => {
    const zamanlayici = setInterval(() => yenile((n) => n + 1), 30_000);
    return () => clearInterval(zamanlayici);
  }, []);
  return (
    <View style={styles.durum}>
      <View style={[styles.nokta, { backgroundColor: hata ? HATA_RENGI : renk }]} />
      <Text numberOfLines={1} maxFontSizeMultiplier={1.3} style={styles.zaman}>
        {zaman}
      </Text>
      {!hata && (
        <View style={[styles.rozet, { borderColor: renk }]}>
          <Text maxFontSizeMultiplier={1.3} style={[styles.rozetYazisi, { color: renk }]}>
            {metin}
          </Text>
        </View>
      )}
    </View>
  );
}

/** The chamber's seal; whoever knows it opens the panels with five quick taps, or by holding it. */
function Muhur() {
  const dokunuslar = useRef<number[]>([]);
  const ac = () => {
    dokunuslar.current = [];
    ortaTitresim();
    router.navigate('/giris');
  };
  const dokun = () => {
    const an = Date.now();
    dokunuslar.current = [...dokunuslar.current.filter((once) => an - once < 2500), an];
    if (dokunuslar.current.length >= 5) ac();
  };
  return (
    <Pressable
      testID="muhur"
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      tabIndex={-1}
      hitSlop={8}
      delayLongPress={2000}
      onPress={dokun}
      onLongPress={ac}
    >
      <Image source={require('../../../assets/seal.png')} style={styles.muhur} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  bant: {
    backgroundColor: fixed.bordo,
    borderBottomWidth: 2,
    borderBottomColor: fixed.gold,
    paddingHorizontal: 16,
    paddingBottom: 10,
  },
  satir: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  muhur: { width: 44, height: 44, borderRadius: 22 },
  ad: { flex: 1, fontFamily: serif, fontSize: 21, color: fixed.cream },
  panel: {
    width: 38,
    height: 38,
    borderRadius: 19,
    borderWidth: 1,
    borderColor: fixed.gold,
    alignItems: 'center',
    justifyContent: 'center',
  },
  durum: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 8, minHeight: 20 },
  nokta: { width: 7, height: 7, borderRadius: 3.5 },
  zaman: { flex: 1, fontSize: 12.5, color: fixed.creamDim },
  rozet: { borderWidth: 1, borderRadius: 10, paddingHorizontal: 8, paddingVertical: 2 },
  rozetYazisi: { fontSize: 9, fontWeight: '700', letterSpacing: 1 },
});
