import { backdrop, bangle, coin, type Drawing, earrings, necklace, place, ring } from './kit';

const picture = (name: string, width: number, height: number, ...pieces: string[]): Drawing => ({
  file: `hikaye-${name}.jpg`,
  width,
  height,
  svg: pieces.join(''),
});

// Tall ones fill the viewer; the square and the wide ones stand on their own blur.
export const drawings: Drawing[] = [
  picture(
    'bilezik',
    720,
    1440,
    backdrop('#8a2436', '#22060b'),
    ...[640, 540, 440].map((y) => place(bangle(), 360, y, 0.92, -12)),
  ),
  picture('kolye', 720, 1440, backdrop('#23405e', '#070d18'), place(necklace(), 360, 400, 1.25)),
  picture('kupe', 720, 1280, backdrop('#f3e3d3', '#b08d78'), place(earrings(), 345, 540, 0.95)),
  picture('yuzuk', 900, 900, backdrop('#1d5a4c', '#06191a'), place(ring(), 450, 470, 1.1, 14)),
  picture(
    'altinlar',
    1280,
    860,
    backdrop('#7a2230', '#2a080e'),
    place(coin(), 370, 480, 0.6, 10),
    place(coin(), 910, 490, 0.55, 25),
    place(coin(), 640, 410, 0.8),
  ),
  picture(
    'atolye',
    1280,
    720,
    backdrop('#6b4a32', '#1d120b'),
    place(bangle(), 430, 330, 1, -18),
    place(bangle(), 850, 400, 1, 14),
  ),
];
