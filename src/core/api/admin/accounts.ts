// The chamber admin's calls for accounts, members, app-wide settings and the log of what they did.

import { api, isList, isPresent, jetonYenileyenIstek, nullIfAbsent, yol } from '@/core/api/client';
import type { AdminKuyumcuKaydi, JewelerGirisi, Kimlik, KimlikBilgisi, ListeFiyat } from '@/core/api/records';
import { altHesaplariAl, kimlikIste } from '@/core/api/sub-accounts';
import { yilSonra } from '@/core/base/calendar';
import { gecerliTarih } from '@/core/base/clock';
import {
  filledText,
  isRecord,
  type PlainRecord,
  readMap,
  readRecord,
  readRecords,
} from '@/core/base/readers';
import { profilOku } from '@/core/members/profile';
import type { AdminKaydi } from '@/core/members/types';
import { jetonYenilemeBasladi, jetonYenilemeBitti } from '@/core/session/token-renewal';

const jetonVar = (jeton: unknown) => filledText(jeton) !== null;

// ---- Login and own accounts

/** `from`: the panel that the login is tried for. */
export async function adminLogin(username: string, password: string, from: 'superadmin' | 'admin') {
  const { token, admin } = await api('/api/admin/login', 'Giriş başarısız', {
    method: 'POST',
    body: { username, password, from },
    sekil: { token: jetonVar, admin: isRecord },
  });
  return { token, admin } as { token: string; admin: AdminKaydi };
}

/** Logs out on the server. Never fails, and the token's later refusals are no news. */
export async function adminCikis(token: string): Promise<void> {
  jetonYenilemeBasladi(token);
  try {
    await api('/api/admin/logout', 'Çıkış yapılamadı', { token, method: 'POST' });
  } catch {
    // The phone has forgotten the session already; there is nothing left to tell.
  } finally {
    jetonYenilemeBitti(token, 'cikis');
  }
}

export async function adminTumCihazlardanCik(token: string): Promise<void> {
  jetonYenilemeBasladi(token);
  let sonuc: 'cikis' | null = null;
  try {
    await api('/api/admin/logout-all', 'Oturumlar kapatılamadı', { token, method: 'POST' });
    sonuc = 'cikis';
  } finally {
    jetonYenilemeBitti(token, sonuc);
  }
}

export const changeAdminPassword = async (
  token: string,
  userId: Kimlik,
  password: string,
  currentPassword: string,
) =>
  jetonYenileyenIstek(yol`/api/admin/users/${userId}/password`, 'Şifre değiştirilemedi', token, {
    method: 'PUT',
    body: { password, currentPassword },
  });

export const getMyAdminUsers = (token: string) => altHesaplariAl(token, '/api/admin/my-users');

export const addMyAdminUser = (token: string) =>
  kimlikIste(token, '/api/admin/my-users', 'Kullanıcı eklenemedi');

export const deleteMyAdminUser = async (token: string, id: Kimlik) =>
  api(yol`/api/admin/my-users/${id}`, 'Kullanıcı silinemedi', { token, method: 'DELETE' });

// ---- Members

/** A management account, which never shows in member lists and counts. */
export const gizliHesapMi = (uye: { rehberdeGizli?: unknown } | null | undefined): boolean =>
  uye?.rehberdeGizli === true;

export async function getAdminJewelers(token: string): Promise<AdminKuyumcuKaydi[]> {
  const { jewelers } = await api('/api/admin/jewelers', 'Kuyumcu listesi alınamadı', {
    token,
    sekil: { jewelers: Array.isArray },
  });
  return (readRecords(jewelers) ?? []).map((record) => ({
    name: '',
    ...profilOku(record),
  })) as AdminKuyumcuKaydi[];
}

export interface YeniKuyumcuCevabi extends PlainRecord {
  jeweler: AdminKuyumcuKaydi;
  credentials?: KimlikBilgisi;
}

export const createJeweler = (token: string, veri: { membership?: string; [alan: string]: unknown }) =>
  api<YeniKuyumcuCevabi>('/api/admin/jewelers', 'Kuyumcu eklenemedi', {
    token,
    method: 'POST',
    body: { ...veri, membership: veri.membership || 'standart', membershipStatus: 'active' },
    sekil: { jeweler: isRecord },
  });

export const updateJeweler = async (token: string, id: Kimlik, body: object) =>
  api(yol`/api/admin/jewelers/${id}`, 'Güncellenemedi', { token, method: 'PUT', body });

export const deleteJeweler = async (token: string, id: Kimlik) =>
  api(yol`/api/admin/jewelers/${id}`, 'Kuyumcu silinemedi', { token, method: 'DELETE' });

export const renewPremium = async (token: string, id: Kimlik) =>
  api(yol`/api/admin/jewelers/${id}/renew`, 'Uzatılamadı', { token, method: 'PUT' });

/** Adds a year to a membership: after its end when that lies ahead, else from now. */
export async function uyeligiBirYilUzat(
  token: string,
  uye: AdminKuyumcuKaydi,
  simdi: Date = new Date(),
): Promise<PlainRecord> {
  if (uye.membership === 'premium') return renewPremium(token, uye.id);
  if (uye.membership === 'yok') throw new Error('Rehber kaydının üyeliği yok — önce üye yap.');
  const eskiSon = gecerliTarih(uye.membershipExpiresAt);
  const son = yilSonra(eskiSon && eskiSon > simdi ? eskiSon : simdi, 1);
  return updateJeweler(token, uye.id, {
    membershipStatus: 'active',
    membershipExpiresAt: son.toISOString(),
    ...(!uye.membershipStartAt && { membershipStartAt: simdi.toISOString() }),
  });
}

interface SifirlananCalisan {
  id: number;
  username: string;
  createdAt: string | null;
  /** The account has not finished its first login. */
  kurulumOncesi: boolean;
}

/** The staff accounts whose sessions a reset of the store's main password closed. */
export const sifirlananCalisanlar = (yanit: unknown): SifirlananCalisan[] =>
  (readRecords(readRecord(yanit).calisanlar) ?? [])
    .filter((k) => typeof k.username === 'string')
    .map((k) => ({
      id: Number(k.id),
      username: k.username as string,
      createdAt: typeof k.createdAt === 'string' ? k.createdAt : null,
      kurulumOncesi: k.kurulumOncesi === true,
    }));

export async function resetKuyumcuAnaSifreAyrinti(token: string, id: Kimlik) {
  const yanit = await api(yol`/api/admin/jewelers/${id}/reset-password`, 'Şifre sıfırlanamadı', {
    token,
    method: 'POST',
    sekil: { credentials: isRecord },
  });
  return { credentials: yanit.credentials as KimlikBilgisi, calisanlar: sifirlananCalisanlar(yanit) };
}

export const resetKuyumcuAnaSifre = async (token: string, id: Kimlik): Promise<KimlikBilgisi> =>
  (await resetKuyumcuAnaSifreAyrinti(token, id)).credentials;

/** Opens a jeweler's panel for the admin, with a proxy token. */
export async function vekaletenGir(token: string, id: Kimlik): Promise<JewelerGirisi> {
  const yanit = await api(yol`/api/admin/jewelers/${id}/vekil`, 'Kuyumcu paneline girilemedi', {
    token,
    method: 'POST',
    sekil: { token: jetonVar },
  });
  return {
    token: yanit.token as string,
    mustChangePassword: false,
    jeweler: profilOku(yanit.jeweler) ?? {},
  };
}

export const getJewelersStats = (token: string) =>
  api('/api/admin/jewelers-stats', 'Kuyumcu istatistikleri alınamadı', { token, sekil: {} });

export async function getUpcomingRenewals(
  token: string,
  days = 30,
  standart = false,
): Promise<PlainRecord[]> {
  const { items } = await api(
    `/api/admin/membership/upcoming?days=${days}${standart ? '&standart=1' : ''}`,
    'Yaklaşan yenilemeler alınamadı',
    { token, sekil: { items: isList } },
  );
  return (readRecords(items) ?? []).map(profilOku) as PlainRecord[];
}

// ---- Packages and app-wide settings

/** Where nobody has set anything yet, it is an empty one. */
const isMap = (value: unknown) => readMap(value) !== null;

export const getPaketAyarlari = (token: string) =>
  api('/api/admin/paket-ayarlari', 'Paket ayarları alınamadı', { token, sekil: { ayar: isMap } });

/** With `onizle` nothing is stored; the reply names the members that the settings would touch. */
export const setPaketAyarlari = (token: string, ayarlar: object, onizle = false) =>
  api('/api/admin/paket-ayarlari', 'Paket ayarları kaydedilemedi', {
    token,
    method: 'PUT',
    body: onizle ? { ...ayarlar, onizle: true } : ayarlar,
    sekil: { ayar: isMap },
  });

export const getListeFiyat = (token: string) =>
  api<ListeFiyat>('/api/admin/liste-fiyat', 'Liste fiyatı alınamadı', {
    token,
    sekil: { listeFiyat: isMap },
  });

export const setListeFiyat = (token: string, body: object) =>
  api<ListeFiyat>('/api/admin/liste-fiyat', 'Liste fiyatı kaydedilemedi', {
    token,
    method: 'PUT',
    body,
    sekil: { listeFiyat: isMap },
  });

export const setMobilAyar = (token: string, body: object) =>
  api('/api/admin/mobil-ayar', 'Ayar kaydedilemedi', { token, method: 'PUT', body });

/** Null where the server lacks the setting. */
export async function getPanoAyar(token: string): Promise<{ panoDovizBandi: boolean } | null> {
  const yanit = await nullIfAbsent(api('/api/admin/pano-ayar', 'Pano ayarı alınamadı', { token }));
  const acik = yanit?.panoDovizBandi;
  return typeof acik === 'boolean' ? { panoDovizBandi: acik } : null;
}

export async function setPanoAyar(token: string, panoDovizBandi: boolean) {
  const yanit = await api('/api/admin/pano-ayar', 'Pano ayarı kaydedilemedi', {
    token,
    method: 'PUT',
    body: { panoDovizBandi },
    sekil: { panoDovizBandi: isPresent },
  });
  return { panoDovizBandi: yanit.panoDovizBandi === true };
}

// ---- Activity

export async function getAdminActivity(token: string): Promise<PlainRecord[]> {
  const { activity } = await api('/api/admin/activity', 'İşlem günlüğü alınamadı', { token, sekil: {} });
  return readRecords(activity) ?? [];
}
