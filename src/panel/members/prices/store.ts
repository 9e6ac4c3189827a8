// The one copy of the list prices. They are the same for every admin, so a new token does not empty it.
import { getListeFiyat, setListeFiyat } from '@/core/api/admin/accounts';
import { certain } from '@/core/api/certain';
import type { ListeFiyat } from '@/core/api/records';
import { contains } from '@/core/base/equal';
import { type Held, heldAnswer } from '../held-answer';

type ListeFiyatDeposu = Held<ListeFiyat>;

const prices = heldAnswer({ read: getListeFiyat });

export const listeFiyatYukle = prices.load;
export const useListeFiyat: (token: string | null) => ListeFiyatDeposu = prices.useAnswer;

/** Writes. After a lost answer it finds out whether the prices are what was sent. */
export async function listeFiyatYaz(token: string, body: object) {
  const outcome = await certain({
    send: () => setListeFiyat(token, body),
    read: () => getListeFiyat(token),
    holds: ({ listeFiyat }) => contains(listeFiyat, body),
  });
  const answer = outcome.now ?? (outcome.kind === 'done' ? outcome.reply : null);
  if (answer) prices.take(token, { listeFiyat: answer.listeFiyat, tavan: answer.tavan });
  return outcome;
}
