// The further logins under one account: a shop's employees, and the admin's colleagues.
import { filledText, isRecord } from '@/core/base/readers';
import { api } from './client';
import type { AltHesapListesi, KimlikBilgisi } from './records';

export const altHesaplariAl = (token: string, adres: string) =>
  api<AltHesapListesi>(adres, 'Kullanıcılar alınamadı', {
    token,
    sekil: { users: (users) => Array.isArray(users) && users.every(isRecord) },
  });

const areCredentials = (value: unknown) =>
  isRecord(value) && filledText(value.username) !== null && filledText(value.password) !== null;

/** Generated credentials are shown once: a reply without them is no success. */
export async function kimlikIste(token: string, adres: string, yoksa: string): Promise<KimlikBilgisi> {
  const yanit = await api(adres, yoksa, { token, method: 'POST', sekil: { credentials: areCredentials } });
  return yanit.credentials as KimlikBilgisi;
}
