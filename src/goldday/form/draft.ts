// What the form holds, and the group that it makes.
import { esit } from '@/core/base/equal';
import { ayEkle, tarihOku, tarihYaz } from '@/core/goldday/dates';
import {
  type AltinGunuGrubu,
  type AltinGunuUyesi,
  type HatirlatmaZamani,
  hatirlatmaZamani,
  kuraCek,
  yeniKimlik,
} from '@/core/goldday/group';
import { GRUP_ADI_SINIRI, type Siklik, type Sira } from '@/core/goldday/shared-copy';
import { paraBirimiMi } from '@/core/goldday/units';
import { sayiYaz, withoutThousandsDots } from '@/core/text/numbers';

export interface Taslak {
  /** Made once: a second tap on "save" must not make a second group. */
  id: string;
  ad: string;
  birim: string;
  /** As typed. */
  miktar: string;
  ilkGun: Date;
  siklik: Siklik;
  uyeler: AltinGunuUyesi[];
  hatirlat: boolean;
  hatirlatma: HatirlatmaZamani;
  ortak: boolean;
  yontem: Sira['tur'];
  kilitAcik: boolean;
}

/** The next 15th of a month, today included. */
export function ilkVarsayilan(now = Date.now()): Date {
  const today = new Date(now);
  return ayEkle(new Date(today.getFullYear(), today.getMonth(), 15), today.getDate() <= 15 ? 0 : 1);
}

/** What leaving the form would lose. */
const typed = ({ ilkGun, kilitAcik: _, ...taslak }: Taslak) => ({ ...taslak, ilkGun: tarihYaz(ilkGun) });
export const degistiMi = (first: Taslak, now: Taslak): boolean => !esit(typed(first), typed(now));

export const ilkTaslak = (mevcut?: AltinGunuGrubu): Taslak => ({
  id: mevcut?.id ?? yeniKimlik(),
  ad: mevcut?.ad ?? '',
  birim: mevcut?.birim ?? 'CEYREK',
  miktar: sayiYaz(mevcut?.miktar ?? 1, { enCok: 30, binlik: false }),
  ilkGun: mevcut ? tarihOku(mevcut.baslangic) : ilkVarsayilan(),
  siklik: mevcut?.siklik ?? 'ay',
  uyeler: mevcut?.uyeler ?? [],
  hatirlat: mevcut?.hatirlat ?? true,
  hatirlatma: hatirlatmaZamani(mevcut ?? {}),
  ortak: Boolean(mevcut?.ortak || mevcut?.ortakIstendi),
  yontem: mevcut ? (mevcut.sira?.tur ?? 'elle') : 'kura',
  kilitAcik: false,
});

/**
 * In money dots mark thousands; in gold one is a decimal point. A pasted price may have its sign, and blanks among its
 * digits. NaN for a text that is no number as a whole.
 */
export function miktarOku(typed: string, birim: string): number {
  const bare = typed.replace(/[\s₺$€]|TL\s*$/gi, '');
  const text = (paraBirimiMi(birim) ? withoutThousandsDots(bare) : bare).replace(',', '.');
  const value = /^[+-]?\d*\.?\d*$/.test(text) ? Number(text) : Number.NaN;
  return Number.isFinite(value) ? value : Number.NaN;
}

/** The first thing that keeps it from being saved. */
export function eksikNe({ ad, miktar, birim, uyeler }: Taslak): string | null {
  if (!ad.trim()) return 'Güne bir ad ver (örn. "Kuzenler").';
  if (!(miktarOku(miktar, birim) > 0)) return 'Kişi başı miktarı yaz.';
  if (uyeler.length < 2) return 'En az iki kişi ekle.';
  if (uyeler.some((uye) => !uye.ad.trim())) return 'Adı boş kişi var. Adını yaz ya da kişiyi listeden çıkar.';
  return null;
}

/** Swaps a member with the one above (−1) or below (1). */
export function yerDegistir(uyeler: AltinGunuUyesi[], id: string, step: number): AltinGunuUyesi[] {
  const place = uyeler.findIndex((uye) => uye.id === id);
  const [moved, other] = [uyeler[place], uyeler[place + step]];
  if (!moved || !other) return uyeler;
  return uyeler.map((uye) => (uye === moved ? other : uye === other ? moved : uye));
}

export interface Kura {
  /** Names the set of members that it was drawn for. */
  imza: string;
  zaman: Date;
  sira: string[];
}

/** One set of members has one draw: nobody can draw again until the order suits him. */
export function kuraBul(last: Kura | null, uyeler: AltinGunuUyesi[]): Kura {
  const ids = uyeler.map(({ id }) => id);
  const imza = [...ids].sort().join(',');
  return last?.imza === imza ? last : { imza, zaman: new Date(), sira: kuraCek(ids) };
}

/** The order record of a save without a new draw. Only moving those who were drawn counts as a change. */
export function siraKaydi(uyeler: AltinGunuUyesi[], mevcut?: AltinGunuGrubu): Sira {
  if (mevcut?.sira?.tur !== 'kura') return mevcut?.sira ?? { tur: 'elle' };
  const [before, after] = [mevcut.uyeler.map(({ id }) => id), uyeler.map(({ id }) => id)];
  const stayed = before.filter((id) => after.includes(id));
  const moved = after.filter((id) => before.includes(id)).some((id, i) => id !== stayed[i]);
  return moved ? { ...mevcut.sira, degisti: true } : mevcut.sira;
}

/** What the form doesn't edit comes from `mevcut` as it is now. */
export const grupKaydi = (taslak: Taslak, sira: Sira, mevcut?: AltinGunuGrubu): AltinGunuGrubu => ({
  ...(mevcut?.ortak && { ortak: mevcut.ortak }),
  id: mevcut?.id ?? taslak.id,
  surum: 1,
  ad: taslak.ad.trim().slice(0, GRUP_ADI_SINIRI),
  birim: taslak.birim,
  miktar: miktarOku(taslak.miktar, taslak.birim),
  baslangic: tarihYaz(taslak.ilkGun),
  siklik: taslak.siklik,
  uyeler: taslak.uyeler.map((uye) => ({ ...uye, ad: uye.ad.trim() })),
  sira,
  getirenler: mevcut?.getirenler ?? {},
  hatirlat: taslak.hatirlat,
  hatirlatma: taslak.hatirlatma,
  ...(mevcut?.bildirimler && { bildirimler: mevcut.bildirimler }),
  olusturma: mevcut?.olusturma ?? new Date().toISOString(),
});

/** What each section of the form gets. */
export interface SectionProps {
  taslak: Taslak;
  change: (change: Partial<Taslak> | ((taslak: Taslak) => Partial<Taslak>)) => void;
}
