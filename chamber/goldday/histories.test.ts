// Three phones share one group through this chamber, over a network that loses requests and answers, and with apps that
// are killed. However it went: in the end all have the same group, with every mark that somebody made and nobody took back.
import { readRecord, readText } from '@/core/base/readers';
import { type AltinGunuGrubu, type Isaret, sunucuGrubu } from '@/core/goldday/group';
import { getirenlerOku, tersIsaret } from '@/core/goldday/marks';
import { sample } from '@/core/goldday/sample';
import { pendingMarks } from '@/core/goldday/unsent';
import { Ground } from '../base/ground';
import type { Call } from '../http/call';
import { GoldDays } from './copies';
import { routes } from './routes';

// More, for who changes how the phones share: `HISTORIES=2000 FIRST=500 npx jest chamber/goldday`.
const HISTORIES = Number(process.env.HISTORIES ?? 60);
const FIRST = Number(process.env.FIRST ?? 1);
const STEPS = 60;

let random = () => 0;

/** A history that fails can be played again. */
const seeded = (seed: number) => () => {
  seed = (seed + 0x6d2b79f5) | 0;
  let mixed = Math.imul(seed ^ (seed >>> 15), 1 | seed);
  mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
  return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
};
const pick = <T>(list: readonly T[]): T => list[Math.floor(random() * list.length)]!;
const chance = (share: number) => random() < share;

async function settle() {
  for (let i = 0; i < 6; i++) await new Promise((resolve) => setImmediate(resolve));
}

interface Flight {
  /** Null until the chamber has heard of it. */
  reply: Response | null;
  ask(): Promise<Response>;
  end(reply: Response | null): void;
}

type Phone = ReturnType<typeof newPhone>;

function newPhone(no: number) {
  const phone = {
    disk: new Map<string, string>(),
    flights: [] as Flight[],
    online: true,
    dead: false,
    /** What its user last asked for, by pair; null where he was told that it failed. */
    wants: new Map<string, boolean | null>(),
    groups: null as unknown as typeof import('@/shell/goldday/groups'),
    sharing: null as unknown as typeof import('@/shell/goldday/sharing'),
    copies: null as unknown as typeof import('@/shell/goldday/copies'),
    now(): AltinGunuGrubu {
      return JSON.parse(phone.disk.get('tavu_altin_gunleri') ?? '[]')[0];
    },
  };
  const disk = () => {
    if (phone.dead) throw new Error('dead');
    return phone.disk;
  };
  const storage = {
    get: async (key: string) => disk().get(key) ?? null,
    set: async (key: string, value: string) => void disk().set(key, value),
    remove: async (key: string) => void disk().delete(key),
    getMany: async (keys: string[]) => Object.fromEntries(keys.map((key) => [key, disk().get(key) ?? null])),
    async setMany(values: Record<string, string>) {
      for (const [key, value] of Object.entries(values)) disk().set(key, value);
    },
  };
  jest.isolateModules(() => {
    jest.doMock('@/core/settings', () => ({
      ...jest.requireActual('@/core/settings'),
      API_BASE: `http://${no}`,
    }));
    jest.doMock('@/platform/storage', () => ({ storage }));
    jest.doMock('@/platform/secure-storage', () => ({ secureStorage: storage }));
    jest.doMock('@/platform/notifications/notifications', () => ({ notifications: { supported: false } }));
    phone.groups = require('@/shell/goldday/groups');
    phone.sharing = require('@/shell/goldday/sharing');
    phone.copies = require('@/shell/goldday/copies');
  });
  return phone;
}

const phones = [0, 1, 2].map(newPhone);
const [owner] = phones as [Phone, Phone, Phone];

// ---- The chamber and the way to it

let clock = 0;
let days: GoldDays;
/** What the last writes have left, the newest last. Reads may come from a copy of the database that is a little behind. */
let written: unknown[] = [];
let behind = false;
/** Not every server answers an edit with the marks. */
let saysMarks = true;
/** First days of new cycles that the owner has begun and the chamber not yet heard of. */
const newCycles = new Set<string>();

async function serve(phone: Phone, method: string, path: string, init: RequestInit): Promise<Response> {
  const [, , , kod, mark] = path.split('/');
  const route = `${method} /api/gun${kod ? '/:kod' : ''}${mark ? '/isaret' : ''}`;
  const anahtar = readRecord(init.headers)['X-Gun-Anahtar'];
  const body = init.body ? JSON.parse(String(init.body)) : {};
  const call = {
    use: () => days,
    params: { kod },
    headers: anahtar ? { 'x-gun-anahtar': anahtar } : {},
    json: async () => body,
    guard: (check: () => unknown) => check(),
  } as unknown as Call;
  clock += 1000;
  try {
    const reply = readRecord(await (routes as Record<string, (call: Call) => unknown>)[route]!(call));
    if (method === 'GET') {
      if (behind && chance(0.5)) return Response.json(pick(written.slice(-4)));
    } else {
      const { grup, guncelleme } = days.find(kod ?? readText(reply.kod))!;
      written.push(structuredClone({ status: true, grup, guncelleme }));
      if (!saysMarks && method === 'PUT') delete reply.getirenler;
    }
    if (body.isaretlerDahil && newCycles.delete(body.grup.baslangic)) {
      // Marks of the last cycle are gone, and one that is still on its way may come into the new one.
      for (const phone of phones.slice(1))
        for (const pair of phone.wants.keys())
          if (waits(phone, pair)) phone.wants.set(pair, null);
          else phone.wants.delete(pair);
    }
    return Response.json({ status: true, ...reply });
  } catch (error) {
    const { status, message } = error as { status: number; message: string };
    if (body.alan) phone.wants.set(keyOf(body), null);
    return Response.json({ status: false, message }, { status });
  }
}

globalThis.fetch = ((address: string, init: RequestInit = {}) => {
  const [, no = '', path = ''] = /^http:\/\/(\d)(.*)/.exec(address) ?? [];
  const phone = phones[Number(no)]!;
  if (!phone.online || phone.dead) return Promise.reject(new TypeError('Network request failed'));
  return new Promise<Response>((resolve, reject) => {
    const flight: Flight = {
      reply: null,
      ask: () => serve(phone, init.method ?? 'GET', path, init),
      end(reply) {
        phone.flights = phone.flights.filter((each) => each !== flight);
        if (reply) resolve(reply);
        else reject(new TypeError('Network request failed'));
      },
    };
    phone.flights.push(flight);
  });
}) as typeof fetch;

/** One request gets on: to the chamber, or back with the answer. */
async function travel(phone: Phone, trouble: boolean) {
  const flight = phone.flights[0];
  if (!flight) return;
  if (trouble && chance(0.15)) return flight.end(null);
  if (trouble && !flight.reply && chance(0.1))
    return flight.end(Response.json({ status: false, message: 'Çok sık' }, { status: 429 }));
  if (flight.reply) return flight.end(flight.reply);
  flight.reply = await flight.ask();
}

async function untilQuiet() {
  await settle();
  while (phones.some(({ flights }) => flights.length > 0)) {
    for (const phone of phones) await travel(phone, false);
    await settle();
  }
}

// ---- What the users do

const keyOf = ({ alan, uye }: Isaret) => `${alan}>${uye}`;
const waits = (phone: Phone, pair: string) => pendingMarks(phone.now()).some((mark) => keyOf(mark) === pair);

async function mark(phone: Phone) {
  const grup = phone.now();
  // The chamber lets participants mark near the day alone.
  const no = Math.floor(random() * (phone === owner ? grup.uyeler.length : 2));
  const uye = pick(grup.uyeler).id;
  const isaret = tersIsaret(grup, no, uye);
  if (!isaret || isaret.alan === uye) return;
  const pair = keyOf(isaret);
  for (const other of phones) if (other !== phone && !waits(other, pair)) other.wants.delete(pair);
  phone.wants.set(pair, isaret.getirdi);
  phone.sharing.ortakIsaret(grup.id, isaret).catch(() => {
    if (!phone.dead) phone.wants.set(pair, null);
  });
  // Nothing has travelled yet: it is on the phone all the same.
  await settle();
  const stored = phone.now();
  const at = stored.uyeler.findIndex(({ id }) => id === isaret.alan);
  if (at >= 0 && phone.wants.get(pair) !== null)
    expect(getirenlerOku(stored, at).includes(uye)).toBe(isaret.getirdi);
}

let edits = 0;

async function edit(yeniTur: boolean) {
  const grup = owner.now();
  edits += 1;
  const uyeler = [...grup.uyeler];
  if (chance(0.3)) uyeler.reverse();
  if (chance(0.2) && uyeler.length > 3) uyeler.splice(Math.floor(random() * uyeler.length), 1);
  if (chance(0.2)) uyeler.push({ id: `n${edits}`, ad: `Yeni ${edits}` });
  const baslangic = yeniTur
    ? `2026-12-${String(Number(grup.baslangic.slice(8)) + 1).padStart(2, '0')}`
    : grup.baslangic;
  if (yeniTur) {
    newCycles.add(baslangic);
    owner.wants.clear();
  }
  const saved = { ...grup, ad: `Ad ${edits}`, uyeler, baslangic };
  let done = false;
  owner.groups.duzenlemeyiKaydet(saved, yeniTur, true).then(() => {
    done = true;
    return owner.sharing.ortakYaz(grup.id).catch(() => {});
  });
  await settle();
  expect([done, owner.now().ad]).toEqual([true, saved.ad]);
}

/** Whatever was under way ends without touching what was stored by then. */
async function kill(phone: Phone) {
  const disk = new Map(phone.disk);
  phone.dead = true;
  while (phone.flights.length > 0) {
    for (const flight of phone.flights) {
      if (!flight.reply && chance(0.5)) await flight.ask();
      flight.end(null);
    }
    await settle();
  }
  await settle();
  phone.disk = disk;
  phone.dead = false;
}

const refresh = (phone: Phone) => {
  phone.copies.ortakTazele().catch(() => {});
};

async function step() {
  const phone = pick(phones);
  const what = random();
  if (what < 0.25) await mark(phone);
  else if (what < 0.32) {
    await edit(chance(0.2));
    refresh(owner);
  } else if (what < 0.45) refresh(phone);
  else if (what < 0.48) await kill(phone);
  else if (what < 0.54) {
    phone.online = !phone.online;
    if (!phone.online) for (const flight of phone.flights) flight.end(null);
  } else await travel(phone, true);
  if (chance(0.7)) await settle();
  // Nobody else edits: what he has saved stays on his phone, whatever the chamber says.
  if (edits) expect(owner.now().ad).toBe(`Ad ${edits}`);
}

// ---- The end

const marksOf = (grup: Pick<AltinGunuGrubu, 'uyeler' | 'getirenler'>) =>
  grup.uyeler
    .flatMap(({ id }, no) => getirenlerOku(grup, no).map((uye) => `${id}>${uye}`))
    .filter((pair) => grup.uyeler.some(({ id }) => pair.endsWith(`>${id}`)))
    .sort();
const seen = (grup: AltinGunuGrubu) => ({ ...sunucuGrubu(grup), getirenler: marksOf(grup) });

async function history(seed: number) {
  random = seeded(seed);
  clock = Date.parse('2026-12-10T09:00:00Z');
  days = new GoldDays(new Ground('http://x', { now: () => clock }));
  edits = 0;
  newCycles.clear();
  written = [];
  saysMarks = seed % 3 > 0;
  for (const phone of phones) {
    phone.disk = new Map();
    phone.wants.clear();
    phone.online = true;
  }
  const first = sample({ baslangic: '2026-12-04', siklik: 'hafta', hatirlat: false });
  await owner.groups.duzenlemeyiKaydet(first, false, true);
  void owner.sharing.ortakYaz(first.id);
  await untilQuiet();
  const kod = readText(owner.now().ortak?.kod);
  // In every other history one of the three is a second phone of the owner's, set up from a backup of the first.
  const joining = seed % 2 ? phones.slice(1) : phones.slice(2);
  for (const phone of joining) void phone.copies.ortakKatil(kod, 'b');
  await untilQuiet();
  if (seed % 2 === 0) phones[1]!.disk = new Map(owner.disk);

  behind = true;
  for (let i = 0; i < STEPS; i++) await step();
  behind = false;

  for (const phone of phones) phone.online = true;
  await untilQuiet();
  for (let i = 0; i < 2; i++)
    for (const phone of phones) {
      refresh(phone);
      await untilQuiet();
    }
  const copy = days.find(kod)!.grup;
  const [mine, ...others] = phones.map((phone) => seen(phone.now()));
  for (const other of others) expect(other).toEqual(mine);
  expect([copy.ad, marksOf(copy)]).toEqual([edits ? `Ad ${edits}` : first.ad, mine!.getirenler]);
  const { kod: _, guncelleme: _a, anahtar: _b, ...unsent } = owner.now().ortak!;
  expect(unsent).toEqual({});
  const members = copy.uyeler.map(({ id }) => id);
  for (const alan of members)
    for (const uye of members) {
      if (alan === uye) continue;
      const pair = `${alan}>${uye}`;
      const wanted = phones.flatMap(({ wants }) => (wants.has(pair) ? [wants.get(pair)] : []));
      if (wanted.includes(null) || new Set(wanted).size > 1) continue;
      expect([pair, marksOf(copy).includes(pair)]).toEqual([pair, wanted[0] ?? false]);
    }
}

test('three phones end with the same group, and with the marks that nobody took back', async () => {
  const failed: string[] = [];
  for (let seed = FIRST; seed < FIRST + HISTORIES; seed++)
    await history(seed).catch((error) => failed.push(`history ${seed}: ${error.message}`));
  if (failed.length) throw new Error(`${failed.length} failed\n${failed.slice(0, 4).join('\n\n')}`);
}, 1_000_000);
