// The calls behind the chamber's price controls: gold settings, price source, currencies.

import { ApiHatasi, api, apiAyrinti, isPresent, nullIfAbsent } from '@/core/api/client';
import { dovizGovdesi } from '@/core/api/jeweler';
import type { OnayUyarisi } from '@/core/api/records';
import { finiteNumber, isRecord, readRecords } from '@/core/base/readers';
import { type HesapAyarlari, hesapAyarCoz } from '@/core/bill/quick-settings';
import { gecmisYanitiOku } from '@/core/gold/replies/history';
import { modOku } from '@/core/gold/replies/parts';
import { geriAlYanitiOku, kayitYanitiOku, onizlemeYanitiOku } from '@/core/gold/replies/saving';
import { kaynakGecisYanitiOku, kaynakSagligiOku } from '@/core/gold/replies/source';
import { altinAyarDurumuOku } from '@/core/gold/replies/status';
import { kuralBicimliMi } from '@/core/gold/rule-set';
import { DOVIZ_KUR_KODLARI } from '@/core/rates/format';
import { type DovizKipi, dovizFarkKaydiCoz, dovizFarkKaydiMi } from '@/core/rates/record';

// ---- Gold settings: the screen branches on codes, so every failure is an `ApiHata`

export const ALTIN_AYAR_ADMIN = '/api/admin/altin-ayar';
/** For a jeweler who may set gold prices; takes the jeweler's token. */
export const ALTIN_AYAR_KUYUMCU = '/api/jeweler/altin-ayar';

const WITH_RULES = { kural: kuralBicimliMi };

export const altinAyarDurum = (token: string, taban = ALTIN_AYAR_ADMIN) =>
  apiAyrinti(taban, 'Fiyat ayarı okunamadı', { token, sekil: {} }).then(altinAyarDurumuOku);

export const altinAyarOnizle = (token: string, body: object, taban = ALTIN_AYAR_ADMIN) =>
  apiAyrinti(`${taban}/onizle`, 'Önizleme alınamadı', {
    token,
    method: 'POST',
    body,
    sekil: { tablo: isRecord },
  }).then(onizlemeYanitiOku);

export const altinAyarKaydet = (token: string, body: object, taban = ALTIN_AYAR_ADMIN) =>
  apiAyrinti(taban, 'Kaydedilemedi', { token, method: 'POST', body, sekil: WITH_RULES }).then(kayitYanitiOku);

export const altinAyarGeriAl = (token: string, body: object, taban = ALTIN_AYAR_ADMIN) =>
  apiAyrinti(`${taban}/geri-al`, 'Geri alınamadı', { token, method: 'POST', body, sekil: WITH_RULES }).then(
    geriAlYanitiOku,
  );

export interface GecmisSorusu {
  limit?: number;
  /** Also the records that the short list leaves out. */
  tum?: boolean;
  /** Cursor: only older records. */
  once?: string | null;
}

export function altinAyarGecmis(
  token: string,
  { limit = 30, tum = false, once }: GecmisSorusu = {},
  taban = ALTIN_AYAR_ADMIN,
) {
  const adet = Math.min(100, Math.max(1, limit));
  const imlec = once ? `&once=${encodeURIComponent(once)}` : '';
  const adres = `${taban}/gecmis?limit=${adet}&tum=${tum ? 1 : 0}${imlec}`;
  return apiAyrinti(adres, 'Geçmiş okunamadı', { token, sekil: {} }).then(gecmisYanitiOku);
}

export const altinAyarGecis = (token: string, islem: 'yap' | 'geri-al') =>
  apiAyrinti(`${ALTIN_AYAR_ADMIN}/gecis`, 'Geçiş yapılamadı', {
    token,
    method: 'POST',
    body: { islem },
    sekil: {},
  });

export const hasEsikKaydet = (token: string, oran: number) =>
  apiAyrinti('/api/admin/has-esik', 'Değişim eşiği kaydedilemedi', {
    token,
    method: 'PUT',
    body: { oran },
    sekil: {},
  }).then((reply) => ({ oran: finiteNumber(reply.oran) }));

const KAYNAK = '/api/admin/fiyat-kaynak';

export const fiyatKaynakGec = (token: string, body: object) =>
  apiAyrinti(KAYNAK, 'Kaynak değiştirilemedi', {
    token,
    method: 'POST',
    body,
    sekil: { mod: (mod) => modOku(mod) !== undefined },
  }).then(kaynakGecisYanitiOku);

// ---- Price source

/** The whole record, of which the admin's summary reads other parts than the gold tool. */
export const fiyatKaynakKaydi = (token: string) =>
  api(KAYNAK, 'Fiyat kaynağı okunamadı', { token, sekil: {} });

export const fiyatKaynakDurum = (token: string) => fiyatKaynakKaydi(token).then(kaynakSagligiOku);

export const fiyatKaynakKaydet = (token: string, body: object) =>
  api(KAYNAK, 'Kaydedilemedi', { token, method: 'POST', body });

export const fiyatOnizle = (token: string, bazFiyat: unknown, kurallar: unknown) =>
  api('/api/admin/fiyat-onizle', 'Önizleme alınamadı', {
    token,
    method: 'POST',
    body: { bazFiyat, kurallar },
  });

// ---- Currency spreads

/** The currencies that take spreads. */
export const DOVIZ_FARK_KODLARI = DOVIZ_KUR_KODLARI;

export const getDovizFark = (token: string) =>
  api('/api/admin/doviz-fark', 'Döviz fiyat farkı alınamadı', { token, sekil: dovizFarkKaydiMi }).then(
    dovizFarkKaydiCoz,
  );

export const setDovizFark = (token: string, ...govde: Parameters<typeof dovizGovdesi>) =>
  api('/api/admin/doviz-fark', 'Döviz fiyat farkı kaydedilemedi', {
    token,
    method: 'PUT',
    body: dovizGovdesi(...govde),
    sekil: dovizFarkKaydiMi,
  }).then(dovizFarkKaydiCoz);

/** `bazKip` is the mode as last read: the server refuses when somebody else has changed it since. */
export const setDovizKip = (
  token: string,
  kod: string,
  kip: DovizKipi,
  bazKip: DovizKipi,
  elle?: { alis: number; satis: number } | null,
  onay?: readonly string[],
) =>
  api('/api/admin/doviz-kip', 'Fiyatlama biçimi değiştirilemedi', {
    token,
    method: 'PUT',
    body: { kod, kip, baz: { kip: bazKip }, ...(elle && { elle }), ...(onay?.length && { onay }) },
    sekil: dovizFarkKaydiMi,
  }).then(dovizFarkKaydiCoz);

/** The warnings that a refused currency save asks the admin to accept; null for any other error. */
export function onayUyarilari(hata: unknown): OnayUyarisi[] | null {
  if (!(hata instanceof ApiHatasi) || hata.kod !== 'ONAY_GEREKLI') return null;
  const uyarilar = readRecords(hata.govde.onaylar) ?? [];
  return uyarilar.filter((uyari): uyari is OnayUyarisi => typeof uyari.kod === 'string');
}

// ---- Quick-calculator settings of the chamber

const HESAP = '/api/admin/hesap-ayarlari';

/** Null where the server lacks the feature. */
export async function getAdminHesapAyarlari(token: string): Promise<HesapAyarlari | null> {
  const yanit = await nullIfAbsent(api(HESAP, 'Hesap ayarları alınamadı', { token, sekil: {} }));
  return yanit && hesapAyarCoz(yanit);
}

export const setAdminHesapAyarlari = async (token: string, body: object): Promise<HesapAyarlari> =>
  hesapAyarCoz(
    await api(HESAP, 'Hesap ayarları kaydedilemedi', {
      token,
      method: 'PUT',
      body,
      sekil: { ikram: isPresent },
    }),
  );
