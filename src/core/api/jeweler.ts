// Calls of a logged-in jeweler: account, store, showcase, staff, contract, announcements, stories, own prices.

import type { DuyuruKaydi } from '@/core/announcements/record';
import {
  filledText,
  finiteNumber,
  isRecord,
  type PlainRecord,
  readRecord,
  readRecords,
  sayiOku,
} from '@/core/base/readers';
import { type KapaliMakas, kapaliMakasCoz } from '@/core/bill/closed-spreads';
import { type HesapAyarlari, hesapAyarCoz } from '@/core/bill/quick-settings';
import { type GeciciKapaliKaydi, geciciHam } from '@/core/hours/closure';
import { profilOku } from '@/core/members/profile';
import { vitrinUrunleriOku } from '@/core/members/showcase';
import { type MagazaIstatistigi, magazaIstatistigiOku } from '@/core/members/statistics';
import type { KuyumcuProfili } from '@/core/members/types';
import { dovizFarkKaydiCoz, dovizFarkKaydiMi } from '@/core/rates/record';
import { API_BASE } from '@/core/settings';
import { readOwnStories, type YeniHikayeIstegi } from '@/core/stories/lists';
import { sayiYaz } from '@/core/text/numbers';
import { type TvDuyurusu, type TvDuyuruTaslagi, tvGovdesi, tvKaydiCoz, tvListesiCoz } from '@/core/tv/tv';
import {
  ApiHatasi,
  api,
  isPresent,
  jetonYenileyenIstek,
  listOrAbsent,
  nullIfAbsent,
  type Sekil,
  sureliIstek,
  yol,
} from './client';
import type {
  CalisanIzinleri,
  JewelerGirisi,
  Kimlik,
  KuyumcuYetkileri,
  PanelHesapBilgisi,
  UyelikSozlesmesi,
  VitrinCevabi,
} from './records';
import { altHesaplariAl, kimlikIste } from './sub-accounts';

// ---- Login and account

export async function jewelerLogin(username: string, password: string): Promise<JewelerGirisi> {
  const reply = await api('/api/jeweler/login', 'Giriş başarısız — kullanıcı adı veya şifre hatalı', {
    method: 'POST',
    body: { username, password },
    sekil: { token: (jeton) => filledText(jeton) !== null },
  });
  return {
    token: reply.token as string,
    mustChangePassword: !!reply.mustChangePassword,
    jeweler: profilOku(reply.jeweler) ?? {},
  };
}

const readMe = async (token: string, sekil: Sekil): Promise<PanelHesapBilgisi> => {
  const me = await api('/api/jeweler/me', 'Hesap bilgisi alınamadı', { token, sekil });
  return { ...me, jeweler: profilOku(me.jeweler) ?? undefined };
};

export const getMe = (token: string) => readMe(token, {});

/** For whoever writes the shop's entry: a reply without one is no empty entry, but a failure. */
export const getShop = (token: string) =>
  readMe(token, { jeweler: isRecord }) as Promise<PanelHesapBilgisi & { jeweler: KuyumcuProfili }>;

/** First-login setup. A management account signs no membership terms. */
export const completeSetup = (token: string, newPassword: string, withTerms = true) =>
  jetonYenileyenIstek('/api/jeweler/complete-setup', 'Kurulum tamamlanamadı', token, {
    method: 'POST',
    body: { newPassword, consents: withTerms ? { kvkk: true, terms: true } : { kvkk: true } },
  });

export const changePassword = (token: string, currentPassword: string, newPassword: string) =>
  jetonYenileyenIstek('/api/jeweler/change-password', 'Şifre değiştirilemedi', token, {
    method: 'POST',
    body: { currentPassword, newPassword },
  });

export const jewelerLogoutAll = (token: string) =>
  api('/api/jeweler/logout-all', 'Çıkış yapılamadı', { token, method: 'POST' });

export function yetkilerOku(yetkiler: unknown): KuyumcuYetkileri {
  const { doviz, altinFiyat, kapaliMakas, tvDuyuru } = readRecord(yetkiler);
  return {
    doviz: doviz === true,
    altinFiyat: altinFiyat === true,
    kapaliMakas: kapaliMakas === true,
    tvDuyuru: tvDuyuru === true,
  };
}

// ---- Profile and showcase

export const updateProfile = (token: string, body: object) =>
  api('/api/jeweler/profile', 'Profil güncellenemedi', { token, method: 'PUT', body });

/** Saves or clears the temporary closure and gives it as stored. */
export async function geciciKapaliKaydet(
  token: string,
  geciciKapali: GeciciKapaliKaydi | null,
): Promise<GeciciKapaliKaydi | null> {
  const reply = await api('/api/jeweler/profile', 'Geçici kapanış kaydedilemedi', {
    token,
    method: 'PUT',
    body: { geciciKapali },
  });
  const { jeweler } = reply;
  // An older server ignores the field and says "saved" all the same. Others have saved it, and leave out what is empty:
  // this leaves it open, so that the entry is read again.
  if (!isRecord(jeweler) || !('geciciKapali' in jeweler))
    throw new ApiHatasi('Bu özellik henüz açılmadı, biraz sonra yeniden dene.', 200, reply);
  return geciciHam(jeweler.geciciKapali);
}

export async function getMyProducts(token: string): Promise<VitrinCevabi> {
  const reply = await api('/api/jeweler/products', 'Ürünler alınamadı', {
    token,
    sekil: { products: listOrAbsent },
  });
  const { products, acik, sinir, sinirsiz } = reply as unknown as VitrinCevabi;
  const limit = sayiOku(reply.limit) ?? undefined;
  return {
    products: vitrinUrunleriOku(products),
    // Some servers say "without a limit" by 0 or -1.
    limit: sinirsiz === true && limit !== undefined && limit <= 0 ? undefined : limit,
    acik: acik ?? undefined,
    sinir,
    sinirsiz,
  };
}

export const addProduct = (token: string, body: object) =>
  api('/api/jeweler/products', 'Ürün eklenemedi', { token, method: 'POST', body });

export const updateProduct = async (token: string, id: Kimlik, body: object) =>
  api(yol`/api/jeweler/products/${id}`, 'Ürün güncellenemedi', { token, method: 'PUT', body });

export const urunSiraKaydet = (token: string, sira: readonly Kimlik[]) =>
  api('/api/jeweler/products/sira', 'Sıra kaydedilemedi', { token, method: 'PUT', body: { sira } });

export const deleteProduct = async (token: string, id: Kimlik) =>
  api(yol`/api/jeweler/products/${id}`, 'Ürün silinemedi', { token, method: 'DELETE' });

// ---- Staff and statistics

export const getJewelerUsers = (token: string) => altHesaplariAl(token, '/api/jeweler/users');

export const addJewelerUser = (token: string) =>
  kimlikIste(token, '/api/jeweler/users', 'Kullanıcı eklenemedi');

export const deleteJewelerUser = async (token: string, id: Kimlik) =>
  api(yol`/api/jeweler/users/${id}`, 'Kullanıcı silinemedi', { token, method: 'DELETE' });

export const resetJewelerUserPassword = async (token: string, id: Kimlik) =>
  kimlikIste(token, yol`/api/jeweler/users/${id}/reset-password`, 'Şifre sıfırlanamadı');

export async function setCalisanIzinleri(token: string, id: Kimlik, perms: CalisanIzinleri) {
  const adres = yol`/api/jeweler/users/${id}/perms`;
  const reply = await api(adres, 'İzinler güncellenemedi', { token, method: 'PUT', body: { perms } });
  return reply.perms as CalisanIzinleri | undefined;
}

export async function getJewelerStats(token: string): Promise<MagazaIstatistigi> {
  const failure = 'İstatistikler alınamadı';
  const stats = magazaIstatistigiOku(await api('/api/jeweler/stats', failure, { token }));
  if (!stats) throw new Error(failure);
  return stats;
}

// ---- Membership contract

const isArticle = (value: unknown) => isRecord(value) && Array.isArray(value.fikralar);

/** A reply without articles would fit the screen, and could be approved unread. */
const CONTRACT: Sekil = {
  ek: isRecord,
  maddeler: (list) => Array.isArray(list) && list.length > 0 && list.every(isArticle),
};

export const sozlesmeMetni = (token: string) =>
  api<UyelikSozlesmesi>('/api/jeweler/sozlesme-metin', 'Sözleşme alınamadı', { token, sekil: CONTRACT });

/** What an approval names: the text, the package and the yearly amount. */
export const onayKonusu = ({ surum, ek }: UyelikSozlesmesi) => ({
  surum,
  paket: ek?.paket,
  bedel: ek?.bedelTanimsiz === true ? null : ek?.bedel,
});

export const sozlesmeOnayla = (token: string, metin: UyelikSozlesmesi) =>
  api('/api/jeweler/sozlesme-onay', 'Sözleşme onayı kaydedilemedi', {
    token,
    method: 'POST',
    body: onayKonusu(metin),
  });

/** The approved copy, as a page of HTML. */
export async function sozlesmeBelgesi(token: string): Promise<string> {
  const istek = { headers: { Authorization: `Bearer ${token}` } };
  const adres = `${API_BASE}/api/jeweler/sozlesme`;
  const failure = 'Sözleşme belgesi alınamadı';
  const { res, veri } = await sureliIstek(adres, istek, (govde) => govde, 30_000, failure);
  if (!res.ok || !veri) throw new Error(failure);
  return veri;
}

export function sozlesmeTutar(tutar: unknown, tanimsiz?: boolean): string {
  const sayi = tanimsiz ? null : finiteNumber(tutar);
  return sayi === null ? '—' : `${sayiYaz(sayi, { enCok: 3 })} ₺`;
}

// ---- Announcements and stories

export async function getJewelerAnnouncements(token: string): Promise<DuyuruKaydi[]> {
  const { announcements } = await api('/api/jeweler/announcements', 'Duyurular alınamadı', { token });
  return readRecords(announcements) ?? [];
}

export const tvDuyurulariAl = async (token: string): Promise<TvDuyurusu[]> =>
  tvListesiCoz(await api('/api/jeweler/tv-duyurular', 'TV duyuruları alınamadı', { token, sekil: {} }));

export async function tvDuyuruEkle(token: string, taslak: TvDuyuruTaslagi): Promise<TvDuyurusu | null> {
  const body = tvGovdesi(taslak);
  const secenekler = { token, method: 'POST', body } as const;
  return tvKaydiCoz((await api('/api/jeweler/tv-duyurular', 'TV duyurusu kaydedilemedi', secenekler)).duyuru);
}

async function tvDegistir(token: string, id: Kimlik, body: object): Promise<TvDuyurusu | null> {
  const adres = yol`/api/jeweler/tv-duyurular/${id}`;
  return tvKaydiCoz((await api(adres, 'TV duyurusu güncellenemedi', { token, method: 'PUT', body })).duyuru);
}

export const tvDuyuruGuncelle = (token: string, id: Kimlik, taslak: TvDuyuruTaslagi) =>
  tvDegistir(token, id, tvGovdesi(taslak));

export const tvDuyuruAktif = (token: string, id: Kimlik, aktif: boolean) => tvDegistir(token, id, { aktif });

export async function tvDuyuruSil(token: string, id: Kimlik): Promise<void> {
  await api(yol`/api/jeweler/tv-duyurular/${id}`, 'TV duyurusu silinemedi', { token, method: 'DELETE' });
}

/** A reply without a list counts as an empty one, unless `sekil` asks for the list. */
export const kuyumcuHikayeleri = async (token: string, sekil: Sekil = {}) =>
  readOwnStories(await api('/api/jeweler/stories', 'Hikâyeler alınamadı', { token, sekil }));

export const kuyumcuHikayePaylas = (token: string, body: YeniHikayeIstegi) =>
  api('/api/jeweler/stories', 'Hikâye gönderilemedi', { token, method: 'POST', body });

export const kuyumcuHikayeSil = async (token: string, storyId: Kimlik) =>
  api(yol`/api/jeweler/stories/${storyId}`, 'Hikâye kaldırılamadı', { token, method: 'DELETE' });

// ---- Prices a jeweler may set

interface DovizEkleri {
  /** Hand-set rates by code. */
  elle?: PlainRecord;
  /** Codes whose hand-set rate is confirmed unchanged. */
  elleTazele?: readonly string[];
  /** Keys of the accepted warnings. */
  onay?: readonly string[];
}

/** The body of a currency spread save; `baz` is what the editor started from, so that the server sees a clash. */
export const dovizGovdesi = (
  fark: object,
  yuvarla: object | null | undefined,
  baz: object,
  ek: DovizEkleri = {},
) => ({
  fark,
  ...(yuvarla && { yuvarla }),
  ...(ek.elle && Object.keys(ek.elle).length > 0 && { elle: ek.elle }),
  ...(ek.elleTazele?.length && { elleTazele: ek.elleTazele }),
  ...(ek.onay?.length && { onay: ek.onay }),
  baz,
});

export const getKuyumcuDovizFark = (token: string) =>
  api('/api/jeweler/doviz-fark', 'Döviz kurları alınamadı', { token, sekil: dovizFarkKaydiMi }).then(
    dovizFarkKaydiCoz,
  );

export const setKuyumcuDovizFark = (token: string, ...govde: Parameters<typeof dovizGovdesi>) =>
  api('/api/jeweler/doviz-fark', 'Döviz kurları kaydedilemedi', {
    token,
    method: 'PUT',
    body: dovizGovdesi(...govde),
    sekil: dovizFarkKaydiMi,
  }).then(dovizFarkKaydiCoz);

/** Null where the server lacks the feature. A reply that says nothing must not pass for "no treats". */
export async function getHesapAyarlari(token: string): Promise<HesapAyarlari | null> {
  const istek = api('/api/jeweler/hesap-ayarlari', 'Hesap ayarları alınamadı', { token, sekil: {} });
  const reply = await nullIfAbsent(istek);
  return reply && hesapAyarCoz(reply);
}

const MAKAS = '/api/kuyumcu/kapali-makas';

export async function getKapaliMakas(token: string): Promise<KapaliMakas | null> {
  const istek = api(MAKAS, 'Kapalı saat fiyatı alınamadı', { token, sekil: {} });
  const reply = await nullIfAbsent(istek);
  return reply && kapaliMakasCoz(reply);
}

export const setKapaliMakas = async (token: string, body: object): Promise<KapaliMakas> =>
  kapaliMakasCoz(
    await api(MAKAS, 'Kapalı saat fiyatı kaydedilemedi', {
      token,
      method: 'PUT',
      body,
      sekil: { kurallar: isPresent },
    }),
  );
