import { Animated, Image, StyleSheet, View } from 'react-native';
import { Circle, Defs, LinearGradient, Path, RadialGradient, Stop, Svg } from 'react-native-svg';
import { fixed } from '@/core/theme';
import { Icon, type IconName } from '@/ui/icon';

const MIDDLE = 100;
const EDGE_R = 94;
const BEAD_R = 53;

/** How often the engraved line runs around the coin, and how many waves it draws meanwhile: no two pages share one. */
const ENGRAVINGS = [
  [7, 36],
  [5, 24],
  [8, 45],
  [5, 32],
  [7, 60],
  [6, 35],
] as const;

/** A wavy line that closes after several rounds, as engravers lay it on coins and banknotes. */
function engrave(place: number): string {
  const [rounds, waves] = ENGRAVINGS[place % ENGRAVINGS.length]!;
  const steps = waves * 16;
  const points = Array.from({ length: steps }, (_, i) => {
    const angle = (i / steps) * rounds * 2 * Math.PI;
    const r = 72 + 13.5 * Math.cos((angle * waves) / rounds);
    return `${(MIDDLE + r * Math.cos(angle)).toFixed(2)} ${(MIDDLE + r * Math.sin(angle)).toFixed(2)}`;
  });
  return `M${points.join('L')}Z`;
}

/** Dashes that go around a circle without a seam. */
const dashes = (r: number, count: number, share: number) => {
  const length = (2 * Math.PI * r) / count;
  return [length * share, length * (1 - share)];
};

interface Props {
  /** Without one, the chamber's seal. */
  icon?: IconName;
  place: number;
  size: number;
  /** Turns the coin while its page rolls in or out. */
  turn: Animated.AnimatedInterpolation<string> | undefined;
}

/** The picture of an intro page, struck like a coin. */
export function TanitimMadalyonu({ icon, place, size, turn }: Props) {
  const square = { width: size, height: size };
  const turning = [StyleSheet.absoluteFill, turn && { transform: [{ rotate: turn }] }];
  return (
    <View aria-hidden style={[styles.coin, square, { borderRadius: size / 2 }]}>
      {icon ? (
        <>
          <Svg style={StyleSheet.absoluteFill} viewBox="0 0 200 200">
            <Defs>
              <LinearGradient id={`kenar${place}`} x1="0.15" y1="0" x2="0.85" y2="1">
                <Stop offset="0" stopColor="#f6dd98" />
                <Stop offset="0.45" stopColor={fixed.gold} />
                <Stop offset="0.75" stopColor="#86631a" />
                <Stop offset="1" stopColor={fixed.goldBright} />
              </LinearGradient>
              <RadialGradient id={`yuz${place}`} cx="0.4" cy="0.32" r="0.75">
                <Stop offset="0" stopColor={fixed.bordoMid} />
                <Stop offset="1" stopColor="#380b13" />
              </RadialGradient>
            </Defs>
            <Circle cx={MIDDLE} cy={MIDDLE} r={99} fill={`url(#kenar${place})`} />
            <Circle cx={MIDDLE} cy={MIDDLE} r={89} fill={`url(#yuz${place})`} />
          </Svg>
          <Animated.View style={turning}>
            <Svg style={StyleSheet.absoluteFill} viewBox="0 0 200 200" fill="none">
              <Circle
                cx={MIDDLE}
                cy={MIDDLE}
                r={EDGE_R}
                stroke="#6d4d10"
                strokeOpacity={0.55}
                strokeWidth={7}
                strokeDasharray={dashes(EDGE_R, 120, 0.35)}
              />
              <Path d={engrave(place)} stroke={fixed.goldBright} strokeOpacity={0.8} strokeWidth={0.7} />
              <Circle
                cx={MIDDLE}
                cy={MIDDLE}
                r={BEAD_R}
                stroke={fixed.goldBright}
                strokeWidth={2.4}
                strokeLinecap="round"
                strokeDasharray={dashes(BEAD_R, 60, 0.01)}
              />
            </Svg>
          </Animated.View>
          <Icon name={icon} size={size * 0.3} color={fixed.goldBright} />
        </>
      ) : (
        <Animated.View style={turning}>
          <Image source={require('../../../assets/seal-large.webp')} style={square} />
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  coin: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '0 14px 34px rgba(20, 2, 6, 0.45)',
  },
});
