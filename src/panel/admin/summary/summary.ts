// What the admin's home counts, and how each answer becomes its own fields of that.
import { gizliHesapMi } from '@/core/api/admin/accounts';
import { istatistikV2Al } from '@/core/api/admin/operations';
import type { AdminKuyumcuKaydi, IletisimMesaji } from '@/core/api/records';
import { DAY_MS, gecerliTarih } from '@/core/base/clock';
import { finiteNumber, type PlainRecord, readRecord, readRecords, readText } from '@/core/base/readers';
import { bitiseKalanGun } from '@/panel/members/status';
import { type SilmeSuresi, silmeSuresi, silmeTalebiMi } from '@/panel/messages/inbox/deletion';
import { gecmisOku } from '../statistics/history';

/** "k": urgent, "s": to look at, "y": in order. */
export type Onem = 'k' | 's' | 'y';

export interface AdminOzet {
  cihaz: number | null;
  bugun: number | null;
  /** The two counts above are those of a detailed measurement. */
  v2: boolean;
  /** When they were measured. */
  olcum: number | null;
  uye: number | null;
  biten: { j: AdminKuyumcuKaydi; gun: number }[];
  hikaye: number | null;
  askida: number;
  /** `at`: when the chamber's own feed last came; only while it is the source. */
  kaynak: { mod: string; at: Date | null } | null;
  /** Only while the currency feed stands still. */
  doviz: { dk: number; haftaSonu: boolean; deneme: number } | null;
  fiyatDikkat: { kod: string; tur: Onem; metin: string }[];
  dovizKuyumcu: { ad: string; tur: 'kuyumcu'; at: string } | null;
  talepOkunmamis: number;
  silme: { adet: number; enYakin: SilmeSuresi | null };
  /**
   * Present while a call has yet to be answered (`bekliyor`) or has failed (`hata`, a line for each text): the list is
   * then no all-clear.
   */
  eksik?: { bekliyor: boolean; hata: string | null };
}

export const BOS_OZET: AdminOzet = {
  cihaz: null,
  bugun: null,
  v2: false,
  olcum: null,
  uye: null,
  biten: [],
  hikaye: null,
  askida: 0,
  kaynak: null,
  doviz: null,
  fiyatDikkat: [],
  dovizKuyumcu: null,
  talepOkunmamis: 0,
  silme: { adet: 0, enYakin: null },
};

type Fields = Partial<AdminOzet>;

/** From the stored history of measurements; nothing when it holds none. */
export function olcumAlanlari(stored: unknown): Fields {
  const [olcum] = gecmisOku(stored);
  if (!olcum) return {};
  const v2 = istatistikV2Al(olcum)?.cihaz;
  return {
    olcum: olcum.guncellendi,
    v2: v2 !== undefined,
    cihaz: v2?.aktif30g ?? (finiteNumber(olcum.kayitliCihaz) || finiteNumber(olcum.toplamCihaz)),
    bugun: v2?.aktif24s ?? (finiteNumber(olcum.cihazBugun) || finiteNumber(olcum.bugunAktif)),
  };
}

/** Memberships that have ended or end within a week, the earliest first. */
export const bitenler = (list: AdminKuyumcuKaydi[], now = Date.now()): AdminOzet['biten'] =>
  list
    .filter((j) => !gizliHesapMi(j) && j.membership !== 'yok')
    .filter((j) => !(j.membership === 'premium' && j.membershipStatus === 'inactive'))
    .flatMap((j) => {
      const gun = bitiseKalanGun(j, now);
      return gun === null || gun > 7 ? [] : [{ j, gun }];
    })
    .sort((a, b) => a.gun - b.gun);

export const uyeAlanlari = (list: AdminKuyumcuKaydi[], now = Date.now()): Fields => ({
  uye: list.filter((j) => j.membership && j.membership !== 'yok' && j.active !== false && !gizliHesapMi(j))
    .length,
  biten: bitenler(list, now),
});

export const hikayeAlanlari = ({ hikayeler }: { hikayeler: { durum?: string }[] }): Fields => ({
  hikaye: hikayeler.filter(({ durum }) => durum === 'yayinda').length,
  askida: hikayeler.filter(({ durum }) => durum === 'askida').length,
});

export function dovizAkisOku(reply: unknown): AdminOzet['doviz'] {
  const akis = readRecord(readRecord(reply).dovizAkis);
  const dk = finiteNumber(akis.dk);
  if (akis.durgun !== true || dk === null) return null;
  return {
    dk: Math.max(0, Math.floor(dk)),
    haftaSonu: akis.haftaSonu === true,
    deneme: Math.max(0, Math.floor(finiteNumber(akis.yenidenBaglanma) ?? 0)),
  };
}

const onemMi = (tur: unknown): tur is Onem => tur === 'k' || tur === 's' || tur === 'y';

export const fiyatDikkatOku = (reply: unknown): AdminOzet['fiyatDikkat'] =>
  (readRecords(readRecord(reply).fiyatDikkat) ?? [])
    .flatMap(({ kod, tur, metin }) =>
      typeof kod === 'string' && typeof metin === 'string' && onemMi(tur)
        ? [{ kod, tur, metin: readText(metin, 160) }]
        : [],
    )
    .slice(0, 6);

export const kaynakAlanlari = (reply: PlainRecord): Fields => ({
  kaynak: {
    mod: readText(reply.mod),
    at: reply.mod === 'oda' ? gecerliTarih(readRecord(reply.odaFeed).sonGuncelleme) : null,
  },
  doviz: dovizAkisOku(reply),
  fiyatDikkat: fiyatDikkatOku(reply),
});

export function dovizFarkAlanlari(reply: PlainRecord, now = Date.now()): Fields {
  const { ad, tur, at } = readRecord(reply.sonDegisiklik);
  const an = gecerliTarih(at);
  const yeni = tur === 'kuyumcu' && an !== null && now - an.getTime() < DAY_MS;
  return { dovizKuyumcu: yeni ? { ad: readText(ad), tur, at: an.toISOString() } : null };
}

export function gelenAlanlari(mesajlar: IletisimMesaji[], now = Date.now()): Fields {
  const requests = mesajlar.filter(silmeTalebiMi);
  const [enYakin = null] = requests
    .flatMap((mesaj) => silmeSuresi(mesaj, now) ?? [])
    .sort((a, b) => a.son - b.son);
  return {
    silme: { adet: requests.length, enYakin },
    talepOkunmamis: mesajlar.filter((mesaj) => !mesaj.read && !silmeTalebiMi(mesaj)).length,
  };
}
