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

const DARK_GOLD = '#a07c1f';
const HALF_SWING_MS = 2250;
/** The plate has a fixed width, so its texts grow with the user's font size only this far. */
const MAX_FONT_SCALE = 1.2;

/** The angle of a slow, endless swing; upright and still while the phone asks for less motion. */
function useSwing(sol: number, sag: number) {
  const still = useHareketAzalt();
  const [value] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (still) return;
    const to = (toValue: number) =>
      Animated.timing(value, {
        toValue,
        duration: HALF_SWING_MS,
        easing: Easing.inOut(Easing.sin),
        useNativeDriver: NATIVE_DRIVER,
      });
    const swing = Animated.loop(Animated.sequence([to(1), to(0)]));
    value.setValue(0);
    swing.start();
    return () => swing.stop();
  }, [still, value]);
  return still ? '0deg' : value.interpolate({ inputRange: [0, 1], outputRange: [`${sol}deg`, `${sag}deg`] });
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
  const size = OLCULER[boyut];
  const angle = useSwing(size.sol, size.sag);
  const diamond = boyut === 'buyuk' && <View style={styles.diamond} />;
  return (
    <View accessible accessibilityRole="header" accessibilityLabel={erisimEtiketi} style={styles.sign}>
      <Nail diameter={size.civi} />
      <Animated.View
        style={[styles.swinging, { transformOrigin: ['50%', size.pivot, 0], transform: [{ rotate: angle }] }]}
      >
        <Svg width={size.ipG} height={size.ipY}>
          <Path
            d={`M${size.ipKenar} ${size.ipY}L${size.ipG / 2} 0L${size.ipG - size.ipKenar} ${size.ipY}`}
            fill="none"
            stroke={fixed.gold}
            strokeWidth={size.ipKalinlik}
          />
        </Svg>
        <View
          style={[
            styles.plate,
            {
              width: size.en,
              borderRadius: size.r,
              marginTop: -size.ortusme,
              paddingTop: size.pad[0],
              paddingHorizontal: size.pad[1],
              paddingBottom: size.pad[2],
              gap: size.ara,
            },
          ]}
        >
          <View
            style={[
              styles.frame,
              {
                top: size.ic,
                left: size.ic,
                right: size.ic,
                bottom: size.ic,
                borderRadius: size.r - 2 - size.ic,
              },
            ]}
          />
          <View style={styles.topLine}>
            {diamond}
            <Text maxFontSizeMultiplier={MAX_FONT_SCALE} style={[styles.ust, { fontSize: size.ust }]}>
              {ustYazi}
            </Text>
            {diamond}
          </View>
          <FittingText
            maxFontSizeMultiplier={MAX_FONT_SCALE}
            style={[styles.baslik, { fontSize: size.baslik, lineHeight: size.baslikSatir }]}
          >
            {baslik}
          </FittingText>
          {altSatir && (
            <Text maxFontSizeMultiplier={MAX_FONT_SCALE} style={[styles.alt, { fontSize: size.alt }]}>
              {altSatir}
            </Text>
          )}
        </View>
      </Animated.View>
    </View>
  );
}

function Nail({ diameter }: { diameter: number }) {
  const disc = { width: diameter, height: diameter, borderRadius: diameter / 2 };
  return (
    <View style={styles.civi}>
      <View style={[disc, styles.nailShadow]} />
      <View style={[disc, styles.nailHead]} />
    </View>
  );
}

const styles = StyleSheet.create({
  sign: { alignItems: 'center' },
  civi: { zIndex: 1 },
  nailShadow: { position: 'absolute', top: 2, backgroundColor: DARK_GOLD },
  nailHead: { backgroundColor: fixed.goldBright },
  swinging: { alignItems: 'center' },
  plate: {
    alignItems: 'center',
    backgroundColor: fixed.cream,
    borderWidth: 2,
    borderColor: fixed.gold,
    boxShadow: '0 10px 22px rgba(0, 0, 0, 0.34)',
  },
  frame: { position: 'absolute', borderWidth: 1, borderColor: '#e3c26899' },
  topLine: { flexDirection: 'row', alignItems: 'center', gap: 9 },
  diamond: { width: 5, height: 5, backgroundColor: fixed.gold, transform: [{ rotate: '45deg' }] },
  // The letter spacing also follows the last letter; without the margin the line would sit off centre.
  ust: { color: DARK_GOLD, fontWeight: '800', letterSpacing: 2.2, marginRight: -2.2 },
  baslik: { color: fixed.bordo, fontFamily: serif, fontWeight: '700', textAlign: 'center' },
  alt: { color: '#71585d', textAlign: 'center' },
});
