// The open account on the phone, which may end the app while the jeweler answers a message.
import { finiteNumber, parseJson, readRecord } from '@/core/base/readers';
import { storage } from '@/platform/storage';
import { kalemOku } from '../bills/detail';
import { ACIK_HESAP_ANAHTAR } from '../bills/keys';
import { readAll } from '../bills/lines';
import { adisyonSirala } from '../bills/store';
import type { AcikHesap } from './account';

const SURUM = 1;

/** After that the customer has gone. */
export const KEPT_MS = 3_600_000;

export type KeptAccount = Pick<AcikHesap, 'kalemler' | 'ikramAnahtari' | 'paylasildi'>;

const kalemiOku = (value: unknown, index: number) => {
  const kalem = kalemOku(value, index);
  const an = finiteNumber(readRecord(value).an);
  return kalem && an !== null ? { ...kalem, an } : null;
};

/** `owner` names the login. */
export const hesabiSakla = (owner: string, { kalemler, ikramAnahtari, paylasildi }: KeptAccount) =>
  kalemler.length === 0
    ? saklananiUnut()
    : adisyonSirala(() => {
        const record = { surum: SURUM, owner, zaman: Date.now(), kalemler, ikramAnahtari, paylasildi };
        return storage.set(ACIK_HESAP_ANAHTAR, JSON.stringify(record));
      });

export const saklananiUnut = (): Promise<void> => adisyonSirala(() => storage.remove(ACIK_HESAP_ANAHTAR));

/** Null for another login's account, an old one, and one that another version has kept in its own way. */
export const saklananHesap = (owner: string): Promise<KeptAccount | null> =>
  adisyonSirala(async () => {
    const kept = readRecord(parseJson(await storage.get(ACIK_HESAP_ANAHTAR)));
    const age = Date.now() - (finiteNumber(kept.zaman) ?? 0);
    if (kept.surum !== SURUM || kept.owner !== owner || age < 0 || age >= KEPT_MS) return null;
    const kalemler = readAll(kept.kalemler, Number.POSITIVE_INFINITY, kalemiOku);
    return (
      kalemler && {
        kalemler,
        ikramAnahtari: kept.ikramAnahtari === true,
        paylasildi: kept.paylasildi === true,
      }
    );
  });
