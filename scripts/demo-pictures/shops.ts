import { backdrop, bangle, coin, type Drawing, earrings, necklace, place, ring } from './kit';

const WINE = backdrop('#8a2436', '#22060b');
const NIGHT = backdrop('#2b4c70', '#0a1220');
const SAND = backdrop('#faf0e4', '#c3a48e');
const MOSS = backdrop('#1d5a4c', '#06191a');
const SLATE = backdrop('#55525a', '#141316');

const band = `<circle r="200" fill="none" stroke="url(#gold)" stroke-width="56"/>
  <circle r="214" fill="none" stroke="#fff3c2" stroke-width="5" opacity=".6"/>`;

const photo = (name: string, ...pieces: string[]): Drawing => ({
  file: `urun-${name}.jpg`,
  width: 720,
  height: 720,
  svg: pieces.join(''),
});

const mark = (ink: string, path: string) =>
  `<path d="${path}" fill="none" stroke="${ink}" stroke-width="7" stroke-linejoin="round" stroke-linecap="round"/>`;

const petals = (count: number, ink: string, path: string) =>
  Array.from(
    { length: count },
    (_, i) => `<path d="${path}" fill="${ink}" transform="rotate(${(i * 360) / count})"/>`,
  ).join('');

const letters = (ink: string, text: string) =>
  `<text y="36" text-anchor="middle" font-family="Liberation Serif" font-weight="700" font-size="108" fill="${ink}">${text}</text>`;

/** Named by the shop's number. Screens cut a logo round, so it keeps inside a circle. */
const logo = (id: number, ground: string, ink: string, sign: (ink: string) => string): Drawing => ({
  file: `logo-${id}.png`,
  width: 300,
  height: 300,
  svg: `<rect width="300" height="300" fill="${ground}"/>
    <g transform="translate(150 150)"><circle r="126" fill="none" stroke="${ink}" stroke-width="3"/>${sign(ink)}</g>`,
});

const CUT_STONE = 'M-46-52H46L82-10L0 82L-82-10ZM-82-10H82M-46-52L-30-10L0 82L30-10L46-52M-30-10L0-52L30-10';

export const drawings: Drawing[] = [
  photo('burma', WINE, place(bangle(), 360, 350, 1, -14)),
  photo('burma-uclu', SAND, ...[440, 350, 260].map((y) => place(bangle(), 360, y, 0.86, -10))),
  { ...photo('burma-yakin', SLATE, place(bangle(), 640, 40, 2.1, -12)), width: 960, height: 640 },
  photo('zumrut-kolye', NIGHT, place(necklace(), 360, 230, 1.1)),
  { ...photo('zumrut-kolye-boy', SAND, place(necklace(), 300, 300, 1.4)), width: 600, height: 900 },
  photo('safir-kolye', SAND, place(necklace('#1f4fa8'), 360, 230, 1.1)),
  photo('yakut-kupe', SAND, place(earrings(), 345, 335, 0.95)),
  photo('firuze-kupe', SLATE, place(earrings('#2bb3b1'), 345, 335, 0.95)),
  photo('tektas', MOSS, place(ring(), 360, 370, 0.92, 14)),
  photo('yakut-yuzuk', NIGHT, place(ring('#c21a3a'), 360, 370, 0.92, -12)),
  photo('alyans', SAND, place(band, 275, 370, 0.75), place(band, 460, 340, 0.64)),
  photo('madalyon', WINE, place(coin(), 360, 350, 0.75)),

  logo(
    1,
    '#17131a',
    '#e3c268',
    (ink) => `${petals(16, ink, 'M0-100L9-44H-9Z')}<circle r="30" fill="${ink}"/>`,
  ),
  logo(2, '#f7f2e4', '#1d5a4c', (ink) => petals(7, ink, 'M0-8Q44-52 0-100Q-44-52 0-8')),
  logo(3, '#1f2f5a', '#f0d98c', (ink) => mark(ink, CUT_STONE)),
  logo(4, '#ffffff', '#59626e', (ink) => letters(ink, 'GS')),
  logo(6, '#7a4a12', '#ffe9ad', (ink) => letters(ink, 'B')),
  logo(7, '#f3e3e6', '#8a2f4a', (ink) => petals(10, ink, 'M0-88a17 17 0 1 0 .1 0')),
  logo(9, '#2b2019', '#e0a92e', (ink) => mark(ink, 'M-24-58a58 58 0 1 0 .1 0M24-58a58 58 0 1 0 .1 0')),
  logo(10, '#ffffff', '#a3202f', (ink) => letters(ink, 'ÇS')),
];
