// The showcase between the screen and the server. What is shown is the list that the server has confirmed, with the
// changes that are still on their way laid over it: one that fails drops out, and takes no other with it.
import { certain, type Outcome } from '@/core/api/certain';
import { ucYokMu } from '@/core/api/client';
import { deleteProduct, getMyProducts, updateProduct, urunSiraKaydet } from '@/core/api/jeweler';
import type { VitrinCevabi } from '@/core/api/records';
import { serialQueue } from '@/core/base/async';
import { esit } from '@/core/base/equal';
import { createStore } from '@/core/base/store';
import type { VitrinUrunu } from '@/core/members/showcase';
import { type Adim, type Change, changeOne, moveBeside } from './changes';
import { saves } from './form/save';

type Id = VitrinUrunu['id'];

export interface VitrinDurumu {
  /** Null until the first reply. */
  cevap: VitrinCevabi | null;
  /** The last read failed. */
  okunamadi: boolean;
}

interface Surroundings {
  token: string;
  /** Sends a photo that lies on the phone, and gives its address. */
  upload(token: string, uri: string): Promise<string>;
  /** Customers may now see something else. */
  written(): unknown;
}

/** Its writes reject with what the user should be told. */
function createKeeper({ token, upload, written }: Surroundings) {
  const state = createStore<VitrinDurumu>({ cevap: null, okunamadi: false });
  // Writes alone stand in it: a read that hangs must not hold back what the screen already shows.
  const inTurn = serialQueue();
  let confirmed: VitrinCevabi | null = null;
  let pending: Change[] = [];
  let writes = 0;
  let reads = 0;
  let newest = 0;

  function show(unreadable = state.get().okunamadi) {
    const cevap = confirmed && {
      ...confirmed,
      products: pending.reduce((products, change) => change(products), confirmed.products),
    };
    state.set({ cevap, okunamadi: unreadable });
  }

  const known = () => confirmed?.products ?? [];

  async function read(): Promise<VitrinUrunu[]> {
    let mine = 0;
    try {
      let list: VitrinCevabi;
      let before: number;
      // A list that was asked for before a write was confirmed may not have it yet.
      do {
        reads += 1;
        mine = reads;
        before = writes;
        list = await getMyProducts(token);
      } while (before !== writes);
      if (mine > newest) {
        newest = mine;
        confirmed = list;
        show(false);
      }
      return list.products;
    } catch (error) {
      if (mine === reads) show(true);
      throw error;
    }
  }

  /** A failure shows in the state. */
  const yukle = () => read().catch(() => null);

  function confirm(change: Change) {
    writes += 1;
    confirmed &&= { ...confirmed, products: change(confirmed.products) };
    show();
    written();
  }

  /** How every write ends: in the list, or with its error. */
  function settle(outcome: Outcome<unknown, VitrinUrunu[]>, change: Change) {
    if (outcome.kind === 'done') return confirm(change);
    if (outcome.kind === 'unknown') written();
    // What the server won't have is perhaps no longer there.
    else if (outcome.now === null) yukle();
    throw outcome.error;
  }

  async function write(change: Change, send: (next: VitrinUrunu[]) => Promise<unknown>): Promise<void> {
    const holds = (now: VitrinUrunu[]) => esit(change(now), now);
    settle(await certain({ send: () => send(change(known())), read, holds }), change);
  }

  /** On the screen before it is sent. */
  function atOnce(...[change, send]: Parameters<typeof write>): Promise<void> {
    pending.push(change);
    show();
    return inTurn(() => write(change, send)).finally(() => {
      pending = pending.filter((other) => other !== change);
      show();
    });
  }

  function yayinDegistir({ id, active: before }: VitrinUrunu): Promise<void> {
    const active = before === false;
    const holds = (product: VitrinUrunu) => (product.active !== false) === active;
    return atOnce(changeOne(id, { active }, holds), () => updateProduct(token, id, { active }));
  }

  async function siraDegistir(index: number, step: Adim): Promise<void> {
    const products = state.get().cevap?.products ?? [];
    const product = products[index];
    const neighbour = products[step === 'ust' ? 0 : index + step];
    if (!product || !neighbour || product === neighbour) return;
    const change = moveBeside(product.id, neighbour.id, step);
    // The whole order goes out: on top of what a colleague has moved meanwhile.
    await atOnce(change, async () =>
      urunSiraKaydet(
        token,
        change(await read()).map(({ id }) => id),
      ),
    );
  }

  async function sil(id: Id): Promise<void> {
    const gone = (error: unknown) => {
      if (!ucYokMu(error)) throw error;
    };
    await inTurn(() =>
      write(
        (products) => products.filter((product) => product.id !== id),
        () => deleteProduct(token, id).catch(gone),
      ),
    );
    yukle();
  }

  const kayitBaslat = saves({ token, upload, known, read, write, settle });

  return { state, yukle, yayinDegistir, siraDegistir, sil, kayitBaslat };
}

let current: { token: string; keeper: ReturnType<typeof createKeeper> } | null = null;

/** One for each token, and it outlives the tab: a slow save may end when that has been left and opened again. */
export function keeperOf(surroundings: Surroundings) {
  if (current?.token !== surroundings.token)
    current = { token: surroundings.token, keeper: createKeeper(surroundings) };
  return current.keeper;
}
