import { tl } from '@/core/gold/texts';
import { keypad, openKeypad } from '../../../e2e/gold/keypad';
import { toGoldTab } from '../../../e2e/gold/page';
import { stillMarket } from '../../../e2e/gold/steps';
import { press } from '../../../e2e/steps/counter';
import { yoneticiOturumu } from '../../../e2e/world';
import type { Measure } from '../../bench';
import { timeTyping } from '../../keys';
import { newPhone } from '../../phone';
import { compare } from '../../table';

export const measure: Measure = async ({ browser, serve }) => {
  const [chamber, bare] = [await serve('app'), await serve('one-key')];
  // The fullest screen: the chamber's badges on every card, and the spreads unfolded behind the sheet.
  stillMarket(chamber, 'oda');
  const { page } = await newPhone(browser, chamber.url);
  await yoneticiOturumu(page, chamber);
  await page.goto(`${chamber.url}/giris`);
  await toGoldTab(page);
  await press(page, /^Sabit farklar ve yuvarlama/);
  await openKeypad(page, 'Ata');
  await keypad(page).waitFor();

  const floor = (await newPhone(browser, bare.url)).page;
  const times = await timeTyping(page, floor, bare.url, {
    entry: '[role=dialog] [role=button][aria-label^="Alış "]',
    digits: 6,
    write: (digits) => tl(Number(digits)),
  });
  return [compare('a key of the gold price keypad', times.app, times.floor, 3)];
};
