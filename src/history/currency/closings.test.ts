import { fakeServer } from '@/core/api/fake-server';
import { gecmisGetir } from './closings';

let mockStamp = 0;
jest.mock('@/shell/live/rates-store', () => ({ dovizFarkDamgasi: () => mockStamp }));

beforeEach(() => {
  jest.useFakeTimers({ now: Date.parse('2026-03-10T12:00:00+03:00') });
  mockStamp = 0;
});
afterEach(() => jest.useRealTimers());

test('malformed days are dropped and the rest sorted', async () => {
  const gun = (date: string, fields = {}) => ({ date, alis: 1, satis: 2, ...fields });
  const data = [
    gun('2025-03-04', { fazla: 1 }),
    null,
    gun('2025-3-03'),
    gun('2025-03-03', { satis: 0 }),
    gun('2025-03-02', { alis: '1' }),
    gun('2025-03-01'),
  ];
  fakeServer({ body: { bugun: 5, baslangic: 'dün', data } });
  expect(await gecmisGetir('A', 7)).toEqual({
    bugun: '',
    baslangic: null,
    gunler: [gun('2025-03-01'), gun('2025-03-04')],
  });
});

test('an answer is kept for five minutes, under the stamp that it was read with', async () => {
  const asked = fakeServer({ body: { data: [] } });
  const first = await gecmisGetir('B&', 7);
  jest.advanceTimersByTime(299_999);
  expect(await gecmisGetir('B&', 7)).toBe(first);
  jest.advanceTimersByTime(1);
  const second = await gecmisGetir('B&', 7);
  expect(second).not.toBe(first);

  mockStamp = 5;
  const overtaken = gecmisGetir('B&', 7);
  mockStamp = 6;
  await overtaken;
  mockStamp = 0;
  expect(await gecmisGetir('B&', 7)).toBe(second);
  const path = '/api/doviz/history?kod=B%26&days=7';
  expect(asked.map((request) => request.path)).toEqual([path, path, `${path}&t=5`]);
});

test('an answer from before midnight, which lacks the closing of that day, is not kept over it', async () => {
  jest.setSystemTime(Date.parse('2026-03-10T23:59:00+03:00'));
  const asked = fakeServer({ body: { data: [] } });
  await gecmisGetir('D', 7);
  await gecmisGetir('D', 7);
  expect(asked).toHaveLength(1);
  jest.advanceTimersByTime(60_000);
  await gecmisGetir('D', 7);
  expect(asked).toHaveLength(2);
});

test('neither "no records" nor a failure is kept', async () => {
  fakeServer({ status: 404 }, { status: 500 }, { body: { data: {} } }, { body: '<html>' });
  expect(await gecmisGetir('C', 7)).toEqual({ bugun: '', baslangic: null, gunler: [] });
  for (const status of [500, 200, 200])
    await expect(gecmisGetir('C', 7)).rejects.toThrow(`Döviz geçmişi alınamadı (${status})`);
});
