import type { IncomingMessage } from 'node:http';
import { hesapTablosu } from '@/core/gold/pricing';
import { GUNLUK, MILYEMLI } from '@/core/gold/products';
import type { FiyatTablosu } from '@/core/gold/types';
import { altinAyarApi } from '@/panel/gold-settings/provider/api';
import { ekranBaglami } from '@/panel/gold-settings/provider/screen-context';
import { createSession } from '@/panel/gold-settings/provider/session/session';
import { duzenHasi } from '@/panel/gold-settings/state/derived';
import type { DuzenlemeEylemi } from '@/panel/gold-settings/state/types';
import { gorunum } from '@/panel/gold-settings/view/main/view';
import { showAlert } from '@/platform/alert';
import { storage } from '@/platform/storage';
import { makeCall } from '../../../../../chamber/http/call';
import { toRefusal, toReply } from '../../../../../chamber/http/reply';
import { Router } from '../../../../../chamber/http/router';
import { tokenOf } from '../../../../../chamber/test-tokens';
import { createWorld, type World } from '../../../../../chamber/world';

// An admin and a jeweler work at random on the same list, while the market, its hours, the source and the line do what
// they like. Whatever a press sends out must be what its review showed, or somebody is told.

jest.mock('@/platform/alert');
jest.mock('@/platform/storage');

/** More of them search further: `RUNS=500 npx jest --testTimeout=600000 two-editors`. */
const RUNS = Number(process.env.RUNS ?? 8);
const PRESSES = 12;
const MINUTE = 60_000;

/** The same numbers for the same seed. */
function createDice(seed: number) {
  let state = seed;
  const roll = () => {
    state = (Math.imul(state, 1_664_525) + 1_013_904_223) >>> 0;
    return state / 2 ** 32;
  };
  return {
    chance: (share: number) => roll() < share,
    between: (low: number, high: number) => low + roll() * (high - low),
    pick: <T>(...choices: readonly T[]) => choices[Math.floor(roll() * choices.length)] as T,
  };
}
type Dice = ReturnType<typeof createDice>;

interface Published {
  token: string;
  table: FiyatTablosu;
  mod: string;
  /** What the notice must say of it while the chamber stands as it did then. */
  reach: RegExp;
}

/** Whom a save reaches now, in the notice's words. */
function reachIn({ source, prices }: World): RegExp {
  if (source.mod === 'oda') return /müşteriye gitmedi/;
  return prices.board.publication.durum === 'acik' ? /^Yayına alındı/ : /piyasa açılınca/;
}

/** The chamber at the other end of a line that loses requests and answers. */
function connect(world: World, { chance, between }: Dice): Published[] {
  const published: Published[] = [];
  const router = new Router(world.routes());

  async function serve(address: string, { method = 'GET', headers, body }: RequestInit) {
    const url = new URL(address);
    const { authorization = '' } = Object.fromEntries(
      Object.entries(headers ?? {}).map(([name, value]) => [name.toLowerCase(), String(value)]),
    );
    const request = { method, headers: { authorization }, socket: {} } as IncomingMessage;
    const match = router.find(method, url.pathname);
    if (!match) throw new Error(`Nothing answers ${url.pathname}`);
    const call = makeCall(world, request, url, match.params);
    call.json = async () => JSON.parse(String(body));
    const { book } = world.goldRules;
    const before = book.surum;
    const reply = await Promise.resolve(match.handler(call)).then(toReply, toRefusal);
    const { hasInForce, mod } = world.source;
    if (book.surum !== before && book.kural && hasInForce) {
      const table = hesapTablosu(book.kural, hasInForce);
      published.push({ token: call.token ?? '', table, mod, reach: reachIn(world) });
    }
    return reply;
  }

  const travel = () => new Promise((arrived) => setTimeout(arrived, between(20, 900)));
  const lose = (share: number) => {
    if (chance(share)) throw new TypeError('The line broke');
  };
  globalThis.fetch = async (address, init = {}) => {
    await travel();
    lose(0.04);
    const { status, body } = await serve(String(address), init);
    await travel();
    lose(0.04);
    return {
      status,
      ok: status < 300,
      headers: new Map(),
      text: async () => String(body),
    } as unknown as Response;
  };
  return published;
}

function somethingHappens({ source, prices, goldRules }: World, { between, pick }: Dice) {
  const satis = Math.round((source.has.ham?.satis ?? 0) * between(0.995, 1.005));
  pick(
    () => source.jump(between(-0.0015, 0.0015)),
    () => source.jump(between(-0.0015, 0.0015)),
    () => source.putOnAir(pick('oda', 'kendi', 'manuel'), { satis, alis: satis - 20 }),
    () => prices.yayinDurdur(),
    () => prices.yayinAc(),
    () => prices.yayinAc(),
    () => goldRules.equalise(),
  )();
}

function openTool(world: World, rol: 'super' | 'kuyumcu', published: Published[]) {
  const token = tokenOf(world, rol === 'super' ? 'yonetici' : 'fiyatmasasi');
  const { store, operations, look, start } = createSession(
    { rol, kullanici: rol, locked: false },
    altinAyarApi(rol, token),
  );
  start();
  void look();
  setInterval(operations.tazele, MINUTE);

  function screen() {
    const { durum, st } = store.get();
    if (!durum || !st) throw new Error('The tool is not open');
    return { st, v: gorunum(st, ekranBaglami(durum, st, rol, Date.now())) };
  }

  function edit({ between, pick }: Dice) {
    const yon = pick(1, -1) as 1 | -1;
    const id = pick(...GUNLUK);
    const adim = screen().st.taslak.u[id].adim;
    const alis = hesapTablosu(screen().st.taslak, duzenHasi(screen().st))[id].alis ?? 0;
    const typed = String(Math.round((alis * between(0.99, 1.01)) / adim) * adim);
    const keys = [...typed].map((k): DuzenlemeEylemi => ({ tur: 'tus', k }));
    const actions = pick<DuzenlemeEylemi[]>(
      [{ tur: 'adimAt', id: pick(...MILYEMLI), yon }],
      [{ tur: 'sabitDegis', k: pick('a24', 's24', 's22', 's14'), yon }],
      [{ tur: 'kaynakSec', a: pick(1, 5, 10) }],
      [{ tur: 'sayfaAc', id }, ...keys, { tur: 'tamam' }, { tur: 'uyariOnay' }, { tur: 'sayfaKapat' }],
    );
    actions.forEach(operations.d);
  }

  /** Gives what the editor was neither shown nor told. */
  async function publish(): Promise<string[]> {
    const { st, v } = screen();
    if (!st.gozden || v.gg.yayinKapali) return [];
    const shown = hesapTablosu(st.taslak, duzenHasi(st));
    const earlier = { published: published.length, alerts: jest.mocked(showAlert).mock.calls.length };
    await operations.yayinla();
    const told = jest.mocked(showAlert).mock.calls.length > earlier.alerts;
    const { bildirim, serit, kayitHata } = screen().st;
    if (!told && !bildirim && !serit && !kayitHata && !screen().v.gg.sorulacak) return ['nothing was said'];
    const save = published.slice(earlier.published).find((each) => each.token === token);
    // The next status may correct the notice, and the line may lose that status.
    await new Promise((later) => setTimeout(later, 4 * MINUTE));
    if (told || !save) return [];
    // Another source closes the notice, and a stop since then says nothing of what went out before it.
    if (world.source.mod !== save.mod || String(reachIn(world)) !== String(save.reach)) return [];
    const notice = screen().st.bildirim?.metin ?? '';
    if (!save.reach.test(notice)) return [`"${notice}" for ${save.reach}`];
    const isSame = JSON.stringify(shown) === JSON.stringify(save.table);
    return isSame || !/^Yayına/.test(notice) || /değişen has/.test(notice) ? [] : ['other prices than shown'];
  }

  return { edit, publish, d: operations.d };
}

test('customers get what the review showed, or its editor is told', async () => {
  const broken: string[] = [];
  let presses = 0;
  for (let seed = 1; seed <= RUNS; seed++) {
    jest.useFakeTimers({ now: Date.parse('2026-12-10T12:00:00+03:00') });
    jest.mocked(storage.get).mockResolvedValue(null);
    const dice = createDice(seed);
    const world = createWorld('http://chamber', {
      now: () => Date.now(),
      passwords: { kuyumcu: 'a', yonetici: 'b' },
    });
    world.source.putOnAir('kendi');
    setInterval(() => world.followClock(), 10_000);
    const published = connect(world, dice);
    const tools = [openTool(world, 'super', published), openTool(world, 'kuyumcu', published)];
    await jest.advanceTimersByTimeAsync(10 * MINUTE);

    for (let press = 0; press < PRESSES; press++) {
      for (const tool of tools) {
        tool.edit(dice);
        tool.d({ tur: 'gozdenAc' });
      }
      await jest.advanceTimersByTimeAsync(dice.between(2000, 10_000));
      if (dice.chance(0.5)) somethingHappens(world, dice);
      await jest.advanceTimersByTimeAsync(dice.between(0, 3000));
      const pressed = tools.filter(() => dice.chance(0.7)).map((tool) => tool.publish());
      presses += pressed.length;
      setTimeout(() => dice.chance(0.3) && somethingHappens(world, dice), dice.between(0, 2000));
      await jest.advanceTimersByTimeAsync(6 * MINUTE);
      for (const fault of (await Promise.all(pressed)).flat())
        broken.push(`run ${seed}, press ${press}: ${fault}`);
      for (const tool of tools) tool.d({ tur: 'gozdenKapat' });
    }
    jest.clearAllTimers();
  }
  expect(broken).toEqual([]);
  expect(presses).toBeGreaterThan(RUNS * PRESSES);
});
