// The sessions as the phone keeps them: a plain record that says which accounts exist, and the tokens, which never
// stand in it.
import { keepIfEqual } from '@/core/base/equal';
import { isRecord, type PlainRecord, readRecords, sayiOku } from '@/core/base/readers';
import type { AdminKaydi, KuyumcuProfili } from '@/core/members/types';
import {
  baskasininMi,
  bosKuyumcuDurumu,
  girisEkle,
  HESAP_YUVALARI,
  type HesapYuvasi,
  KUYUMCU_HESAP_EN_COK,
  type KuyumcuHesabi,
  type KuyumcuOturumlari,
  kalanRol,
  type Rol,
} from './sessions';
import { ayniHesap, jetonGecerliMi, jetonKimligi } from './token';

export interface HesapKaydi {
  yuva: HesapYuvasi;
  jeweler: KuyumcuProfili | null;
}

export interface OturumKaydi {
  role: Rol;
  /** The profile of the active account. */
  jeweler: KuyumcuProfili | null;
  adminInfo: AdminKaydi | null;
  hesaplar: HesapKaydi[];
  aktifHesap: HesapYuvasi | null;
}

/** What the phone holds but could not read at the last start. A change to another account must not cost it. */
export interface Okunamayanlar {
  /** Accounts whose token could not be read. */
  hesaplar: HesapKaydi[];
  /** The active token could not be read, and no account is in use that would replace it. */
  etkin: boolean;
  admin: boolean;
  /** The plain record with the profiles. */
  kayit: boolean;
}

export interface OturumVerisi {
  role: Rol;
  kuyumcu: KuyumcuOturumlari;
  adminInfo: AdminKaydi | null;
  adminToken: string | null;
  okunamayan: Okunamayanlar | null;
}

export const bosOturumVerisi: OturumVerisi = {
  role: null,
  kuyumcu: bosKuyumcuDurumu,
  adminInfo: null,
  adminToken: null,
  okunamayan: null,
};

/** The same, less what something newer has replaced since. */
export function degismisVeri(veri: OturumVerisi): OturumVerisi {
  if (!veri.okunamayan) return veri;
  const { kuyumcu, adminToken, okunamayan } = veri;
  const bosMu = ({ yuva }: HesapKaydi) => !kuyumcu.hesaplar.some((hesap) => hesap.yuva === yuva);
  const kalan: Okunamayanlar = {
    ...okunamayan,
    hesaplar: okunamayan.hesaplar.filter(bosMu),
    etkin: okunamayan.etkin && kuyumcu.aktif === null,
    admin: okunamayan.admin && !adminToken,
  };
  return { ...veri, okunamayan: keepIfEqual(okunamayan, kalan) };
}

/** Logins that came while the store was still being read, put on top of what it held. */
export function girisleriEkle(okunan: OturumVerisi, yeni: OturumVerisi): OturumVerisi {
  const kuyumcu = yeni.kuyumcu.hesaplar.reduce(
    (d, { jeton, jeweler }) =>
      girisEkle(d, jeton, jeweler, KUYUMCU_HESAP_EN_COK, okunan.okunamayan?.hesaplar).d,
    okunan.kuyumcu,
  );
  const { adminInfo, adminToken } = yeni.adminToken ? yeni : okunan;
  return degismisVeri({
    ...okunan,
    kuyumcu: { ...kuyumcu, vekil: yeni.kuyumcu.vekil },
    role: yeni.role ?? okunan.role,
    adminInfo,
    adminToken,
  });
}

// ---- Writing

export function kayitBicimi(d: KuyumcuOturumlari): Pick<OturumKaydi, 'hesaplar' | 'aktifHesap'> {
  return {
    hesaplar: d.hesaplar.map(({ yuva, jeweler }) => ({ yuva, jeweler })),
    aktifHesap: d.hesaplar.some((hesap) => hesap.yuva === d.aktif) ? d.aktif : null,
  };
}

export type YuvaJetonlari = Record<HesapYuvasi, string | null>;

export function guvenliYazimlar(d: KuyumcuOturumlari): { etkin: string | null; yuvalar: YuvaJetonlari } {
  const yuvalar: YuvaJetonlari = { 1: null, 2: null, 3: null };
  for (const { yuva, jeton } of d.hesaplar) yuvalar[yuva] = jeton;
  return { etkin: d.aktif && yuvalar[d.aktif], yuvalar };
}

/** A proxy session is not kept, so its role can't be either. */
export const kayitRolu = (d: KuyumcuOturumlari, rol: Rol, adminAcik: boolean): Rol =>
  rol === 'kuyumcu' && d.vekil ? kalanRol({ ...d, vekil: null }, adminAcik, 'admin') : rol;

export const KAYIT_ANAHTARI = 'tavu_session';
export const ETKIN_ANAHTARI = 'tavu_jt';
export const ADMIN_ANAHTARI = 'tavu_at';
export const yuvaAnahtari = (yuva: HesapYuvasi) => `tavu_jt_${yuva}`;

/**
 * Everything a save has to write: the secure values in their order (null deletes the key), then the record. What the
 * start could not read stays untouched, unless something newer takes its place. `eski` is the record as it stands in
 * the store, for the profiles that the start could not read.
 */
export function yazilacaklar(
  { role, kuyumcu, adminInfo, adminToken, okunamayan }: OturumVerisi,
  eski: PlainRecord = {},
): { guvenli: [string, string | null][]; kayit: OturumKaydi } {
  const { etkin, yuvalar } = guvenliYazimlar(kuyumcu);
  const { hesaplar, aktifHesap } = kayitBicimi(kuyumcu);
  const sakli = (okunamayan?.hesaplar ?? []).filter(({ yuva }) => yuvalar[yuva] === null);

  const guvenli: [string, string | null][] = HESAP_YUVALARI.filter(
    (yuva) => !sakli.some((hesap) => hesap.yuva === yuva),
  ).map((yuva) => [yuvaAnahtari(yuva), yuvalar[yuva]]);
  if (etkin || !okunamayan?.etkin || sakli.length === 0) guvenli.push([ETKIN_ANAHTARI, etkin]);
  if (adminToken || !okunamayan?.admin) guvenli.push([ADMIN_ANAHTARI, adminToken]);

  const eskiler = readRecords(eski.hesaplar) ?? [{ yuva: '1', jeweler: eski.jeweler }];
  const profilli = [...hesaplar, ...sakli].map(({ yuva, jeweler }) => ({
    yuva,
    jeweler: jeweler ?? profilOku(eskiler.find((hesap) => hesap.yuva === yuva)?.jeweler),
  }));
  return {
    guvenli,
    kayit: {
      role: kayitRolu(kuyumcu, role, !!adminToken),
      jeweler: profilli.find((hesap) => hesap.yuva === aktifHesap)?.jeweler ?? null,
      adminInfo: adminInfo ?? (adminToken || okunamayan?.admin ? profilOku(eski.adminInfo) : null),
      hesaplar: profilli,
      aktifHesap,
    },
  };
}

// ---- Reading

const profilOku = (deger: unknown): KuyumcuProfili | null => (isRecord(deger) ? deger : null);

const kuyumcuJetonu = (jeton: string | null | undefined): string | null =>
  jetonGecerliMi(jeton) && !jetonKimligi(jeton).vekil ? jeton : null;

export function oturumlariKur(
  kayit: PlainRecord | null,
  etkinJeton: string | null,
  yuvaJetonlari: Partial<YuvaJetonlari>,
): KuyumcuOturumlari {
  const etkin = kuyumcuJetonu(etkinJeton);
  const kayitli = readRecords(kayit?.hesaplar);
  if (!kayitli) {
    if (!etkin) return bosKuyumcuDurumu;
    const tek: KuyumcuHesabi = { yuva: '1', jeton: etkin, jeweler: profilOku(kayit?.jeweler) };
    return { hesaplar: [tek], aktif: '1', vekil: null };
  }

  const hesaplar: KuyumcuHesabi[] = [];
  const bosMu = (yuva: HesapYuvasi) => !hesaplar.some((hesap) => hesap.yuva === yuva);
  // The active token is kept twice. When its slot's copy is the one that is missing, this copy restores the account.
  const yuvasiz = HESAP_YUVALARI.every((yuva) => !etkin || !ayniHesap(yuvaJetonlari[yuva] ?? '', etkin));
  for (const giris of kayitli) {
    if (hesaplar.length === KUYUMCU_HESAP_EN_COK) break;
    const yuva = HESAP_YUVALARI.find((aday) => aday === giris.yuva);
    if (!yuva || !bosMu(yuva)) continue;
    const jeweler = profilOku(giris.jeweler);
    const yedek = yuvasiz && etkin && !baskasininMi(jeweler, etkin) ? etkin : null;
    const jeton = kuyumcuJetonu(yuvaJetonlari[yuva] ?? yedek);
    if (!jeton || hesaplar.some((hesap) => ayniHesap(hesap.jeton, jeton))) continue;
    // An app killed between two writes can leave a profile beside another account's token.
    hesaplar.push({ yuva, jeton, jeweler: baskasininMi(jeweler, jeton) ? null : jeweler });
  }

  let aktif: HesapYuvasi | null = null;
  const ayni = etkin && hesaplar.find((hesap) => ayniHesap(hesap.jeton, etkin));
  if (ayni) {
    if (jetonKimligi(etkin).iat > jetonKimligi(ayni.jeton).iat) ayni.jeton = etkin;
    aktif = ayni.yuva;
  } else if (etkin && hesaplar.length < KUYUMCU_HESAP_EN_COK) {
    // A login whose record was not written any more.
    aktif = HESAP_YUVALARI.find((yuva) => bosMu(yuva) && yuvaJetonlari[yuva] === etkin) ?? null;
    const profil = profilOku(kayit?.jeweler);
    const { kuyumcuNo } = jetonKimligi(etkin);
    const jeweler = kuyumcuNo !== null && sayiOku(profil?.id) === kuyumcuNo ? profil : null;
    if (aktif) hesaplar.push({ yuva: aktif, jeton: etkin, jeweler });
  }
  aktif ??= hesaplar.find((hesap) => hesap.yuva === kayit?.aktifHesap)?.yuva ?? hesaplar[0]?.yuva ?? null;
  return { hesaplar, aktif, vekil: null };
}

/** A stored text, null when there is none, undefined when it could not be read. */
export type Okunan<T = string> = T | null | undefined;

export interface OkunanOturum {
  /** Null for a value that is no record. */
  kayit: Okunan<PlainRecord>;
  etkin: Okunan;
  admin: Okunan;
  yuvalar: Record<HesapYuvasi, Okunan>;
}

/** The sessions that the stored values tell of, and what stays to be read another time. */
export function oturumVerisiKur({ kayit, etkin, admin, yuvalar }: OkunanOturum): OturumVerisi {
  // Without the record, the tokens themselves tell which accounts there are.
  const dolular = HESAP_YUVALARI.filter((yuva) => yuvalar[yuva] !== null);
  const liste = kayit
    ? kayit.hesaplar
    : dolular.length > 0 && dolular.map((yuva) => ({ yuva, jeweler: null }));
  const kuyumcu = oturumlariKur({ ...kayit, hesaplar: liste }, etkin ?? null, {
    1: yuvalar[1] ?? null,
    2: yuvalar[2] ?? null,
    3: yuvalar[3] ?? null,
  });

  const kayip = (yuva: HesapYuvasi) =>
    yuvalar[yuva] === undefined && !kuyumcu.hesaplar.some((hesap) => hesap.yuva === yuva);
  const kayitli = readRecords(liste);
  const hesaplar: HesapKaydi[] = HESAP_YUVALARI.filter(kayip).flatMap((yuva) => {
    const giris = kayitli?.find((aday) => aday.yuva === yuva);
    return giris ? [{ yuva, jeweler: profilOku(giris.jeweler) }] : [];
  });
  // The single-account version kept no list: its one token is the active one.
  if (!kayitli && etkin === undefined) hesaplar.push({ yuva: '1', jeweler: profilOku(kayit?.jeweler) });

  const okunamayan: Okunamayanlar = {
    hesaplar,
    etkin: etkin === undefined && kuyumcu.aktif === null,
    admin: admin === undefined,
    kayit: kayit === undefined,
  };
  const rol = kayit?.role === 'kuyumcu' || kayit?.role === 'admin' ? kayit.role : null;
  return {
    role: kayit ? rol : kalanRol(kuyumcu, !!admin, 'kuyumcu'),
    kuyumcu,
    adminInfo: profilOku(kayit?.adminInfo),
    adminToken: admin ?? null,
    okunamayan: hesaplar.length > 0 || okunamayan.admin || okunamayan.kayit ? okunamayan : null,
  };
}

/** A store that gave nothing at all: no account is open, and none is taken for gone. */
export const okunmamisVeri: OturumVerisi = oturumVerisiKur({
  kayit: undefined,
  etkin: undefined,
  admin: undefined,
  yuvalar: { 1: undefined, 2: undefined, 3: undefined },
});
