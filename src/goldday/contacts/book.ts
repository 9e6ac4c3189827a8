// The phone's contacts as people of a gold day: found, recognised, and given short names that tell them apart.
import { TEL_SINIRI } from '@/core/goldday/group';
import { UYE_ADI_SINIRI } from '@/core/goldday/shared-copy';
import { trBuyuk, trKucuk, trSade, trSiraAnahtari } from '@/core/text/turkish';
import type { PhoneContact } from '@/platform/contacts';

export interface RehberKisisi {
  id: string;
  tamAd: string;
  ad: string;
  soyad?: string;
  tel?: string;
}

export interface SecilenKisi {
  ad: string;
  tel?: string;
}

const cut = (name: string) => name.slice(0, UYE_ADI_SINIRI);
const digits = (text = '') => text.replace(/\D/g, '');

function kisiOf({ id, fullName, givenName, familyName, phones }: PhoneContact): RehberKisisi {
  const [first, last] = [givenName?.trim(), familyName?.trim()];
  const tamAd = fullName?.trim() || [first, last].filter(Boolean).join(' ');
  const tel = phones
    ?.find(({ number }) => number)
    ?.number?.trim()
    .slice(0, TEL_SINIRI);
  return {
    id: id || tamAd,
    tamAd,
    ad: first || tamAd,
    ...(first && last && { soyad: last }),
    ...(tel && { tel }),
  };
}

/** Those with a name, in the order of the alphabet. There may be thousands: each gets its sort key once. */
export const rehberKisileri = (contacts: readonly PhoneContact[]): RehberKisisi[] =>
  contacts
    .map(kisiOf)
    .filter(({ tamAd }) => tamAd)
    .map((kisi) => ({ kisi, key: trSiraAnahtari(kisi.tamAd) }))
    .sort((a, b) => (a.key < b.key ? -1 : a.key > b.key ? 1 : 0))
    .map(({ kisi }) => kisi);

/** "Ayşe Y." */
export const soyadli = ({ ad, soyad, tamAd }: RehberKisisi): string =>
  cut(soyad ? `${ad} ${trBuyuk([...soyad][0] ?? '')}.` : tamAd);

/** By name, or by the digits of the number. Phone books hold many an "Ismail" and "AYSE". */
export function kisiAra(kisiler: readonly RehberKisisi[], search: string): readonly RehberKisisi[] {
  const text = trSade(search.trim());
  const number = digits(text);
  if (!text) return kisiler;
  return kisiler.filter(
    ({ tamAd, tel }) => trSade(tamAd).includes(text) || (number && digits(tel).includes(number)),
  );
}

/** Tells whether a name is among these more than once. */
function repeatedIn(names: string[]): (name: string) => boolean {
  const counts = new Map<string, number>();
  for (const name of names.map(trKucuk)) counts.set(name, (counts.get(name) ?? 0) + 1);
  return (name) => (counts.get(trKucuk(name)) ?? 0) > 1;
}

function among(names: readonly string[]): (name: string) => boolean {
  const known = new Set(names.map(trKucuk));
  return (name) => known.has(trKucuk(name));
}

/** Who seems to be a member already. A first name alone says so only when nobody else on the phone has it. */
export function listedekiler(
  kisiler: readonly RehberKisisi[],
  mevcutAdlar: readonly string[],
): Set<RehberKisisi> {
  const listed = among(mevcutAdlar);
  const common = repeatedIn(kisiler.map(({ ad }) => ad));
  return new Set(
    kisiler.filter((k) => listed(cut(k.tamAd)) || listed(soyadli(k)) || (listed(cut(k.ad)) && !common(k.ad))),
  );
}

/** Each under the shortest name that neither another of them nor a member has. */
export function kisaAdlar(picked: readonly RehberKisisi[], mevcutAdlar: readonly string[]): SecilenKisi[] {
  const listed = among(mevcutAdlar);
  const sameFirst = repeatedIn(picked.map(({ ad }) => cut(ad)));
  const sameInitial = repeatedIn(picked.map(soyadli));
  const nameOf = (kisi: RehberKisisi) => {
    const [first, short] = [cut(kisi.ad), soyadli(kisi)];
    if (!sameFirst(first) && !listed(first)) return first;
    return sameInitial(short) || listed(short) ? cut(kisi.tamAd) : short;
  };
  return picked.map((kisi) => ({ ad: nameOf(kisi), ...(kisi.tel && { tel: kisi.tel }) }));
}
