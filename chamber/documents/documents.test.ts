/** @jest-environment node */
import '../testing';
import { deleteApp, type FirebaseApp, initializeApp } from '@firebase/app';
import type * as Firestore from 'firebase/firestore';
import { type Chamber, startChamber } from '../server';

// The build of the document client that browsers run; the one for Node speaks another protocol.
const client: typeof Firestore = require('../../node_modules/@firebase/firestore/dist/index.cjs.js');
/**
 * The calls are taken from the browser build loaded above, while the types come from the public
 * package name.
 */
const { doc, getDoc, setDoc, updateDoc, deleteDoc, deleteField, onSnapshot } = client;

// The client leaves a timer of 45 seconds behind when it ends; nobody should wait for that.
const later = globalThis.setTimeout;
// An unref'd timer can't keep the process alive. The call goes through the saved `later`; calling
// `setTimeout` here would run this same function again without end.
globalThis.setTimeout = ((...args: Parameters<typeof later>) => later(...args).unref()) as typeof later;

let chamber: Chamber;
let app: FirebaseApp;
let db: Firestore.Firestore;

// Each test gets its own chamber and app. The client learns the port from the chamber's URL, and
// `connectFirestoreEmulator` has to run before the first use of `db`.
beforeEach(async () => {
  chamber = await startChamber({ stranger: false });
  app = initializeApp({ projectId: 'tolvaz-yerel', apiKey: 'yerel' }, chamber.url);
  db = client.getFirestore(app);
  client.setLogLevel('silent');
  client.connectFirestoreEmulator(db, '127.0.0.1', Number(new URL(chamber.url).port));
});

// The client ends before the chamber does, or it would keep trying to reconnect to a closed port.
// `chamber` is read at this moment, so a test that restarts it must assign the new one.
afterEach(async () => {
  await client.terminate(db);
  await deleteApp(app);
  await chamber.close();
});

/** Follows a document; `next` gives what comes after the calls before it. */
function follow(path: string) {
  const seen: unknown[] = [];
  let wake = () => {};
  // Data and error codes share one queue, in the order of arrival, so `next` can hand back either.
  const add = (value: unknown) => {
    seen.push(value);
    wake();
  };
  const stop = onSnapshot(
    doc(db, path),
    (snapshot) => add(snapshot.data()),
    (error) => add(error.code),
  );
  return {
    stop,
    async next() {
      // A value that came before the call is returned at once. `wake` holds a single resolver, so
      // two calls to `next` must not wait at the same time.
      while (seen.length === 0)
        await new Promise<void>((resolve) => {
          wake = resolve;
        });
      return seen.shift() as Record<string, never>;
    },
  };
}

const ceyrek = (data: Firestore.DocumentData) =>
  data.prices.find(({ id }: { id: string }) => id === 'CEYREK').sell;

test('a listener gets the document, each change, a missing document, and the error that ends it', async () => {
  const prices = follow('app/prices');
  expect(await prices.next()).toEqual(await (await fetch(`${chamber.url}/api/prices`)).json());
  chamber.world.prices.fiyatYayinla({ CEYREK: { sell: 12_345 } });
  expect(ceyrek(await prices.next())).toBe(12_345);
  // The fault reaches open listeners at once. An error ends a listener for good, so this one needs
  // no `stop`.
  chamber.world.documents.failListeners('app/prices');
  expect(await prices.next()).toBe('permission-denied');

  const notice = follow('app/bildiri');
  expect(await notice.next()).toMatchObject({ acik: true, tur: 'bilgi' });
  chamber.world.documents.remove('app/bildiri');
  expect(await notice.next()).toBeUndefined();
  notice.stop();
});

test('a listener finds its way back after the chamber restarted', async () => {
  const prices = follow('app/prices');
  await prices.next();
  // The port is read before the restart because the client knows just this address. The new
  // chamber starts without channels, so the old session id gets 400 and the client opens a new
  // one.
  const port = Number(new URL(chamber.url).port);
  await chamber.close();
  chamber = await startChamber({ port, stranger: false });
  chamber.world.prices.fiyatYayinla({ CEYREK: { sell: 22_222 } });
  expect(ceyrek(await prices.next())).toBe(22_222);
  prices.stop();
});

test('a listener misses nothing in a long day of changes', async () => {
  const notice = follow('app/bildiri');
  await notice.next();
  // A change sends two messages, the content and a read time, so 600 changes make 1200. That is
  // above the limit of 1000 unconfirmed ones; the listener lasts because it is made to confirm on
  // the way.
  for (let n = 0; n < 600; n++) {
    chamber.world.documents.set('app/bildiri', { n });
    expect(await notice.next()).toEqual({ n });
  }
  notice.stop();
});

test('apps write their own records whole, by field and away, and nothing of the chamber', async () => {
  const { documents } = chamber.world;
  const own = doc(db, 'pushTokens/t_1');
  await setDoc(own, { token: 't:1', alarmlar: [{ kod: 'CEYREK', esik: 10_500.5 }], kuyumcu: true });
  // `deleteField` puts `kuyumcu` in the mask without a value, which the merge takes as a removal.
  await updateDoc(own, { kuyumcu: deleteField(), gunluk: false });
  expect(documents.get('pushTokens/t_1')).toEqual({
    token: 't:1',
    alarmlar: [{ kod: 'CEYREK', esik: 10_500.5 }],
    gunluk: false,
  });
  await deleteDoc(own);
  expect(documents.get('pushTokens/t_1')).toBeUndefined();
  // `updateDoc` asks that the document exists, and the deletion above took it away.
  await expect(updateDoc(own, { gunluk: true })).rejects.toMatchObject({ code: 'not-found' });

  const refused = { code: 'permission-denied' };
  await expect(setDoc(doc(db, 'app/prices'), { prices: [] })).rejects.toMatchObject(refused);
  await expect(setDoc(own, { yetki: 'hepsi' })).rejects.toMatchObject(refused);
  await expect(getDoc(own)).rejects.toMatchObject(refused);
  await expect(client.getDocs(client.collection(db, 'app'))).rejects.toMatchObject(refused);
});

test('a write can be refused for one field, or held until it may go on', async () => {
  const { documents } = chamber.world;
  const own = doc(db, 'pushTokens/t_1');
  documents.refuseWrites('pushTokens', { fields: ['dovizOzet'] });
  await expect(setDoc(own, { token: 't', dovizOzet: true })).rejects.toMatchObject({
    code: 'permission-denied',
  });
  await setDoc(own, { token: 't' });

  documents.holdWrites('cihazlar');
  let done = false;
  const held = setDoc(doc(db, 'cihazlar/c_1'), { platform: 'android' }).then(() => {
    done = true;
  });
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(done).toBe(false);
  // `restore` tells the watchers an empty path, which makes the exchange take up the waiting write
  // again.
  documents.restore();
  await held;
  expect(documents.get('cihazlar/c_1')).toEqual({ platform: 'android' });
});
