// What the adding form sends, and what it asks first.
import { yilSonra } from '@/core/base/calendar';
import type { Paket } from '@/core/members/packages';

export const UYELIK_YIL_SECENEKLERI = [1, 2] as const;

export interface EklemeFormu {
  ad: string;
  telefon: string;
  /** A management account in place of a jeweler. */
  yonetim: boolean;
  doviz: boolean;
  altinFiyat: boolean;
  kapaliMakas: boolean;
  paket: Paket;
  yil: number;
}

export const BOS_FORM: EklemeFormu = {
  ad: '',
  telefon: '',
  yonetim: false,
  doviz: false,
  altinFiyat: false,
  kapaliMakas: false,
  paket: 'standart',
  yil: 1,
};

export type YeniKuyumcuIstegi = {
  name: string;
  phone: string;
  rehberdeGizli?: true;
  yetkiler?: { doviz: boolean; altinFiyat: boolean; kapaliMakas?: true };
  membership?: Paket;
  membershipStartAt?: string;
  membershipExpiresAt?: string;
  force?: true;
};

export function yeniKuyumcuIstegi(
  form: EklemeFormu,
  phone: string,
  superadminMi: boolean,
  now = new Date(),
): YeniKuyumcuIstegi {
  const { doviz, altinFiyat, kapaliMakas } = form;
  const istek = { name: form.ad.trim(), phone };
  if (!superadminMi) return istek;
  if (form.yonetim) return { ...istek, rehberdeGizli: true, yetkiler: { doviz, altinFiyat } };
  return {
    ...istek,
    ...((doviz || altinFiyat || kapaliMakas) && {
      yetkiler: { doviz, altinFiyat, ...(kapaliMakas && { kapaliMakas }) },
    }),
    membership: form.paket,
    membershipStartAt: now.toISOString(),
    membershipExpiresAt: yilSonra(now, form.yil).toISOString(),
  };
}

/** Title, text and the word for yes. A jeweler without permissions is added unasked. */
export function eklemeSorusu({
  name,
  rehberdeGizli,
  yetkiler,
}: YeniKuyumcuIstegi): [string, string, string] | null {
  const doviz = yetkiler?.doviz && 'döviz kurları';
  const makas = yetkiler?.kapaliMakas && 'kapalı saat fiyatı';
  const adlar = [doviz, yetkiler?.altinFiyat && 'altın fiyatları (yeni ekranla)', makas].filter(Boolean);
  const son = 'Kullanıcı adı ve şifre ekranda çıkar.';
  if (rehberdeGizli) {
    const yetki =
      adlar.length > 0 ? ` ve ${adlar.join(', ')} yetkisiyle açılacak.` : '; henüz bir yetkisi yok.';
    return ['Yönetim hesabı açılsın mı?', `"${name}" rehberde hiç görünmeyecek${yetki} ${son}`, 'Aç'];
  }
  if (adlar.length === 0) return null;
  const sayilan = [adlar.slice(0, -1).join(', '), adlar.at(-1)].filter(Boolean).join(' ve ');
  const devredilen = [doviz, makas].filter(Boolean).join(' ve ');
  const calisan = devredilen && `; ${devredilen} iznini kuyumcu dilerse çalışanına da verebilir`;
  return [
    'Kuyumcu yetkiyle eklensin mi?',
    `"${name}" ${sayilan} yetkisiyle eklenecek. Yetki ana hesapta geçerlidir${calisan}. Her değişiklik işlem günlüğüne düşer. ${son}`,
    'Ekle',
  ];
}
