import { certain, type Outcome } from '@/core/api/certain';
import { addProduct, updateProduct } from '@/core/api/jeweler';
import { serialQueue } from '@/core/base/async';
import { esit } from '@/core/base/equal';
import type { VitrinUrunu } from '@/core/members/showcase';
import { sendPhoto } from '../../send-photo';
import { type Change, changeOne } from '../changes';
import { changedFields, type UrunFormu, type UrunGovdesi, urunFormu, urunGovdesi } from './values';

/** What a save needs of the showcase's keeper. */
interface Showcase {
  token: string;
  upload(token: string, uri: string): Promise<string>;
  /** The list as last confirmed. */
  known(): VitrinUrunu[];
  read(): Promise<VitrinUrunu[]>;
  write(change: Change, send: () => Promise<unknown>): Promise<void>;
  settle(outcome: Outcome<unknown, VitrinUrunu[]>, change: Change): void;
}

/** Nothing is sent for a form that has been left. */
export type SaveProduct = (form: UrunFormu, stillOpen: () => boolean) => Promise<void>;

const unchanged: Change = (products) => products;

export function saves({ token, upload, known, read, write, settle }: Showcase) {
  // Each starts from what the one before has left.
  const inTurn = serialQueue();
  const readAgain = () => read().catch(() => null);

  async function change(id: VitrinUrunu['id'], body: UrunGovdesi) {
    const holds = (product: VitrinUrunu) => esit(urunGovdesi(urunFormu(product)), body);
    await write(changeOne(id, body, holds), () => updateProduct(token, id, body));
    void readAgain();
  }

  /** The save of one form. It remembers its adds that got no answer, so that a second try doubles nothing. */
  return function kayitBaslat(start: UrunFormu): SaveProduct {
    const unanswered: ((product: VitrinUrunu) => boolean)[] = [];
    const touched = new Set<keyof UrunFormu>();

    async function add(body: UrunGovdesi) {
      const before = new Set(known().map(({ id }) => id));
      const isIt = ({ id, name, images = [] }: VitrinUrunu) =>
        !before.has(id) && name === body.name && esit(images, body.images);
      const outcome = await certain({
        send: () => addProduct(token, body),
        read,
        holds: (now) => now.some(isIt),
      });
      if (outcome.kind === 'unknown' || outcome.now) unanswered.push(isIt);
      settle(outcome, unchanged);
      // The list alone knows its number.
      if (!outcome.now) await readAgain();
    }

    /** What the user left alone goes out as it stands now: an employee may have set a new price meanwhile. */
    function withOthersChanges(form: UrunFormu, stored: VitrinUrunu | undefined): UrunFormu {
      // Also what an earlier try has sent, and the user has changed back since.
      for (const key of changedFields(start, form)) touched.add(key);
      const own = Object.fromEntries([...touched].map((key) => [key, form[key]]));
      return stored ? { ...urunFormu(stored), ...own } : form;
    }

    return async (form, stillOpen) => {
      const images: string[] = [];
      for (const uri of form.images)
        images.push(uri.startsWith('http') ? uri : await sendPhoto(() => upload(token, uri), read));
      const typed = { ...form, images };
      await inTurn(async () => {
        const list = form.id !== null || unanswered.length > 0 ? await read() : [];
        // After a slow photo a newer price may stand there, and who has left the form was told that it would be gone.
        if (!stillOpen()) return;
        if (form.id !== null) {
          const stored = list.find(({ id }) => id === form.id);
          return change(form.id, urunGovdesi(withOthersChanges(typed, stored)));
        }
        const arrived = list.find((product) => unanswered.some((isIt) => isIt(product)));
        const body = urunGovdesi(typed);
        return arrived ? change(arrived.id, body) : add(body);
      });
    };
  };
}
