// For tests: a phone's two stores, and runs of the app on them.
import { parseJson, readRecord } from '@/core/base/readers';
import { degismisVeri, type OturumVerisi } from '@/core/session/record';
import { girisEkle } from '@/core/session/sessions';
import { jetonKimligi } from '@/core/session/token';
import { oturumDeposu } from './storage';

export const jeton = (id: number, jewelerId: number, iat = 1, username?: string) =>
  `bas.${Buffer.from(JSON.stringify({ id, jewelerId, iat, username })).toString('base64url')}.imza`;

export type Operation = { index: number; key: string; kind: 'get' | 'set' | 'remove' };
export type Fate = 'works' | 'fails' | 'killed';
export type Step = (veri: OturumVerisi) => OturumVerisi;

export const profil = (name: string, id: number) => ({ id, name });

export const giris =
  (token: string, name: string): Step =>
  (veri) => {
    const jeweler = profil(name, jetonKimligi(token).kuyumcuNo as number);
    const { d } = girisEkle(veri.kuyumcu, token, jeweler, 3, veri.okunamayan?.hesaplar);
    return { ...veri, role: 'kuyumcu', kuyumcu: d };
  };

/** What happens to each operation can be decided; once the app is killed, nothing is written any more. */
export function testPhone(content: Record<string, string> = {}) {
  const values = new Map(Object.entries(content));
  const operations: Operation[] = [];

  /** One run of the app: the load, the save that repeats it, the user's steps. Gives what was loaded, null if killed. */
  async function run(steps: Step | Step[] = [], fateOf: (operation: Operation) => Fate = () => 'works') {
    operations.length = 0;
    let kill = () => {};
    const killed = new Promise<null>((done) => {
      kill = () => done(null);
    });
    const operate = async (kind: Operation['kind'], key: string, entries: Record<string, string> = {}) => {
      const operation = { index: operations.length, key, kind };
      operations.push(operation);
      const fate = fateOf(operation);
      if (fate === 'killed') return new Promise<never>(kill);
      if (fate === 'fails') throw 'storage failed';
      for (const [each, value] of Object.entries(entries)) values.set(each, value);
      if (kind === 'remove') values.delete(key);
      return values.get(key) ?? null;
    };
    const store = {
      get: (key: string) => operate('get', key),
      set: async (key: string, value: string) => void (await operate('set', key, { [key]: value })),
      remove: async (key: string) => void (await operate('remove', key)),
      setMany: async (entries: Record<string, string>) => {
        await operate('set', Object.keys(entries).join(), entries);
      },
    };
    const { oturumYukle, oturumKaydet } = oturumDeposu(store, store);
    const live = async () => {
      const loaded = await oturumYukle();
      let current = loaded;
      await oturumKaydet(current);
      for (const step of [steps].flat()) {
        current = degismisVeri(step(current), current);
        await oturumKaydet(current);
      }
      return loaded;
    };
    return Promise.race([live(), killed]);
  }

  return { values, operations, run, record: () => readRecord(parseJson(values.get('tavu_session'))) };
}
