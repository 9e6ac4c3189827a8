import { Circle, Defs, Ellipse, Path, Rect } from 'react-native-svg';
import { fixed } from '@/core/theme';
import { STORY_H, STORY_W } from '@/ui/picture/canvas';
import { Glow, Layer, Linear, Shine } from '../paint';
import { around, type Point, polygon, times } from '../shapes';
import { CONFETTI, CORNERS, DOTS, GLINTS, type Ornament } from './ornaments';
import { BOW, FIGURE_Y, ilmek, kuyruk, wreathFor } from './wreath';

const { bordo2, gold, goldBright } = fixed;

const CENTRE: Point = [STORY_W / 2, FIGURE_Y];
const MEDALLION: Point = [STORY_W / 2, 164];
const WHOLE = { width: STORY_W, height: STORY_H };
const VEIN = '#6f5013';
const BOW_EDGE = { stroke: VEIN, strokeOpacity: 0.6, strokeWidth: 0.5 };

const RAYS = times(40, (k) => {
  const angle = (k / 40) * 360 + (0.04 * 180) / Math.PI;
  return polygon([CENTRE, around(CENTRE, 400, angle - 1.4), around(CENTRE, 400, angle + 1.4)]);
}).join('');

const MEDALLION_DOTS = times(42, (k) => around(MEDALLION, 31, (k / 42) * 360));

/** Everything of the milestone image but its texts and the seal. `end`: the angle at which the branches end. */
export function MilestoneDrawing({ end }: { end: number }) {
  return (
    <Layer>
      <Gradients />
      <Ground />
      <Wreath end={end} />
      <Path d={kuyruk} fill="url(#ktYaprakB)" {...BOW_EDGE} />
      <Path d={ilmek} fill="url(#ktYaprakA)" {...BOW_EDGE} />
      <Ellipse cx={BOW[0]} cy={BOW[1]} rx={4} ry={4.6} fill="url(#ktBoncuk)" {...BOW_EDGE} />
      <Circle cx={MEDALLION[0]} cy={MEDALLION[1]} r={44} fill="url(#ktMadalyon)" />
      {MEDALLION_DOTS.map(([x, y]) => (
        <Circle key={`${x} ${y}`} cx={x} cy={y} r={0.95} fill={gold} fillOpacity={0.85} />
      ))}
      <Circle
        cx={MEDALLION[0]}
        cy={MEDALLION[1]}
        r={27.5}
        fill={bordo2}
        stroke="url(#ktHalka)"
        strokeWidth={2.2}
      />
    </Layer>
  );
}

function Gradients() {
  return (
    <Defs>
      <Linear
        id="ktZemin"
        to={[0, 1]}
        stops={[
          [0, bordo2],
          [0.45, '#2b0a10'],
          [0.8, '#120407'],
          [1, '#080203'],
        ]}
      />
      <Glow
        id="ktIsin"
        at={CENTRE}
        r={330}
        stops={[
          [0, goldBright, 0.14],
          [0.5, goldBright, 0.05],
          [1, goldBright, 0],
        ]}
      />
      <Glow
        id="ktHale"
        at={CENTRE}
        r={172}
        stops={[
          [0, goldBright, 0.3],
          [0.38, gold, 0.13],
          [0.7, gold, 0.04],
          [1, gold, 0],
        ]}
      />
      <Glow
        id="ktGolge"
        at={[CENTRE[0], 0.45 * STORY_H]}
        r={400}
        stops={[
          [0.55, '#000000', 0],
          [1, '#000000', 0.6],
        ]}
      />
      <Linear
        id="ktYaprakA"
        to={[1, 1]}
        stops={[
          [0, '#f6e3a1'],
          [0.45, goldBright],
          [1, '#a8812c'],
        ]}
      />
      <Linear
        id="ktYaprakB"
        to={[1, 1]}
        stops={[
          [0, goldBright],
          [0.5, '#c49a3e'],
          [1, '#7f5d1b'],
        ]}
      />
      <Shine
        id="ktBoncuk"
        at={[35, 30]}
        r={70}
        stops={[
          [0, '#fff4cf'],
          [0.5, gold],
          [1, '#7f5d1b'],
        ]}
      />
      <Linear
        id="ktHalka"
        to={[0, 1]}
        stops={[
          [0, '#f6e3a1'],
          [0.5, gold],
          [1, '#8f6c20'],
        ]}
      />
      <Glow
        id="ktMadalyon"
        at={MEDALLION}
        r={44}
        stops={[
          [0, goldBright, 0.42],
          [0.6, goldBright, 0.1],
          [1, goldBright, 0],
        ]}
      />
    </Defs>
  );
}

const ornament = ([d, opacity, color]: Ornament) => <Path key={d} d={d} fill={color} fillOpacity={opacity} />;

function Ground() {
  return (
    <>
      <Rect {...WHOLE} fill="url(#ktZemin)" />
      <Path d={RAYS} fill="url(#ktIsin)" />
      <Rect {...WHOLE} fill="url(#ktHale)" />
      <Rect {...WHOLE} fill="url(#ktGolge)" />
      <Rect
        x={11}
        y={11}
        width={302}
        height={554}
        rx={5}
        fill="none"
        stroke={gold}
        strokeOpacity={0.5}
        strokeWidth={0.9}
      />
      <Rect
        x={15}
        y={15}
        width={294}
        height={546}
        rx={3}
        fill="none"
        stroke={gold}
        strokeOpacity={0.2}
        strokeWidth={0.5}
      />
      <Path d={CORNERS} fill={goldBright} />
      {CONFETTI.map(ornament)}
      {DOTS.map(([x, y, r, opacity, color]) => (
        <Circle key={`${x} ${y}`} cx={x} cy={y} r={r} fill={color} fillOpacity={opacity} />
      ))}
      {GLINTS.map(ornament)}
    </>
  );
}

function Wreath({ end }: { end: number }) {
  const { icYaprak, disYaprak, dallar, damar, boncuk } = wreathFor(end);
  const each = (outlines: string[], fill: string) => outlines.map((d) => <Path key={d} d={d} fill={fill} />);
  return (
    <>
      {each(icYaprak, 'url(#ktYaprakB)')}
      {each(disYaprak, 'url(#ktYaprakA)')}
      {each(dallar, '#b8913a')}
      <Path d={damar} fill="none" stroke={VEIN} strokeOpacity={0.55} strokeWidth={0.6} />
      {boncuk.map(([x, y]) => (
        <Circle key={`${x} ${y}`} cx={x} cy={y} r={2.4} fill="url(#ktBoncuk)" />
      ))}
    </>
  );
}
