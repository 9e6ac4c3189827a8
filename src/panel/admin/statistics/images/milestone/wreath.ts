// The laurel wreath: two branches that grow up an ellipse, and the size of the figure that fits between them.
// Angles are in degrees: 90 is the bottom of the ellipse, 0 its side, a negative one its upper half.
import { wreathEms } from '../number-sizes';
import { type Point, polygon, radians, times, xy } from '../shapes';

const ELLIPSE = { x: 162, y: 274, rx: 138, ry: 100 };
const START_ANGLE = 97;
const FULL_END_ANGLE = -64;
const STEPS = 160;

/** The digits' centre line, and their half height in em. */
export const FIGURE_Y = 256;
const HALF_DIGIT = 0.318;

/** 1 is the right branch. */
type Side = 1 | -1;

export function icYariGenislik(y: number): number {
  const v = (y - ELLIPSE.y) / ELLIPSE.ry;
  return Math.abs(v) >= 1 ? 0 : ELLIPSE.rx * Math.sqrt(1 - v * v) - 10;
}

interface SayiOlcusu {
  F: number;
  /** Too wide to be enclosed: the wreath cradles it from below. */
  genis: boolean;
}

export function sayiOlcusu(digits: string, plus: boolean): SayiOlcusu {
  const width = wreathEms(digits, plus);
  for (let F = 112; F >= 74; F--)
    if ((width * F) / 2 <= icYariGenislik(FIGURE_Y - HALF_DIGIT * F)) return { F, genis: false };
  return { F: Math.floor(Math.min(100, 284 / width)), genis: true };
}

export const digitsBottom = (F: number) => FIGURE_Y + HALF_DIGIT * F;

export function endAngle({ F, genis }: SayiOlcusu): number {
  if (!genis) return FULL_END_ANGLE;
  return (Math.asin(Math.min(0.95, (digitsBottom(F) + 20 - ELLIPSE.y) / ELLIPSE.ry)) * 180) / Math.PI;
}

/** A point of a branch, the way it grows there, and the way inwards. */
export function dalNoktasi(side: Side, degrees: number) {
  const cos = Math.cos(radians(degrees));
  const sin = Math.sin(radians(degrees));
  const x = ELLIPSE.x + side * ELLIPSE.rx * cos;
  const y = ELLIPSE.y + ELLIPSE.ry * sin;
  const length = Math.hypot(ELLIPSE.rx * sin, ELLIPSE.ry * cos);
  const tx = (side * ELLIPSE.rx * sin) / length;
  const ty = (-ELLIPSE.ry * cos) / length;
  const inwards = -ty * (ELLIPSE.x - x) + tx * (ELLIPSE.y - y) < 0 ? -1 : 1;
  return { x, y, tx, ty, nx: -ty * inwards, ny: tx * inwards };
}

/** A branch's length, and the angle at a share of it: equal angles would crowd the leaves at the ellipse's sides. */
export function dalTablosu(end: number) {
  const angle = (k: number) => START_ANGLE + ((end - START_ANGLE) * k) / STEPS;
  const lengths = [0];
  for (let k = 1; k <= STEPS; k++) {
    const from = dalNoktasi(1, angle(k - 1));
    const to = dalNoktasi(1, angle(k));
    lengths.push(lengths[k - 1]! + Math.hypot(to.x - from.x, to.y - from.y));
  }
  const toplam = lengths[STEPS]!;
  const phiAt = (u: number) => {
    const target = Math.min(1, Math.max(0, u)) * toplam;
    let j = 1;
    while (j < STEPS && lengths[j]! < target) j++;
    const step = lengths[j]! - lengths[j - 1]!;
    return angle(j - 1 + (step === 0 ? 0 : (target - lengths[j - 1]!) / step));
  };
  return { toplam, phiAt };
}

export function yaprakYolu(x: number, y: number, dx: number, dy: number, length: number) {
  /** Along the leaf in shares of its length, across it in shares of its width. */
  const at = (along: number, across = 0) => {
    const a = along * length;
    const c = across * 0.27 * length;
    return xy([x + a * dx - c * dy, y + a * dy + c * dx]);
  };
  return {
    govde: `M${at(0)}C${at(0.2, 1)} ${at(0.66, 0.84)} ${at(1)}C${at(0.66, -0.84)} ${at(0.2, -1)} ${at(0)}Z`,
    damar: `M${at(0.12)}L${at(0.8)}`,
  };
}

interface Celenk {
  dallar: string[];
  disYaprak: string[];
  icYaprak: string[];
  damar: string;
  boncuk: Point[];
}

const LEAVES = [
  { list: 'disYaprak', offset: 0, length: 21, angle: 40, lean: -1 },
  { list: 'icYaprak', offset: 0.5, length: 16.5, angle: 34, lean: 1 },
] as const;

export function celenkKur(end: number): Celenk {
  const { toplam, phiAt } = dalTablosu(end);
  const pairs = Math.max(3, Math.floor((toplam - 30 - 12) / 14.5));
  const wreath: Celenk = { dallar: [], disYaprak: [], icYaprak: [], damar: '', boncuk: [] };
  const addLeaf = (list: string[], { govde, damar }: ReturnType<typeof yaprakYolu>) => {
    list.push(govde);
    wreath.damar += damar;
  };

  for (const side of [1, -1] as const) {
    const at = (u: number) => dalNoktasi(side, phiAt(u));
    const edge = (sign: number) =>
      times(49, (k): Point => {
        const { x, y, nx, ny } = at(k / 48);
        const half = (sign * (2.5 - (1.6 * k) / 48)) / 2;
        return [x + half * nx, y + half * ny];
      });
    wreath.dallar.push(polygon([...edge(1), ...edge(-1).reverse()]));

    for (let j = 0; j < pairs; j++)
      for (const { list, offset, length, angle, lean } of LEAVES) {
        const u = (30 + 14.5 * (j + offset)) / toplam;
        if (u > 0.95) continue;
        const { x, y, tx, ty, nx, ny } = at(u);
        const along = Math.cos(radians(angle));
        const aside = lean * Math.sin(radians(angle));
        const size = length * (0.92 - 0.42 * u + 0.1 * Math.sin(Math.PI * u));
        addLeaf(wreath[list], yaprakYolu(x, y, along * tx + aside * nx, along * ty + aside * ny, size));
      }

    const tip = dalNoktasi(side, end);
    addLeaf(wreath.disYaprak, yaprakYolu(tip.x - 3 * tip.tx, tip.y - 3 * tip.ty, tip.tx, tip.ty, 14));

    for (const { x, y, tx, ty, nx, ny } of [0.24, 0.5, 0.74].map(at))
      wreath.boncuk.push([x - 7 * nx + 4 * tx, y - 7 * ny + 4 * ty]);
  }
  return wreath;
}

const built = new Map<number, Celenk>();

/** Built once for each end angle, of which there are only as many as font sizes. */
export function wreathFor(end: number): Celenk {
  if (!built.has(end)) built.set(end, celenkKur(end));
  return built.get(end)!;
}

export const BOW: Point = [ELLIPSE.x, ELLIPSE.y + ELLIPSE.ry];

const bothSides = (draw: (at: (dx: number, dy: number) => string) => string) =>
  [1, -1].map((side) => draw((dx, dy) => xy([BOW[0] + side * dx, BOW[1] + dy]))).join('');

export const ilmek = bothSides(
  (at) =>
    `M${at(0, 0)}C${at(5, -10)} ${at(18, -11)} ${at(17.5, -2.5)}C${at(17, 4.5)} ${at(7, 4)} ${at(0, 0)}Z`,
);

export const kuyruk = bothSides(
  (at) =>
    `M${at(1.2, 1.5)}C${at(4, 8)} ${at(7.5, 13)} ${at(11, 19)}L${at(7, 18.2)}L${at(6, 22.5)}C${at(3, 15)} ${at(0.5, 9)} ${at(-1, 2.5)}Z`,
);
