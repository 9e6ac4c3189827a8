import { OZELLIK } from '@/core/members/packages';
import { magazaAdaylari, magazaBaglantisi } from '@/core/members/store-page';
import type { Call } from '../http/call';
import { Members } from '../members/members';
import { escapeHtml, page } from '../site/page';

/** The members that have a page, by its slug. Of two namesakes the older member has the plain one. */
function pagesOf(members: Members) {
  const pages = new Map<string, ReturnType<Members['publicJewelers']>[number]>();
  for (const shop of members.publicJewelers()) {
    if (!OZELLIK[shop.membership].siteUyeSayfasi) continue;
    const slug = magazaAdaylari(shop).find((candidate) => !pages.has(candidate));
    if (slug) pages.set(slug, shop);
  }
  return pages;
}

/** A member's page on the chamber's site. */
export function storePage({ use, params: { slug = '' } }: Call) {
  const shop = pagesOf(use(Members)).get(slug);
  if (!shop) return page('Sayfa bulunamadı', '<p>Bu adreste bir kuyumcu yok.</p>', { status: 404 });
  const lines = [shop.address, shop.phone, shop.products.map(({ name }) => name).join(' · ')].filter(Boolean);
  return page(
    shop.name,
    `${lines.map((line) => `<p>${escapeHtml(line)}</p>`).join('')}
<p><a href="${magazaBaglantisi(shop.id)}">Uygulamada aç</a> · <a href="/magaza/${shop.id}">Tarayıcıda aç</a></p>`,
  );
}
