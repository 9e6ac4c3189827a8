import { type ReactNode, useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Defs, LinearGradient, Stop } from 'react-native-svg';
import { faded, fixed } from '@/core/theme';

const STROKE = 2.5;

const STOPS = [
  [0, fixed.goldBright],
  [0.55, fixed.gold],
  [1, fixed.bordoMid],
] as const;
const STOPS_ON_DARK = [
  [0, fixed.goldBright],
  [1, fixed.gold],
] as const;

/** An id of this instance alone, fit for `url(#…)`. */
export const useGradientId = (prefix: string) => prefix + useId().replace(/[^A-Za-z0-9_-]/g, '');

/** The colours of an unseen story, for use inside an `Svg`. */
export function RingGradient({ id, koyu = false }: { id: string; koyu?: boolean }) {
  return (
    <Defs>
      <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
        {(koyu ? STOPS_ON_DARK : STOPS).map(([offset, color]) => (
          <Stop key={offset} offset={offset} stopColor={color} />
        ))}
      </LinearGradient>
    </Defs>
  );
}

/** The diameter of the logo inside a ring. */
export const halkaIcCap = (boy: number) => boy - 9;

interface Props {
  boy: number;
  gorulmus?: boolean;
  /** It stands on a dark ground. */
  koyu?: boolean;
  children?: ReactNode;
}

/** The ring around the logo of a jeweler who has stories. */
export function HikayeHalkasi({ boy, gorulmus = false, koyu = false, children }: Props) {
  const id = useGradientId('kh');
  return (
    <View style={[styles.box, { width: boy, height: boy }]}>
      {gorulmus ? (
        <View style={[StyleSheet.absoluteFill, styles.seen, { borderRadius: boy / 2 }]} />
      ) : (
        <Svg width={boy} height={boy} style={StyleSheet.absoluteFill}>
          <RingGradient id={id} koyu={koyu} />
          <Circle
            cx={boy / 2}
            cy={boy / 2}
            r={(boy - STROKE) / 2}
            fill="none"
            stroke={`url(#${id})`}
            strokeWidth={STROKE}
          />
        </Svg>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  seen: { borderWidth: 2, borderColor: faded(fixed.cream, 0.5) },
});
