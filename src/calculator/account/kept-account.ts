// The open account on the phone, which may end the app while the jeweler answers a message.
import { finiteNumber, isRecord, parseJson, readRecord } from '@/core/base/readers';
import { ikramCoz } from '@/core/bill/quick-settings';
import type { HesapKalemi, IkramTablosu } from '@/core/bill/types';
import { storage } from '@/platform/storage';
import { kalemOku } from '../bills/detail';
import { ACIK_HESAP_ANAHTAR } from '../bills/keys';
import { readAll } from '../bills/lines';
import { adisyonSirala } from '../bills/store';
import type { AcikHesap } from './account';

const SURUM = 1;

/** After that the customer has gone. */
export const KEPT_MS = 3_600_000;

export type KeptAccount = Pick<AcikHesap, 'kalemler' | 'ikramAnahtari' | 'ikramListe' | 'paylasildi'>;

const kalemiOku = (value: unknown, index: number) => {
  const kalem = kalemOku(value, index);
  const an = finiteNumber(readRecord(value).an);
  return kalem && an !== null ? { ...kalem, an } : null;
};

/** What the lines tell of their treats: earlier versions have kept no others. */
function kalemIkramlari(kalemler: readonly HesapKalemi[]): IkramTablosu {
  const tablo: IkramTablosu = {};
  for (const { kod, yon, ikram } of [...kalemler].reverse())
    if (ikram) tablo[kod] = { satis: 0, alis: 0, ...tablo[kod], [yon]: ikram };
  return tablo;
}

/** `owner` names the login. */
export const hesabiSakla = (
  owner: string,
  { kalemler, ikramAnahtari, ikramListe, paylasildi }: KeptAccount,
) =>
  kalemler.length === 0
    ? saklananiUnut()
    : adisyonSirala(() => {
        const record = {
          surum: SURUM,
          owner,
          zaman: Date.now(),
          kalemler,
          ikramAnahtari,
          ikramListe,
          paylasildi,
        };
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
        ikramListe: isRecord(kept.ikramListe) ? ikramCoz(kept.ikramListe) : kalemIkramlari(kalemler),
        paylasildi: kept.paylasildi === true,
      }
    );
  });
