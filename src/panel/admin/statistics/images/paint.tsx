// What the images share: the canvas, gradients, the seal.
import type { ReactNode } from 'react';
import { Image, type ImageStyle, StyleSheet, type TextStyle, View } from 'react-native';
import Svg, { LinearGradient, RadialGradient, Rect, Stop } from 'react-native-svg';
import { STORY_H, STORY_W } from '@/ui/picture/canvas';
import type { Point } from './shapes';

export const OZELLIKLER = ['Fiyat alarmı', 'Birikim takibi', 'Kuyumcu rehberi'];

/** The serif face's own figures hang below the line. */
export const LINING: TextStyle = { fontVariant: ['lining-nums', 'tabular-nums'] };

export function Canvas({ ground, children }: { ground: string; children: ReactNode }) {
  return <View style={[styles.canvas, { backgroundColor: ground }]}>{children}</View>;
}

/** A drawing at the top left of its parent; as large as the canvas unless told otherwise. */
export function Layer(props: { width?: number; height?: number; children: ReactNode }) {
  const { width = STORY_W, height = STORY_H, children } = props;
  return (
    <Svg width={width} height={height} style={styles.layer}>
      {children}
    </Svg>
  );
}

export function Seal({ size, style }: { size: number; style?: ImageStyle }) {
  return (
    <Image
      aria-hidden
      source={require('../../../../../assets/seal-large.webp')}
      fadeDuration={0}
      style={[{ width: size, height: size, borderRadius: size / 2 }, style]}
    />
  );
}

type Stops = [offset: number, color: string, opacity?: number][];

const drawStops = (stops: Stops) =>
  stops.map(([offset, color, opacity = 1]) => (
    <Stop key={offset} offset={offset} stopColor={color} stopOpacity={opacity} />
  ));

/** From the top left of the filled shape's box to a point of it, whose bottom right is (1, 1). */
export function Linear({ id, to: [x, y], stops }: { id: string; to: Point; stops: Stops }) {
  return (
    <LinearGradient id={id} x1={0} y1={0} x2={x} y2={y}>
      {drawStops(stops)}
    </LinearGradient>
  );
}

/** Round about a point of the canvas. */
export function Glow({ id, at: [x, y], r, stops }: { id: string; at: Point; r: number; stops: Stops }) {
  return (
    <RadialGradient id={id} gradientUnits="userSpaceOnUse" cx={x} cy={y} r={r}>
      {drawStops(stops)}
    </RadialGradient>
  );
}

/** Round, in per cent of the filled shape's box; by default from its middle to its edges. */
export function Shine(props: { id: string; at?: Point; r?: number; stops: Stops }) {
  const { id, at: [x, y] = [50, 50], r = 50, stops } = props;
  return (
    <RadialGradient id={id} cx={`${x}%`} cy={`${y}%`} r={`${r}%`}>
      {drawStops(stops)}
    </RadialGradient>
  );
}

/**
 * An oval gradient over the canvas, placed in per cent of it. Browsers know no second radius, so a plain `Shine` is
 * stretched over the oval's own box, which has to cover the canvas.
 */
export function OvalFill({ id, at: [x, y], radii: [rx, ry] }: { id: string; at: Point; radii: Point }) {
  const across = STORY_W / 100;
  const down = STORY_H / 100;
  return (
    <Rect
      x={(x - rx) * across}
      y={(y - ry) * down}
      width={2 * rx * across}
      height={2 * ry * down}
      fill={`url(#${id})`}
    />
  );
}

const styles = StyleSheet.create({
  canvas: { width: STORY_W, height: STORY_H, overflow: 'hidden' },
  layer: { position: 'absolute', left: 0, top: 0 },
});
