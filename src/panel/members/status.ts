// How a member's end date and contract approval are put into words.
import { gizliHesapMi } from '@/core/api/admin/accounts';
import type { AdminKuyumcuKaydi } from '@/core/api/records';
import { DAY_MS, gecerliTarih } from '@/core/base/clock';
import { finiteNumber, kendi, readId } from '@/core/base/readers';
import type { PaketAdi } from '@/core/members/packages';
import { sayiYaz } from '@/core/text/numbers';
import { kisaTarih } from '@/panel/kit/dates';
import { paketOf } from '@/panel/kit/membership';

type Uye = Partial<AdminKuyumcuKaydi>;

/** The package in force: a premium whose time has run out is none. `paketOf` gives the one that was sold. */
export function kartPaketi(j: Uye): PaketAdi {
  const satilan = paketOf(j);
  return j.paketDurum?.ad ?? (satilan === 'kayit' ? 'yok' : satilan);
}

export const premiumDolmusMu = (j: Uye): boolean => paketOf(j) === 'premium' && kartPaketi(j) !== 'premium';

export const rehberdeMi = (j: Uye): boolean => j.active !== false && !gizliHesapMi(j);

/** Days of 24 hours to the end, rounded up: 0 during the first day after it. Null without an end. */
export function bitiseKalanGun({ membershipExpiresAt }: Uye, now = Date.now()): number | null {
  const son = gecerliTarih(membershipExpiresAt);
  // `|| 0`: rounding up from just below gives -0.
  return son && (Math.ceil((son.getTime() - now) / DAY_MS) || 0);
}

interface BitisDurumu {
  text: string;
  level: 'kritik' | 'uyari' | 'normal';
}

export function bitisDurumu(j: Uye, now = Date.now()): BitisDurumu | null {
  const paket = paketOf(j);
  const gun = bitiseKalanGun(j, now);
  // It never comes up for renewal, and its fee would never be asked for.
  if (paket === 'premium' && gun === null && !gizliHesapMi(j))
    return { text: 'Bitiş tarihi yok — “+1 yıl” bugünden başlatır', level: 'kritik' };
  if (paket === 'kayit' || gun === null) return null;
  const tarih = kisaTarih(j.membershipExpiresAt);
  if (gun > 30) return { text: `Bitiş: ${tarih}`, level: 'normal' };
  if (gun > 0) return { text: `${gun} gün kaldı (${tarih})`, level: gun > 7 ? 'uyari' : 'kritik' };
  const acik = paket === 'standart' ? ' · üyelik açık, kendiliğinden kapanmaz' : '';
  return { text: `Süresi doldu (${tarih})${acik}`, level: 'kritik' };
}

const REASONS = {
  paket: 'paket değişti, yeniden onay bekleniyor',
  surum: 'sözleşme metni güncellendi, yeniden onay bekleniyor',
  yok: 'kuyumcunun panelinde onay isteniyor',
};
export const PAKET_ADLARI = { premium: 'Premium', standart: 'Standart' };

/** What was approved, and why a new approval is awaited. */
export function sozlesmeOnayMetni(j: Uye): { onayli: boolean; metin: string; neden: string | null } {
  const neden = (j.sozlesmeGuncel === false && kendi(REASONS, j.sozlesmeNeden ?? 'surum')) || null;
  const onay = j.consents?.terms;
  if (!onay?.accepted) return { onayli: false, metin: 'Sözleşme: onay yok', neden };
  const surum = readId(onay.version);
  const bedel = finiteNumber(onay.ek1?.bedel);
  const parts = [
    surum !== null && `v${surum}`,
    kisaTarih(onay.at),
    kendi(PAKET_ADLARI, onay.ek1?.paket ?? ''),
    bedel !== null && `${sayiYaz(bedel, { enCok: 3 })} ₺`,
  ];
  return { onayli: true, metin: `Sözleşme: ${parts.filter(Boolean).join(' · ')}`, neden };
}
