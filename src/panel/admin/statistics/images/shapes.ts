// Outlines as SVG path data. Angles are in degrees and grow clockwise, as y grows downwards.

export type Point = readonly [x: number, y: number];

export const radians = (degrees: number) => (degrees * Math.PI) / 180;

export const xy = ([x, y]: Point) => `${x.toFixed(1)} ${y.toFixed(1)}`;

export const polygon = (points: Point[]) => `M${points.map(xy).join('L')}Z`;

export const around = ([x, y]: Point, distance: number, degrees: number): Point => [
  x + distance * Math.cos(radians(degrees)),
  y + distance * Math.sin(radians(degrees)),
];

export const times = <T>(count: number, make: (i: number) => T): T[] =>
  Array.from({ length: count }, (_, i) => make(i));

/** A star of four points. */
export function pirilti(x: number, y: number, r: number): string {
  const c = 0.2 * r;
  const curve = (control: Point, to: Point) => `Q${xy(control)} ${xy(to)}`;
  return [
    `M${xy([x, y - r])}`,
    curve([x + c, y - c], [x + r, y]),
    curve([x + c, y + c], [x, y + r]),
    curve([x - c, y + c], [x - r, y]),
    curve([x - c, y - c], [x, y - r]),
    'Z',
  ].join('');
}

/** A rectangle with its corners cut off by `c`. */
export const pahli = (x: number, y: number, w: number, h: number, c: number) =>
  polygon([
    [x + c, y],
    [x + w - c, y],
    [x + w, y + c],
    [x + w, y + h - c],
    [x + w - c, y + h],
    [x + c, y + h],
    [x, y + h - c],
    [x, y + c],
  ]);

/** A rectangle turned about its centre. */
export function serit(x: number, y: number, w: number, h: number, degrees: number): string {
  const cos = Math.cos(radians(degrees));
  const sin = Math.sin(radians(degrees));
  const corner = (a: number, c: number): Point => [x + a * cos - c * sin, y + a * sin + c * cos];
  return polygon([
    corner(-w / 2, -h / 2),
    corner(w / 2, -h / 2),
    corner(w / 2, h / 2),
    corner(-w / 2, h / 2),
  ]);
}

export const elmas = (x: number, y: number, s: number) =>
  polygon([
    [x, y - s],
    [x + 0.7 * s, y],
    [x, y + s],
    [x - 0.7 * s, y],
  ]);
