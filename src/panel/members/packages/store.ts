// The one copy of the package settings. Loads and writes reach the server one after another.
import { getPaketAyarlari, setPaketAyarlari } from '@/core/api/admin/accounts';
import { certain } from '@/core/api/certain';
import { serialQueue } from '@/core/base/async';
import { contains } from '@/core/base/equal';
import { type Held, heldAnswer } from '../held-answer';
import { cevapCoz, type PaketAyarCevabi } from './answer';

export type PaketAyarDeposu = Held<PaketAyarCevabi>;

const enqueue = serialQueue();
const read = async (token: string) => cevapCoz(await getPaketAyarlari(token));
const settings = heldAnswer({ read, own: true, turn: enqueue });

export const paketAyarlariYukle = settings.load;
export const usePaketAyarlari = settings.useAnswer;

/** Writes. After a lost answer it finds out whether the settings hold what was sent. */
export const paketAyarYaz = (token: string, body: object) =>
  enqueue(async () => {
    const outcome = await certain({
      send: async () => cevapCoz(await setPaketAyarlari(token, body)),
      read: () => read(token),
      holds: ({ ayar }) => contains(ayar, body),
    });
    const cevap = outcome.now ?? (outcome.kind === 'done' ? outcome.reply : null);
    if (cevap) settings.take(token, cevap);
    return outcome;
  });

/** What would follow from a change; nothing is stored, here or there. */
export const paketAyarDene = async (token: string, body: object): Promise<PaketAyarCevabi> =>
  cevapCoz(await setPaketAyarlari(token, body, true));
