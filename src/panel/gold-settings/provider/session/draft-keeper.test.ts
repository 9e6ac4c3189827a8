import { ornekKural } from '@/core/gold/example';
import { storage } from '@/platform/storage';
import { saklananCoz } from '../../state/drafts/record';
import { withSpreads } from '../../state/test-state';
import { disk, durum, freshPhone, KEY, openSession, wait } from './test-session';

jest.mock('@/platform/alert');
jest.mock('@/platform/storage');
beforeEach(freshPhone);

const note = (metin: string) => ({ tur: 'notDegisti', metin }) as const;
const storedNote = (key = KEY) => saklananCoz(disk.get(key))?.taslak.not14;
const pause = (ms: number) => new Promise((done) => setTimeout(done, ms));

async function leaveDraft() {
  const tool = await openSession();
  tool.d(note('eski'));
  tool.close();
  await wait();
}

function slowWrite() {
  jest.mocked(storage.set).mockImplementationOnce(async (key, text) => {
    await pause(2000);
    disk.set(key, text);
  });
}

test('the draft is stored 300 ms after its last change, and removed when it is given up', async () => {
  const tool = await openSession();
  tool.d(note('a'));
  await wait(200);
  tool.d(note('ab'));
  await wait(200);
  tool.d({ tur: 'sabitAcKapa' });
  expect(disk.size).toBe(0);
  await wait(100);
  expect(storedNote()).toBe('ab');
  tool.d({ tur: 'vazgecOnay' });
  await wait(300);
  expect(disk.size).toBe(0);
});

test('a panel opened again at once finds the last change, however slow the store is', async () => {
  slowWrite();
  await leaveDraft();
  const tool = await openSession();
  await wait(2000);
  expect(tool.st().taslak.not14).toBe('eski');
});

test('a second status during a slow read waits for the draft, and the newer list is used', async () => {
  await leaveDraft();
  jest
    .mocked(storage.get)
    .mockClear()
    .mockImplementationOnce((key) => pause(1000).then(() => disk.get(key) ?? null));
  const tool = await openSession();
  await tool.poll(durum({ kural: withSpreads({ ata: 350 }), _surum: 's2' }));
  expect(tool.st()).toBeNull();
  await wait(2000);
  expect(tool.st()).toMatchObject({ surum: 's2', taslak: { ...withSpreads({ ata: 350 }), not14: 'eski' } });
  expect([storedNote(), jest.mocked(storage.get).mock.calls.length]).toEqual(['eski', 1]);
});

test.each([
  ['fails', () => Promise.reject(new Error('disk'))],
  ['hangs', () => pause(8000).then(() => null)],
])("after a read that %s the entry stays until the user's own change", async (_, read) => {
  await leaveDraft();
  jest.mocked(storage.get).mockImplementationOnce(read);
  const tool = await openSession();
  await wait(5000);
  expect(tool.st().taslak).toEqual(ornekKural());
  await tool.poll(durum({ kural: withSpreads({ ata: 350 }), _surum: 's2' }));
  await wait(5000);
  expect(storedNote()).toBe('eski');
  tool.d(note('yeni'));
  await wait(300);
  expect(storedNote()).toBe('yeni');
});

test('a draft left open overnight is old, whatever list has come since; the next one is not', async () => {
  const tool = await openSession();
  tool.d(note('dün'));
  const changed = Date.now();
  await wait(13 * 3_600_000);
  const newer = durum({ kural: withSpreads({ ata: 350 }), _surum: 's2' });
  await tool.poll(newer);
  await wait(300);
  expect([tool.st().eskiTaslak, saklananCoz(disk.get(KEY))?.zaman]).toEqual([changed, changed]);
  tool.d({ tur: 'vazgecOnay' });
  tool.d(note('bugün'));
  await tool.poll(newer);
  expect(tool.st().eskiTaslak).toBeNull();
});

test('an invalid record is removed, and a failed write costs nothing', async () => {
  disk.set(KEY, '{"v":2}');
  const tool = await openSession();
  expect(disk.size).toBe(0);
  jest.mocked(storage.set).mockRejectedValueOnce(new Error('full'));
  tool.d(note('a'));
  await wait(300);
  tool.d(note('ab'));
  await wait(300);
  expect(storedNote()).toBe('ab');
});

test('neither a slow write nor the closing of the panel brings a saved draft back', async () => {
  const tool = await openSession();
  slowWrite();
  tool.d(note('a'));
  void tool.yayinla();
  tool.close();
  await tool.answer('kaydet', { kural: tool.st().taslak, _surum: 's2' });
  await wait(3000);
  expect([jest.mocked(storage.set).mock.calls.length, disk.size]).toEqual([1, 0]);
});

test('a proxy neither reads, changes, stores nor sends anything', async () => {
  await leaveDraft();
  const tool = await openSession(durum(), { locked: true });
  tool.d(note('vekil'));
  await Promise.all([tool.yayinla(), tool.geriAl('k1'), tool.esikSec(1), tool.gecisGeriAl()]);
  await wait(300);
  tool.close();
  expect([tool.st().taslak, storedNote()]).toEqual([ornekKural(), 'eski']);
  expect(['kaydet', 'geriAl', 'hasEsik', 'gecis'].flatMap(tool.sent)).toEqual([]);
});
