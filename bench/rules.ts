import { ozetHesapla, urunKalemi } from '@/core/bill/bill';
import type { HesapKalemi } from '@/core/bill/types';
import { parseFeed } from '@/core/feed/feed';
import type { FiyatBelgesi } from '@/core/feed/types';
import { rehberSiralari } from '@/core/members/directory-order';
import { trBuyuk } from '@/core/text/turkish';
import { PriceBoard } from '../chamber/prices/board';
import type { Figure } from './figures';

const ROUNDS = 15;
const ROUND_MS = 40;
/** How much longer each part of an input may take when there are twice as many: noise alone, or what sorting costs. */
const STEADY = 1.1;
const SORTED = 1.25;

const many = <T>(count: number, make: (i: number) => T) => Array.from({ length: count }, (_, i) => make(i));

function priceDocument(rows: number) {
  const document = new PriceBoard(Date.now).document();
  const prices = many(rows, (i) => document.prices[i % document.prices.length]!);
  const text = JSON.stringify({ ...document, prices });
  return () => parseFeed(JSON.parse(text) as FiyatBelgesi);
}

const SYLLABLES = ['şen', 'sa', 'in', 'ır', 'çı', 'cev', 'züm', 'ya', 'iş', 'öz', 'gü', 'ler', 'kay'];

function directory(jewelers: number) {
  const shops = many(jewelers, (i) => {
    const syllable = (place: number) =>
      SYLLABLES[(i * 7919 * (place + 1) + (i >> place)) % SYLLABLES.length]!;
    return {
      id: i + 1,
      name: `${trBuyuk(syllable(0))}${syllable(1)}${syllable(2)} Kuyumculuk ${i}`,
      paket: i % 20 === 0 ? 'premium' : i % 3 === 0 ? 'standart' : null,
    };
  });
  const now = Date.now();
  return () => rehberSiralari(shops, now);
}

function bill(lines: number) {
  const urun = {
    code: '22_AYAR',
    name: '22 AYAR',
    alis: 5900,
    satis: 6100,
    unit: 'gram',
    note: null,
  } as const;
  const kalemler = many(lines, (i) =>
    urunKalemi({
      id: String(i),
      urun,
      yon: i % 3 ? 'satis' : 'alis',
      miktar: 1 + i / 10,
      birim: 6050,
      ikramAcik: true,
      ikramListe: { '22_AYAR': { satis: -50, alis: 20 } },
    }),
  );
  // As the phone's storage gives it back.
  const stored: HesapKalemi[] = JSON.parse(JSON.stringify(kalemler));
  return () => ozetHesapla(stored);
}

/** Runs a rule for a moment; gives its runs per second. */
function speed(rule: () => unknown): number {
  const start = performance.now();
  let runs = 0;
  let passed = 0;
  do {
    rule();
    runs++;
    passed = performance.now() - start;
  } while (passed < ROUND_MS);
  return (runs / passed) * 1000;
}

function growth(
  name: string,
  what: string,
  make: (size: number) => () => unknown,
  size: number,
  limit = STEADY,
): Figure {
  const sizes = [size / 2, size] as const;
  const rules = sizes.map(make);
  const speeds: [number[], number[]] = [[], []];
  for (let round = -3; round < ROUNDS; round++)
    rules.forEach((rule, i) => {
      const measured = speed(rule);
      if (round >= 0) speeds[i]!.push(measured);
    });
  const [small, large] = speeds.map((each) => Math.max(...each)) as [number, number];
  const factor = small / large / 2;
  const perSecond = (value: number) => Math.round(value).toLocaleString('en');
  return {
    name: `${name}, ${size} ${what}`,
    app: `${perSecond(large)} / s`,
    floor: `${perSecond(small)} / s with ${sizes[0]}`,
    ratio: `${factor.toFixed(2)} × the time per ${what.replace(/s$/, '')}`,
    goal: `≤ ${limit} ×`,
    reached: factor <= limit,
  };
}

export const measureRules = (): Figure[] => [
  growth('reading a price document', 'rows', priceDocument, 100),
  growth('ordering a directory', 'jewelers', directory, 2000, SORTED),
  growth('totals of a bill', 'lines', bill, 200),
];
