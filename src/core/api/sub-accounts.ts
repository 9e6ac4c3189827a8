// The further logins under one account: a shop's employees, and the admin's colleagues.
import { filledText, isRecord, readId, readRecords, textOrNumber } from '@/core/base/readers';
import { api, isList } from './client';
import type { AltHesapListesi, KimlikBilgisi } from './records';

/** One that nobody could name or change is left out, and hides none of the others. */
export async function altHesaplariAl(token: string, adres: string): Promise<AltHesapListesi> {
  const reply = await api(adres, 'Kullanıcılar alınamadı', { token, sekil: { users: isList } });
  const users = (readRecords(reply.users) ?? []).flatMap((user) => {
    const username = textOrNumber(user.username);
    return username === null || readId(user.id) === null ? [] : { ...user, username };
  });
  return { ...reply, users } as AltHesapListesi;
}

const areCredentials = (value: unknown) =>
  isRecord(value) && filledText(value.username) !== null && filledText(value.password) !== null;

/** Generated credentials are shown once: a reply without them is no success. */
export async function kimlikIste(token: string, adres: string, yoksa: string): Promise<KimlikBilgisi> {
  const yanit = await api(adres, yoksa, { token, method: 'POST', sekil: { credentials: areCredentials } });
  return yanit.credentials as KimlikBilgisi;
}
