// Where a member's page lies on the chamber's site. The server never says: the address is made from name and id.
import { SITE_URL } from '@/core/settings';
import { encodeText } from '@/core/text/addresses';
import { gorunmezsiz } from '@/core/text/phone';
import { trSade } from '@/core/text/turkish';

const LONGEST = 60;

/** "Altın & Pırlanta" gives "altin-ve-pirlanta"; a name without letters or digits gives "". */
export function slugYap(name: unknown): string {
  const slug = trSade(gorunmezsiz(name))
    .normalize('NFKD')
    .replace(/[\u0300-\u036F]/g, '')
    .replace(/&/g, ' ve ')
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');
  if (slug.length <= LONGEST) return slug;
  const lastDash = slug.lastIndexOf('-', LONGEST);
  return slug.slice(0, lastDash < 0 ? LONGEST : lastDash);
}

/** The slugs that a shop's page may have: its name's, or that with its id when another shop has the same name. */
export function magazaAdaylari(shop: { id: string | number; name: string }): string[] {
  const id = String(shop.id)
    .toLowerCase()
    .replace(/[^a-z0-9]/g, '');
  const base = slugYap(shop.name) || (id && `kuyumcu-${id}`);
  if (!base) return [];
  return id ? [base, `${base}-${id}`] : [base];
}

export const magazaSayfasiUrl = (slug: string): string => `${SITE_URL}/kuyumcular/${slug}/`;

/** The link that opens a shop in the app. */
export const magazaBaglantisi = (id: string | number): string =>
  `tavumobil://magaza/${encodeText(String(id))}`;
