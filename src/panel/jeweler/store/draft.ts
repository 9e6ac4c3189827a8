// The working copy of a shop's entry: how it is read, and what a save sends of it.
import type { PanelHesapBilgisi } from '@/core/api/records';
import { readRecord, readText } from '@/core/base/readers';
import { type GeciciKapaliKaydi, geciciCoz } from '@/core/hours/closure';
import { gruplariCoz, saatDuzelt } from '@/core/hours/editing';
import { bosHafta, type CalismaHaftasi, haftalikCoz, hepsiKapali } from '@/core/hours/week';
import { paketBilgisiCoz } from '@/core/members/packages';
import { type Konum, konumCoz } from '@/core/members/profile';
import { KONUM_ADRESI } from '@/core/settings';
import { instagramUser } from '@/core/text/addresses';
import { GUN_UZUN } from '@/core/text/days';
import { telBicimle, telFormDogrula } from '@/core/text/phone';

export interface MagazaTaslagi {
  webInstagram: boolean;
  phone: string;
  whatsapp: string;
  /** As the server holds them: an old number that is left alone passes, valid or not. */
  kayitli: { phone: string; whatsapp: string };
  address: string;
  website: string;
  instagram: string;
  hafta: CalismaHaftasi;
  /** The hours are edited day by day, not in three groups. */
  gunGun: boolean;
  kapanis: GeciciKapaliKaydi | null;
  konum: Konum | null;
  logo: string;
}

const telefonlar = ({ phone, whatsapp }: MagazaTaslagi['kayitli']) => ({
  phone: telBicimle(phone),
  whatsapp: telBicimle(whatsapp),
  kayitli: { phone, whatsapp },
});

export function taslakOku(me: PanelHesapBilgisi): MagazaTaslagi {
  const profil = readRecord(me.jeweler);
  const hafta = haftalikCoz(profil.hours, profil.workHours, profil.closedDays);
  return {
    webInstagram: paketBilgisiCoz(me)?.ozellik.webInstagram === true,
    ...telefonlar({ phone: readText(profil.phone), whatsapp: readText(profil.whatsapp) }),
    address: readText(profil.address),
    website: readText(profil.website),
    instagram: instagramUser(readText(profil.instagram)),
    hafta: hafta ?? bosHafta(),
    gunGun: gruplariCoz(hafta).karisik,
    kapanis: geciciCoz(profil.geciciKapali),
    konum: konumCoz(profil),
    logo: readText(profil.logo),
  };
}

type KayitHazirligi =
  | { ok: false; baslik: string; ileti: string }
  | {
      ok: true;
      body: MagazaTaslagi['kayitli'] & Record<string, unknown>;
      /** With its times put in order. */
      hafta: CalismaHaftasi;
      /** The days that run past midnight, a line each. */
      geceler: string[];
    };

export function kayitHazirla(taslak: MagazaTaslagi): KayitHazirligi {
  const phone = telFormDogrula(taslak.phone, taslak.kayitli.phone, { alan: 'Telefon' });
  if (!phone.ok) return { ok: false, baslik: 'Telefon hatalı', ileti: phone.ileti };
  const whatsapp = telFormDogrula(taslak.whatsapp, taslak.kayitli.whatsapp, {
    alan: 'WhatsApp numarası',
    cep: true,
  });
  if (!whatsapp.ok) return { ok: false, baslik: 'WhatsApp numarası hatalı', ileti: whatsapp.ileti };

  const hafta = bosHafta();
  const geceler: string[] = [];
  for (const gun of [0, 1, 2, 3, 4, 5, 6] as const) {
    const ac = saatDuzelt(taslak.hafta[gun]?.ac ?? '');
    const kp = saatDuzelt(taslak.hafta[gun]?.kp ?? '');
    if (!ac || !kp) continue;
    if (ac === kp) return { ok: false, baslik: 'Saat hatalı', ileti: 'Açılış ve kapanış saati aynı olamaz.' };
    if (kp < ac) geceler.push(`${GUN_UZUN[gun]} ${ac}–${kp}`);
    hafta[gun] = { ac, kp };
  }

  const body = {
    phone: phone.deger,
    address: taslak.address,
    whatsapp: whatsapp.deger,
    ...(taslak.webInstagram && {
      website: taslak.website.trim(),
      instagram: instagramUser(taslak.instagram),
    }),
    hours: hepsiKapali(hafta) ? null : hafta,
  };
  return { ok: true, body, hafta, geceler };
}

export const konumSayfasi = (returnAddress: string, konum: Konum | null): string =>
  `${KONUM_ADRESI}?ret=${encodeURIComponent(returnAddress)}${konum ? `&lat=${konum.lat}&lng=${konum.lng}` : ''}`;

/** The position in the address that the map page came back to. */
export function konumOku(address: string): Konum | null {
  const query = new URLSearchParams(/\?([^#]*)/.exec(address)?.[1] ?? '');
  const number = (key: string) => Number(query.get(key)?.trim() || Number.NaN);
  const konum = { lat: number('lat'), lng: number('lng') };
  return Number.isFinite(konum.lat) && Number.isFinite(konum.lng) ? konum : null;
}
