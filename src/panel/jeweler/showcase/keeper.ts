// The showcase between the screen and the server. What is shown is the list that the server has confirmed, with the
// changes that are still on their way laid over it: one that fails drops out, and takes no other with it.
import { yanitBelirsizMi } from '@/core/api/client';
import { addProduct, deleteProduct, getMyProducts, updateProduct, urunSiraKaydet } from '@/core/api/jeweler';
import type { VitrinCevabi } from '@/core/api/records';
import { serialQueue } from '@/core/base/async';
import { esit } from '@/core/base/equal';
import { createStore } from '@/core/base/store';
import type { VitrinUrunu } from '@/core/members/showcase';
import { type UrunFormu, type UrunGovdesi, urunGovdesi } from './form/values';

type Id = VitrinUrunu['id'];
type Change = (products: VitrinUrunu[]) => VitrinUrunu[];
export type Adim = -1 | 1 | 'ust';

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

/** Beside a neighbour rather than at a place: the list may be another one by the time it is sent. */
const moveBeside =
  (id: Id, neighbour: Id, step: Adim): Change =>
  (products) => {
    const moved = products.filter((product) => product.id === id);
    const others = products.filter((product) => product.id !== id);
    const place = step === 'ust' ? 0 : others.findIndex((product) => product.id === neighbour);
    if (place < 0) return products;
    others.splice(step === 1 ? place + 1 : place, 0, ...moved);
    return others;
  };

/** Counts the saves that have ended. A slow one outlives its screen, and the showcase open by then must hear of it. */
const saves = createStore(0);

/** Its writes reject with what the user should be told. */
export function createKeeper({ token, upload, written }: Surroundings) {
  const state = createStore<VitrinDurumu>({ cevap: null, okunamadi: false });
  // Reads stand in it too: none can bring a list from before a change that has been confirmed.
  const inTurn = serialQueue();
  let confirmed: VitrinCevabi | null = null;
  let pending: Change[] = [];
  let changesBegun = 0;

  function show(okunamadi = state.get().okunamadi) {
    const cevap = confirmed && {
      ...confirmed,
      products: pending.reduce((products, change) => change(products), confirmed.products),
    };
    state.set({ cevap, okunamadi });
  }

  const read = () =>
    inTurn(async () => {
      try {
        confirmed = await getMyProducts(token);
      } catch (error) {
        show(true);
        throw error;
      }
      show(false);
      return confirmed.products;
    });

  /** A failure shows in the state. */
  const yukle = () => read().catch(() => null);

  /** Reads now and after every save, until the function it gives is called. */
  function izle() {
    yukle();
    return saves.subscribe(yukle);
  }

  function confirm(change: Change) {
    confirmed &&= { ...confirmed, products: change(confirmed.products) };
    written();
  }

  /** A write that got no answer may have worked. */
  function lookAgain() {
    yukle();
    written();
  }

  function atOnce(change: Change, send: (products: VitrinUrunu[]) => Promise<unknown>): Promise<void> {
    const wasAlone = pending.length === 0;
    const mine = ++changesBegun;
    pending.push(change);
    show();
    return inTurn(async () => {
      try {
        await send(change(confirmed?.products ?? []));
        confirm(change);
      } catch (error) {
        if (yanitBelirsizMi(error)) lookAgain();
        else if (!wasAlone || changesBegun !== mine) yukle();
        throw error;
      } finally {
        pending = pending.filter((other) => other !== change);
        show();
      }
    });
  }

  function yayinDegistir({ id, active: before }: VitrinUrunu): Promise<void> {
    const active = before === false;
    return atOnce(
      (products) => products.map((product) => (product.id === id ? { ...product, active } : product)),
      () => updateProduct(token, id, { active }),
    );
  }

  async function siraDegistir(index: number, step: Adim): Promise<void> {
    const products = state.get().cevap?.products ?? [];
    const product = products[index];
    const neighbour = products[step === 'ust' ? 0 : index + step];
    if (!product || !neighbour || product === neighbour) return;
    await atOnce(moveBeside(product.id, neighbour.id, step), (order) =>
      urunSiraKaydet(
        token,
        order.map(({ id }) => id),
      ),
    );
  }

  function sil(id: Id): Promise<void> {
    changesBegun += 1;
    return inTurn(async () => {
      await answered(deleteProduct(token, id));
      confirm((products) => products.filter((product) => product.id !== id));
      show();
      yukle();
    });
  }

  const answered = (write: Promise<unknown>) =>
    write.catch((error) => {
      if (yanitBelirsizMi(error)) lookAgain();
      throw error;
    });

  /** The save of one form. It remembers its adds that got no answer, so that a second try doubles nothing. */
  function kayitBaslat(): (form: UrunFormu) => Promise<void> {
    const unanswered: ((product: VitrinUrunu) => boolean)[] = [];
    const arrived = async () => (await read()).find((product) => unanswered.some((isIt) => isIt(product)));

    async function add(body: UrunGovdesi) {
      const known = new Set(confirmed?.products.map(({ id }) => id));
      try {
        await addProduct(token, body);
      } catch (error) {
        if (!yanitBelirsizMi(error)) throw error;
        unanswered.push(
          ({ id, name, images = [] }) => !known.has(id) && name === body.name && esit(images, body.images),
        );
        if (!(await arrived().catch(() => null))) throw error;
      }
    }

    return async (form) => {
      changesBegun += 1;
      const images: string[] = [];
      for (const uri of form.images) images.push(uri.startsWith('http') ? uri : await upload(token, uri));
      const body = urunGovdesi({ ...form, images });
      const id = form.id ?? (unanswered.length > 0 ? (await arrived())?.id : undefined);
      await (id === undefined ? add(body) : answered(updateProduct(token, id, body)));
      saves.set((count) => count + 1);
      written();
    };
  }

  return { state, yukle, izle, yayinDegistir, siraDegistir, sil, kayitBaslat };
}
