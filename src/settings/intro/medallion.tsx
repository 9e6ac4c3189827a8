import { Animated, Image, StyleSheet, View } from 'react-native';
import { Circle, Defs, LinearGradient, Path, RadialGradient, Stop, Svg } from 'react-native-svg';
import { fixed } from '@/core/theme';
import { Icon, type IconName } from '@/ui/icon';

const ORTA = 100;
const TIRTIL_R = 94;
const INCI_R = 53;

/** How often the engraved line runs around the coin, and how many waves it draws meanwhile: no two pages share one. */
const OYMALAR = [
  [7, 36],
  [5, 24],
  [8, 45],
  [5, 32],
  [7, 60],
  [6, 35],
] as const;

/** A wavy line that closes after several rounds, as engravers lay it on coins and banknotes. */
function oymaCiz(sira: number): string {
  const [tur, dalga] = OYMALAR[sira % OYMALAR.length]!;
  const adim = dalga * 16;
  const noktalar = Array.from({ length: adim }, (_, i) => {
    const aci = (i / adim) * tur * 2 * Math.PI;
    const r = 72 + 13.5 * Math.cos((aci * dalga) / tur);
    return `${(ORTA + r * Math.cos(aci)).toFixed(2)} ${(ORTA + r * Math.sin(aci)).toFixed(2)}`;
  });
  return `M${noktalar.join('L')}Z`;
}

/** Dashes that go around a circle without a seam. */
const kesikler = (r: number, sayi: number, dolu: number) => {
  const pay = (2 * Math.PI * r) / sayi;
  return [pay * dolu, pay * (1 - dolu)];
};

interface Props {
  /** Without one, the chamber's seal. */
  ikon?: IconName;
  sira: number;
  cap: number;
  /** Turns the coin while its page rolls in or out. */
  donus: Animated.AnimatedInterpolation<string> | undefined;
}

/** The picture of an intro page, struck like a coin. */
export function TanitimMadalyonu({ ikon, sira, cap, donus }: Props) {
  const boyut = { width: cap, height: cap };
  const doner = [StyleSheet.absoluteFill, donus && { transform: [{ rotate: donus }] }];
  return (
    <View aria-hidden style={[styles.madalyon, boyut, { borderRadius: cap / 2 }]}>
      {ikon ? (
        <>
          <Svg style={StyleSheet.absoluteFill} viewBox="0 0 200 200">
            <Defs>
              <LinearGradient id={`kenar${sira}`} x1="0.15" y1="0" x2="0.85" y2="1">
                <Stop offset="0" stopColor="#f6dd98" />
                <Stop offset="0.45" stopColor={fixed.gold} />
                <Stop offset="0.75" stopColor="#86631a" />
                <Stop offset="1" stopColor={fixed.goldBright} />
              </LinearGradient>
              <RadialGradient id={`yuz${sira}`} cx="0.4" cy="0.32" r="0.75">
                <Stop offset="0" stopColor={fixed.bordoMid} />
                <Stop offset="1" stopColor="#380b13" />
              </RadialGradient>
            </Defs>
            <Circle cx={ORTA} cy={ORTA} r={99} fill={`url(#kenar${sira})`} />
            <Circle cx={ORTA} cy={ORTA} r={89} fill={`url(#yuz${sira})`} />
          </Svg>
          <Animated.View style={doner}>
            <Svg style={StyleSheet.absoluteFill} viewBox="0 0 200 200" fill="none">
              <Circle
                cx={ORTA}
                cy={ORTA}
                r={TIRTIL_R}
                stroke="#6d4d10"
                strokeOpacity={0.55}
                strokeWidth={7}
                strokeDasharray={kesikler(TIRTIL_R, 120, 0.35)}
              />
              <Path d={oymaCiz(sira)} stroke={fixed.goldBright} strokeOpacity={0.8} strokeWidth={0.7} />
              <Circle
                cx={ORTA}
                cy={ORTA}
                r={INCI_R}
                stroke={fixed.goldBright}
                strokeWidth={2.4}
                strokeLinecap="round"
                strokeDasharray={kesikler(INCI_R, 60, 0.01)}
              />
            </Svg>
          </Animated.View>
          <Icon name={ikon} size={cap * 0.3} color={fixed.goldBright} />
        </>
      ) : (
        <Animated.View style={doner}>
          <Image source={require('../../../assets/seal-large.webp')} style={boyut} />
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  madalyon: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '0 14px 34px rgba(20, 2, 6, 0.45)',
  },
});
