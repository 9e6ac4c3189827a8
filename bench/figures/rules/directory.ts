import { rehberSiralari } from '@/core/members/directory-order';
import { trBuyuk } from '@/core/text/turkish';
import type { Measure } from '../../bench';
import { growth, many, SORTED } from '../../growth';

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

export const measure: Measure = () => [growth('ordering a directory', 'jewelers', directory, 2000, SORTED)];
