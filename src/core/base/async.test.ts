import { serialQueue, singleFlight, sleep, TIMED_OUT, withTimeLimit } from './async';

test('a queue runs one job at a time, goes on after a failure and hands nothing over', async () => {
  const enqueue = serialQueue();
  const events: unknown[] = [];
  const slow = enqueue(async () => {
    await sleep(5);
    events.push('yavaş');
    return 'sonuç';
  });
  const broken = enqueue((handed: unknown = 'yok') => {
    events.push(handed);
    throw new Error('bozuk');
  });
  await expect(broken).rejects.toThrow('bozuk');
  await expect(enqueue(() => 3)).resolves.toBe(3);
  expect([await slow, ...events]).toEqual(['sonuç', 'yavaş', 'yok']);
});

test('callers share a run under way, and a failed one is tried again', async () => {
  let runs = 0;
  const once = singleFlight(async () => {
    runs += 1;
    await sleep(1);
    if (runs === 1) throw new Error('ağ');
    return runs;
  });
  const both = await Promise.allSettled([once(), once()]);
  expect(both.map(({ status }) => status)).toEqual(['rejected', 'rejected']);
  expect(await once()).toBe(2);
});

test('an answer counts only within its time', async () => {
  expect(await withTimeLimit(sleep(50), 1)).toBe(TIMED_OUT);
  expect(await withTimeLimit(Promise.resolve(7), 50)).toBe(7);
});
