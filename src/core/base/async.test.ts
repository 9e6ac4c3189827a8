import { bekle, serialQueue, singleFlight, withTimeLimit, ZAMAN_ASIMI } from './async';

test('a queue runs one job at a time, goes on after a failure and hands nothing over', async () => {
  const sirayla = serialQueue();
  const olanlar: unknown[] = [];
  const yavas = sirayla(async () => {
    await bekle(5);
    olanlar.push('yavaş');
    return 'sonuç';
  });
  const bozuk = sirayla((onceki: unknown = 'yok') => {
    olanlar.push(onceki);
    throw new Error('bozuk');
  });
  await expect(bozuk).rejects.toThrow('bozuk');
  await expect(sirayla(() => 3)).resolves.toBe(3);
  expect([await yavas, ...olanlar]).toEqual(['sonuç', 'yavaş', 'yok']);
});

test('callers share a run under way, and a failed one is tried again', async () => {
  let kez = 0;
  const tek = singleFlight(async () => {
    kez += 1;
    await bekle(1);
    if (kez === 1) throw new Error('ağ');
    return kez;
  });
  const ikisi = await Promise.allSettled([tek(), tek()]);
  expect(ikisi.map(({ status }) => status)).toEqual(['rejected', 'rejected']);
  expect(await tek()).toBe(2);
});

test('an answer counts only within its time', async () => {
  expect(await withTimeLimit(bekle(50), 1)).toBe(ZAMAN_ASIMI);
  expect(await withTimeLimit(Promise.resolve(7), 50)).toBe(7);
});
