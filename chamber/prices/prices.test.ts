/** @jest-environment node */
import { EVENING, HOUR, testChamber } from '../test-chamber';

const { chamber, call } = testChamber();

test('the price document tells each state of the publication, and the opening day in today’s words', async () => {
  const { world } = chamber;
  const yayin = async () => (await call('/api/prices')).yayin;
  expect(await yayin()).toEqual({ durum: 'acik', tabela: true });

  world.prices.yayinDurdur({ neden: 'oynak', alarmDurdur: false, otomatikAc: chamber.now + HOUR });
  expect(await yayin()).toMatchObject({ durum: 'durduruldu', neden: 'oynak', alarmDurdur: false });
  chamber.now += HOUR;
  world.followClock();
  expect(await yayin()).toMatchObject({ durum: 'acik' });

  world.prices.yayinKapat({ tabela: false });
  expect(await yayin()).toMatchObject({ tabela: false, acilis: { gun: 'Cuma', saat: '09:30', ne: 'yarin' } });
  chamber.now += 5 * HOUR; // past midnight in Turkey
  world.followClock();
  expect((await yayin()).acilis.ne).toBe('bugun');
  expect(world.documents.get('app/prices')?.yayin).toEqual(await yayin());

  chamber.now = EVENING + 48 * HOUR; // a Saturday evening: Sunday stays closed
  world.prices.yayinKapat();
  expect((await yayin()).acilis).toEqual({ gun: 'Pazartesi', saat: '09:30', ne: 'gun' });
});

test('a price set by hand moves on with the market', async () => {
  const { board } = chamber.world.prices;
  const sell = () => board.rows().find(({ id }) => id === 'ATA')?.sell ?? 0;
  const rule = sell();
  chamber.world.prices.fiyatYayinla({ ATA: { sell: rule + 500 } });
  expect(sell()).toBe(rule + 500);
  board.moveTo(board.pureGram * 1.01);
  expect(sell()).toBeGreaterThan(rule + 500);
});

test('other subjects hear of each published board, and whether the market alone moved it', () => {
  const { world } = chamber;
  const heard: boolean[] = [];
  world.prices.events.on('published', ({ isTick }) => heard.push(isTick));
  world.prices.fiyatYayinla({ ATA: { sell: 45_000 } });
  world.tick();
  world.prices.yayinDurdur();
  world.tick();
  expect(heard).toEqual([false, true, false]);
});
