import { nabizIsle, nabizMs, yedekYoneticisi } from './heartbeat';

const kur = () => {
  const yokla = jest.fn();
  const zamanlayici = { kur: jest.fn(() => 0), durdur: jest.fn() };
  return { yokla, zamanlayici, yedek: yedekYoneticisi(yokla, 120_000, zamanlayici) };
};

test('polling starts once, and ends only with its last reason', () => {
  const { yokla, zamanlayici, yedek } = kur();
  yedek.baslat('hata');
  yedek.baslat('nabiz');
  yedek.baslat('hata');
  expect(yokla).toHaveBeenCalledTimes(1);
  expect(zamanlayici.kur).toHaveBeenCalledTimes(1);
  expect(yedek.nedenler()).toEqual(['hata', 'nabiz']);
  yedek.birak('nabiz');
  expect(yedek.acik()).toBe(true);
  yedek.birak('hata');
  expect(yedek.acik()).toBe(false);
  expect(zamanlayici.durdur).toHaveBeenCalledTimes(1);
  yedek.baslat('nabiz');
  expect(yokla).toHaveBeenCalledTimes(2);
  yedek.kapat();
  yedek.kapat();
  expect([yedek.acik(), yedek.nedenler()]).toEqual([false, []]);
});

test('a heartbeat acts on its own reason alone, and one without a time on nothing', () => {
  const { yedek } = kur();
  const simdi = 1_000_000_000;
  expect(nabizIsle(yedek, { kontrolMs: simdi - 600_000 }, simdi)).toBe('taze');
  expect(yedek.acik()).toBe(false);
  expect(nabizIsle(yedek, { kontrolMs: simdi - 600_001 }, simdi)).toBe('bayat');
  expect(nabizIsle(yedek, { kontrolMs: null }, simdi)).toBe('bilinmiyor');
  expect(yedek.nedenler()).toEqual(['nabiz']);
  yedek.baslat('hata');
  expect(nabizIsle(yedek, { kontrolMs: simdi + 5000 }, simdi)).toBe('taze');
  expect(yedek.nedenler()).toEqual(['hata']);
  expect(nabizIsle(yedek, { hata: true }, simdi)).toBe('hata');
  expect(yedek.nedenler()).toEqual(['hata', 'nabiz']);
});

test.each<[unknown, number | null]>([
  [5, 5],
  [Number.NaN, null],
  ['5', null],
  [null, null],
  [{ toMillis: () => 7 }, 7],
  [
    {
      seconds: 5,
      toMillis() {
        throw new Error();
      },
    },
    null,
  ],
  [{ seconds: 1_700_000_000, nanoseconds: 999_999_999 }, 1_700_000_000_999],
  [{ seconds: 5 }, 5000],
  [{ seconds: '5' }, null],
])('the heartbeat %p is read as %p', (kontrol, ms) => {
  expect(nabizMs(kontrol)).toBe(ms);
});
