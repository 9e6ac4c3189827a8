import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { fixed, serif } from '@/core/theme';
import { useHareketAzalt } from '@/platform/accessibility/reduce-motion';
import { NATIVE_DRIVER } from '@/platform/screen/native-driver';
import { FittingText } from '@/ui/text/fitting-text';

const OLCULER = {
  buyuk: {
    civi: 12,
    ipG: 200,
    ipY: 58,
    ipKenar: 22,
    ipKalinlik: 1.6,
    ortusme: 4,
    en: 254,
    pad: [22, 18, 20],
    r: 16,
    ara: 8,
    ust: 10,
    baslik: 33,
    baslikSatir: 36,
    alt: 13,
    pivot: -60,
    sol: -3,
    sag: 2,
    ic: 5,
  },
  kucuk: {
    civi: 10,
    ipG: 170,
    ipY: 40,
    ipKenar: 18,
    ipKalinlik: 1.5,
    ortusme: 3,
    en: 222,
    pad: [15, 16, 14],
    r: 14,
    ara: 5,
    ust: 9.5,
    baslik: 28,
    baslikSatir: 31,
    alt: 12.5,
    pivot: -44,
    sol: -2.5,
    sag: 2,
    ic: 4,
  },
} as const;

const KOYU_ALTIN = '#a07c1f';
const YARIM_SALINIM_MS = 2250;
/** The plate has a fixed width, so its texts grow with the user's font size only this far. */
const EN_COK_BUYUME = 1.2;

/** The angle of a slow, endless swing; upright and still while the phone asks for less motion. */
function useSalinim(sol: number, sag: number) {
  const azalt = useHareketAzalt();
  const [deger] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (azalt) return;
    const git = (toValue: number) =>
      Animated.timing(deger, {
        toValue,
        duration: YARIM_SALINIM_MS,
        easing: Easing.inOut(Easing.sin),
        useNativeDriver: NATIVE_DRIVER,
      });
    const salinim = Animated.loop(Animated.sequence([git(1), git(0)]));
    deger.setValue(0);
    salinim.start();
    return () => salinim.stop();
  }, [azalt, deger]);
  return azalt ? '0deg' : deger.interpolate({ inputRange: [0, 1], outputRange: [`${sol}deg`, `${sag}deg`] });
}

interface Props {
  boyut: keyof typeof OLCULER;
  ustYazi: string;
  baslik: string;
  /** A ready-made text element. */
  altSatir: ReactNode;
  erisimEtiketi: string;
}

/** A shop sign that hangs from a nail on two cords. */
export function AsiliTabela({ boyut, ustYazi, baslik, altSatir, erisimEtiketi }: Props) {
  const o = OLCULER[boyut];
  const aci = useSalinim(o.sol, o.sag);
  const baklava = boyut === 'buyuk' && <View style={styles.baklava} />;
  return (
    <View accessible accessibilityRole="header" accessibilityLabel={erisimEtiketi} style={styles.tabela}>
      <Civi cap={o.civi} />
      <Animated.View
        style={[styles.sallanan, { transformOrigin: ['50%', o.pivot, 0], transform: [{ rotate: aci }] }]}
      >
        <Svg width={o.ipG} height={o.ipY}>
          <Path
            d={`M${o.ipKenar} ${o.ipY}L${o.ipG / 2} 0L${o.ipG - o.ipKenar} ${o.ipY}`}
            fill="none"
            stroke={fixed.gold}
            strokeWidth={o.ipKalinlik}
          />
        </Svg>
        <View
          style={[
            styles.levha,
            {
              width: o.en,
              borderRadius: o.r,
              marginTop: -o.ortusme,
              paddingTop: o.pad[0],
              paddingHorizontal: o.pad[1],
              paddingBottom: o.pad[2],
              gap: o.ara,
            },
          ]}
        >
          <View
            style={[
              styles.cerceve,
              { top: o.ic, left: o.ic, right: o.ic, bottom: o.ic, borderRadius: o.r - 2 - o.ic },
            ]}
          />
          <View style={styles.ustSatir}>
            {baklava}
            <Text maxFontSizeMultiplier={EN_COK_BUYUME} style={[styles.ust, { fontSize: o.ust }]}>
              {ustYazi}
            </Text>
            {baklava}
          </View>
          <FittingText
            maxFontSizeMultiplier={EN_COK_BUYUME}
            style={[styles.baslik, { fontSize: o.baslik, lineHeight: o.baslikSatir }]}
          >
            {baslik}
          </FittingText>
          {altSatir && (
            <Text maxFontSizeMultiplier={EN_COK_BUYUME} style={[styles.alt, { fontSize: o.alt }]}>
              {altSatir}
            </Text>
          )}
        </View>
      </Animated.View>
    </View>
  );
}

function Civi({ cap }: { cap: number }) {
  const disk = { width: cap, height: cap, borderRadius: cap / 2 };
  return (
    <View style={styles.civi}>
      <View style={[disk, styles.civiGolge]} />
      <View style={[disk, styles.civiBas]} />
    </View>
  );
}

const styles = StyleSheet.create({
  tabela: { alignItems: 'center' },
  civi: { zIndex: 1 },
  civiGolge: { position: 'absolute', top: 2, backgroundColor: KOYU_ALTIN },
  civiBas: { backgroundColor: fixed.goldBright },
  sallanan: { alignItems: 'center' },
  levha: {
    alignItems: 'center',
    backgroundColor: fixed.cream,
    borderWidth: 2,
    borderColor: fixed.gold,
    boxShadow: '0 10px 22px rgba(0, 0, 0, 0.34)',
  },
  cerceve: { position: 'absolute', borderWidth: 1, borderColor: '#e3c26899' },
  ustSatir: { flexDirection: 'row', alignItems: 'center', gap: 9 },
  baklava: { width: 5, height: 5, backgroundColor: fixed.gold, transform: [{ rotate: '45deg' }] },
  // The letter spacing also follows the last letter; without the margin the line would sit off centre.
  ust: { color: KOYU_ALTIN, fontWeight: '800', letterSpacing: 2.2, marginRight: -2.2 },
  baslik: { color: fixed.bordo, fontFamily: serif, fontWeight: '700', textAlign: 'center' },
  alt: { color: '#71585d', textAlign: 'center' },
});
