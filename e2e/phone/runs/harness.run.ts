// The played phone itself: what would otherwise let every other run pass unseen.
import { expect, test } from '../test';

test('a call that is not played, and an uncaught error, are errors of the run', async ({ phone }) => {
  await phone.start();
  const { expo, setTimeout } = phone.app.realm.context;
  expect(() => expo.modules.ExpoBarometer.read()).toThrow('ExpoBarometer.read is not played');
  setTimeout(() => JSON.parse('{'));
  await phone.clock.skip(1);
  expect(phone.errors.splice(0)).toEqual([
    expect.stringContaining('not played'),
    expect.stringContaining('Uncaught'),
  ]);
});

test('a write that is under way when the app ends never happens', async ({ phone }) => {
  const release = phone.calls.hang('RNCAsyncStorage.multiSet', { with: 'tavu_acilis_sayisi' });
  await phone.start();
  await phone.until(() => phone.calls.to('RNCAsyncStorage.multiSet').flat(3).includes('tavu_acilis_sayisi'));
  phone.kill();
  release();
  await phone.start();
  await phone.settle(3000);
  expect(phone.storage.tavu_acilis_sayisi).toBe('1');
});
