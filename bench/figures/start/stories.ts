import { storyFeed, storyGroup } from '@/stories/fixtures';
import { pictureUrl } from '../../../chamber/pictures/pictures';
import type { Measure } from '../../bench';
import { PRICE_ROW, timeToTexts } from '../../start';
import { compare } from '../../table';
import { usedStorage } from '../../used-phone';

const RUNS = 15;

export const measure: Measure = async ({ browser, serve }) => {
  const chamber = await serve('app');
  const board = await usedStorage(browser, chamber, 'jeweler');
  const tarih = new Date().toISOString();
  const groups = Array.from({ length: 30 }, (_, i) => ({
    ...storyGroup(i + 1, { id: `${i}a`, tarih }, { id: `${i}b`, tarih }),
    logo: pictureUrl(chamber.url, 'hikaye-yuzuk.jpg'),
  }));

  async function firstPrice(v: object) {
    const storage = { ...board, tavu_hikaye_onbellek: JSON.stringify({ t: Date.now(), v }) };
    const [price] = await timeToTexts(browser, { chamber, texts: [[PRICE_ROW, '₺']], storage, slow: true });
    return price;
  }

  const [many, none]: [number[], number[]] = [[], []];
  // Only warms the server up.
  await firstPrice(storyFeed(...groups));
  for (let run = 0; run < RUNS; run++) {
    many.push(await firstPrice(storyFeed(...groups)));
    none.push(await firstPrice({ ozet: null, gruplar: [] }));
  }
  return [compare('cold start to the first price, 30 cached story rings against none', many, none, 1.15)];
};
