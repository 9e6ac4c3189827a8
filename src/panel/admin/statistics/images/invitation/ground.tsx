import { Circle, Defs, Ellipse, G, Path, Rect } from 'react-native-svg';
import { fixed } from '@/core/theme';
import { STORY_H, STORY_W } from '@/ui/picture/canvas';
import { Glow, Layer, OvalFill, Shine } from '../paint';
import { around, type Point, pirilti, polygon, radians, times } from '../shapes';

const { bordo, bordo2, bordoMid, gold, goldBright } = fixed;

const PLATE: Point = [162, 151];
const PHONE: Point = [98, 338];

const RAYS = times(24, (k) =>
  polygon([PLATE, around(PLATE, 480, k * 15 - 90), around(PLATE, 480, k * 15 - 82.5)]),
).join('');

const SPARKLES = [
  [296, 276, 5.5, 0.85],
  [26, 300, 4, 0.7],
  [294, 440, 3.5, 0.6],
] as const;

export function Zemin() {
  return (
    <Layer>
      <Defs>
        <Shine
          id="dvZemin"
          stops={[
            [0, bordoMid],
            [0.55, bordo],
            [1, bordo2],
          ]}
        />
        <Shine
          id="dvKenar"
          stops={[
            [0.6, '#1a0408', 0],
            [1, '#1a0408', 0.55],
          ]}
        />
        <Glow
          id="dvIsin"
          at={PLATE}
          r={340}
          stops={[
            [0, goldBright, 0.22],
            [0.55, goldBright, 0.05],
            [1, goldBright, 0],
          ]}
        />
        <Glow
          id="dvHale"
          at={PLATE}
          r={190}
          stops={[
            [0, goldBright, 0.34],
            [0.5, gold, 0.1],
            [1, gold, 0],
          ]}
        />
        <Glow
          id="dvTelHale"
          at={PHONE}
          r={96}
          stops={[
            [0, goldBright, 0.26],
            [1, goldBright, 0],
          ]}
        />
        <Shine
          id="dvSikke"
          at={[36, 30]}
          r={75}
          stops={[
            [0, '#f8e7ad'],
            [0.55, gold],
            [1, '#8f6c20'],
          ]}
        />
      </Defs>
      <OvalFill id="dvZemin" at={[50, 38]} radii={[80, 62]} />
      <Path d={RAYS} fill="url(#dvIsin)" />
      <OvalFill id="dvKenar" at={[50, 46]} radii={[72, 62]} />
      <Circle cx={PLATE[0]} cy={PLATE[1]} r={190} fill="url(#dvHale)" />
      <Circle cx={PHONE[0]} cy={PHONE[1]} r={96} fill="url(#dvTelHale)" />
      <Rect
        x={10}
        y={10}
        width={304}
        height={556}
        rx={16}
        fill="none"
        stroke={gold}
        strokeOpacity={0.5}
        strokeWidth={1}
      />
      <Rect
        x={14}
        y={14}
        width={296}
        height={548}
        rx={13}
        fill="none"
        stroke={gold}
        strokeOpacity={0.2}
        strokeWidth={0.6}
      />
      <Sikke x={40} y={384} r={17} aci={-16} />
      {SPARKLES.map(([x, y, size, opacity]) => (
        <Path key={y} d={pirilti(x, y, size)} fill={goldBright} fillOpacity={opacity} />
      ))}
      {[STORY_W / 2 - 46, STORY_W / 2 + 10].map((x) => (
        <Rect key={x} x={x} y={STORY_H - 34.5} width={36} height={1} fill={gold} fillOpacity={0.45} />
      ))}
      <Path d={pirilti(162, 542, 5)} fill={goldBright} fillOpacity={0.6} />
    </Layer>
  );
}

function Sikke({ x, y, r, aci }: { x: number; y: number; r: number; aci: number }) {
  const ry = 0.9 * r;
  const beads = Math.max(12, Math.round(r * 0.9));
  return (
    <G transform={`rotate(${aci} ${x} ${y})`}>
      <Ellipse cx={x} cy={y + 0.15 * r} rx={r} ry={ry} fill="#6e4f14" />
      <Ellipse cx={x} cy={y} rx={r} ry={ry} fill="url(#dvSikke)" />
      <Ellipse
        cx={x}
        cy={y}
        rx={0.7 * r}
        ry={0.7 * ry}
        fill="none"
        stroke="#8f6c20"
        strokeOpacity={0.7}
        strokeWidth={0.9}
      />
      {times(beads, (i) => radians((i / beads) * 360)).map((angle) => (
        <Circle
          key={angle}
          cx={x + 0.85 * r * Math.cos(angle)}
          cy={y + 0.85 * ry * Math.sin(angle)}
          r={0.4 + 0.03 * r}
          fill="#94711f"
          fillOpacity={0.75}
        />
      ))}
      <Path d={pirilti(x, y, 0.34 * r)} fill="#8f6c20" fillOpacity={0.6} />
      <Ellipse
        cx={x - 0.3 * r}
        cy={y - 0.42 * ry}
        rx={0.36 * r}
        ry={0.14 * r}
        fill="#ffffff"
        fillOpacity={0.35}
      />
    </G>
  );
}
