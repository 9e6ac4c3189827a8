import { useLocalSearchParams } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import {
  Animated,
  KeyboardAvoidingView,
  Pressable,
  type ScrollView,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Defs, RadialGradient, Rect, Stop, Svg } from 'react-native-svg';
import { fixed } from '@/core/theme';
import { useHareketAzalt } from '@/platform/accessibility/reduce-motion';
import { NATIVE_DRIVER } from '@/platform/screen/native-driver';
import { Announced } from '@/ui/accessibility/announced';
import { useKeyboard } from '@/ui/screen/use-keyboard';
import { useAyril } from '@/ui/screen/use-leave';
import { useSwipeEnd } from '@/ui/screen/use-swipe-end';
import { AnaDugme, SayfaNoktalari } from './footer';
import { DavetKutusu } from './invite';
import { TanitimSayfasiGorunumu } from './page';
import { TANITIM_SAYFALARI } from './pages';
import { tanitimAcildi } from './session';
import { useDavetAdimi } from './use-invite-step';

const SON = TANITIM_SAYFALARI.length - 1;

/** Shows newcomers round: six pages, with the invite code on the last. */
export function TanitimScreen() {
  const { ilk } = useLocalSearchParams<{ ilk?: string }>();
  const [ilkAcilis] = useState(ilk === '1');
  useEffect(() => tanitimAcildi(ilkAcilis), [ilkAcilis]);

  const ayril = useAyril('/(tabs)');
  const adim = useDavetAdimi(ayril);
  const kenar = useSafeAreaInsets();
  const klavye = useKeyboard();
  const sayfalar = useSayfalar();
  const { sayfa, yer, donus } = sayfalar;

  return (
    <View style={styles.ekran}>
      <Zemin />
      <KeyboardAvoidingView behavior="padding" style={[styles.esnek, { paddingTop: kenar.top }]}>
        <Pressable
          role="button"
          onPress={ayril}
          style={({ pressed }) => [styles.atla, pressed && { opacity: 0.6 }]}
        >
          <Text maxFontSizeMultiplier={1.6} style={styles.atlaYazisi}>
            Atla
          </Text>
        </Pressable>
        <Animated.ScrollView
          ref={sayfalar.kaydirici}
          horizontal
          pagingEnabled
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          scrollEventThrottle={16}
          onScroll={sayfalar.kaydi}
          onMomentumScrollEnd={sayfalar.durdu}
          style={styles.esnek}
        >
          {TANITIM_SAYFALARI.map((each, i) => {
            const davetli = i === SON && adim.gorunur;
            return (
              <TanitimSayfasiGorunumu
                key={each.baslik}
                sayfa={each}
                sira={i}
                onde={i === sayfa}
                donus={donus(i)}
                yalnizBaslik={davetli && klavye}
                sonuGoster={davetli && (adim.hata ?? adim.not) !== null}
              >
                {davetli && <DavetKutusu adim={adim} onde={i === sayfa} />}
              </TanitimSayfasiGorunumu>
            );
          })}
        </Animated.ScrollView>
        <View style={[styles.alt, { paddingBottom: klavye ? 12 : kenar.bottom + 18 }]}>
          <SayfaNoktalari sayi={SON + 1} yer={yer} />
          <Konum metin={`Sayfa ${sayfa + 1} / ${SON + 1}: ${TANITIM_SAYFALARI[sayfa]?.baslik}`} />
          <AnaDugme
            yazi={sayfa < SON ? 'Devam' : 'Başla'}
            gonderim={adim.gonderim}
            bas={sayfa < SON ? sayfalar.ilerle : adim.basla}
          />
        </View>
      </KeyboardAvoidingView>
    </View>
  );
}

function useSayfalar() {
  const { width } = useWindowDimensions();
  const azalt = useHareketAzalt();
  const [x] = useState(() => new Animated.Value(0));
  const [sayfa, setSayfa] = useState(0);
  const kaydirici = useRef<ScrollView>(null);
  const { onScroll, onMomentumScrollEnd: durdu } = useSwipeEnd(width, SON + 1, setSayfa);
  const kaydi = Animated.event([{ nativeEvent: { contentOffset: { x } } }], {
    useNativeDriver: NATIVE_DRIVER,
    listener: onScroll,
  });
  // A window that changes its width keeps its page.
  const sonSayfa = useRef(0);
  useEffect(() => {
    sonSayfa.current = sayfa;
  }, [sayfa]);
  useEffect(() => {
    kaydirici.current?.scrollTo({ x: sonSayfa.current * width, animated: false });
  }, [width]);

  return {
    sayfa,
    kaydirici,
    kaydi,
    durdu,
    ilerle: () => kaydirici.current?.scrollTo({ x: (sayfa + 1) * width, animated: !azalt }),
    /** The place among the pages, with fractions on the way. */
    yer: x.interpolate({ inputRange: [0, width], outputRange: [0, 1] }),
    donus: (i: number) =>
      azalt
        ? undefined
        : x.interpolate({
            inputRange: [(i - 1) * width, i * width, (i + 1) * width],
            outputRange: ['100deg', '0deg', '-100deg'],
          }),
  };
}

/** Tells those who cannot see it which page has come. */
function Konum({ metin }: { metin: string }) {
  return (
    <Announced text={metin} style={styles.gorunmez}>
      <Text style={styles.saydam}>{metin}</Text>
    </Announced>
  );
}

function Zemin() {
  return (
    <Svg aria-hidden style={StyleSheet.absoluteFill} width="100%" height="100%">
      <Defs>
        <RadialGradient id="tanitimZemin" cx="50%" cy="28%" r="75%">
          <Stop offset="0" stopColor="#78202f" />
          <Stop offset="0.5" stopColor={fixed.bordo} />
          <Stop offset="1" stopColor="#3a0c15" />
        </RadialGradient>
      </Defs>
      <Rect width="100%" height="100%" fill="url(#tanitimZemin)" />
    </Svg>
  );
}

const styles = StyleSheet.create({
  ekran: { flex: 1, backgroundColor: fixed.bordo, overflow: 'hidden' },
  esnek: { flex: 1 },
  atla: {
    alignSelf: 'flex-end',
    minHeight: 46,
    minWidth: 64,
    marginTop: 4,
    marginRight: 8,
    paddingHorizontal: 14,
    alignItems: 'center',
    justifyContent: 'center',
  },
  atlaYazisi: { fontSize: 16, fontWeight: '600', color: fixed.creamDim },
  alt: { paddingHorizontal: 26, paddingTop: 6 },
  gorunmez: { position: 'absolute', width: 1, height: 1, overflow: 'hidden' },
  saydam: { color: 'transparent' },
});
