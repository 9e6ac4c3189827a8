/** @jest-environment node */
import { testChamber } from '../test-chamber';

// What no real client sends, spoken by hand.

const { chamber } = testChamber();

const ROOT = 'projects/p/databases/d/documents';
const many = <T>(length: number, make: (i: number) => T) => Array.from({ length }, (_, i) => make(i));
/**
 * Target ids start at 1 and differ, so each message asks for a listener of its own on the same
 * document.
 */
const target = (i: number) => ({
  addTarget: { targetId: i + 1, documents: { documents: [`${ROOT}/app/bildiri`] } },
});
/**
 * The mask names fields while `fields` stays empty, which asks the server to remove them.
 */
const update = (id: string, fieldPaths: string[]) => ({
  update: { name: `${ROOT}/cihazlar/${id}`, fields: {} },
  updateMask: { fieldPaths },
});

async function openChannel(kind: 'Listen' | 'Write') {
  const address = `${chamber.url}/google.firestore.v1.Firestore/${kind}/channel`;
  const id = (await fetch(address, { method: 'POST' })).headers.get('x-http-session-id');
  const post = async (messages: object[]) => {
    // Without `ofs` the server counts these messages on from the last one it received, and without
    // `AID` nothing is confirmed.
    const body = new URLSearchParams(messages.map((each, i) => [`req${i}___data__`, JSON.stringify(each)]));
    return (await fetch(`${address}?SID=${id}`, { method: 'POST', body })).status;
  };
  return {
    post,
    // An empty post brings no message: it gets 200 while the channel exists and 400 once it was
    // dropped.
    isKnown: async () => (await post([])) === 200,
    /** What the server has to say; with `stays`, all it says until it ends the response. */
    hear: (stays = false) => fetch(`${address}?SID=${id}&RID=rpc&CI=${stays ? 0 : 1}`),
  };
}

test('a flood of messages ends its channel; a flood of targets is refused beyond the first few', async () => {
  const flooded = await openChannel('Listen');
  // Message numbers start at 0, so the presence of `req100` is enough to refuse the post before
  // any message is handled.
  expect(await flooded.post(many(1000, target))).toBe(413);
  expect(await flooded.isKnown()).toBe(false);

  const channel = await openChannel('Listen');
  await channel.post(many(60, target));
  const heard = await (await channel.hear()).text();
  // 32 targets fit on a channel, and the other 28 of the 60 get an error.
  expect(heard.match(/"ADD"/g)).toHaveLength(32);
  expect(heard.match(/"message":"RESOURCE_EXHAUSTED"/g)).toHaveLength(28);
});

test('a listener is asked to confirm what it heard, and is dropped when it never does', async () => {
  const channel = await openChannel('Listen');
  await channel.post([target(0)]);
  const change = (times: number) => many(times, (n) => chamber.world.documents.set('app/bildiri', { n }));
  const response = await channel.hear(true);
  // The listen sent 4 messages and 150 changes add 300. Above 200 unconfirmed ones the server ends
  // the response, which lets `text()` finish.
  change(150);
  await response.text();
  expect(await channel.isKnown()).toBe(true);
  // 304 messages are kept already and 500 changes stand for 1000 more, so the limit of 1000 is
  // passed on the way.
  change(500);
  expect(await channel.isKnown()).toBe(false);
});

test('writes can’t pile up behind a held one, nor channels without end', async () => {
  chamber.world.documents.holdWrites('cihazlar');
  const writer = await openChannel('Write');
  // The first 60 fit behind the held write; the second 60 make 120, above the limit of 100.
  for (const _ of [1, 2]) await writer.post(many(60, () => ({ writes: [update('c', [])] })));
  expect(await writer.isKnown()).toBe(false);

  const first = await openChannel('Listen');
  // Together with the first that is one channel above the limit of 200, so the oldest idle one
  // goes.
  for (let i = 0; i < 200; i++) await openChannel('Listen');
  expect(await first.isKnown()).toBe(false);
});

test.each([
  ['a mask that makes a field', [update('c', ['yetki.hepsi'])], 'PERMISSION_DENIED'],
  ['a mask that removes a field of the chamber', [update('c', ['`not`'])], 'PERMISSION_DENIED'],
  ['too many writes at once', many(21, () => update('c', ['surum'])), 'INVALID_ARGUMENT'],
])('%s is refused', async (_, writes, status) => {
  // The chamber's own `set` skips the clients' field rights, so it can store `not`.
  chamber.world.documents.set('cihazlar/c', { surum: '2.0', not: 'odanın' });
  const channel = await openChannel('Write');
  await channel.post([{ writes }]);
  expect(await (await channel.hear()).text()).toContain(status);
  expect(chamber.world.documents.get('cihazlar/c')).toEqual({ surum: '2.0', not: 'odanın' });
});
