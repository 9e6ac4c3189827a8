// The sentences of a group's detail.
import { gecerliTarih, phoneClock } from '@/core/base/clock';
import { filledText } from '@/core/base/readers';
import { type AltinGunuGrubu, gonderimBekliyor, type OrtakDurum } from '@/core/goldday/group';
import type { Sira } from '@/core/goldday/shared-copy';
import { turMiktari } from '@/core/goldday/turns';
import { type BirimFiyatlari, miktarYaz, tlKarsiligi } from '@/core/goldday/units';
import { gunAy } from '@/core/text/days';
import { formatTL } from '@/core/text/numbers';
import { tied } from '@/core/text/tied';
import { fiyatNiteleyici, type YayinEtiketi } from '@/core/text/times';

export const kalanMetni = (days: number): string =>
  days === 0 ? 'Bugün' : days === 1 ? 'Yarın' : `${days} gün kaldı`;

/** What an amount is worth; null for lira itself, and while the unit has no price. */
export function liraMetni(miktar: number, birim: string, fiyat: BirimFiyatlari): string | null {
  const value = birim === 'TL' ? null : tlKarsiligi(miktar, birim, fiyat);
  return value === null ? null : formatTL(value);
}

/** The texts that follow the prices. `etiket` is null while they are live, and for money. */
export function fiyatMetinleri(g: AltinGunuGrubu, fiyat: BirimFiyatlari, etiket: YayinEtiketi | null) {
  const phrase = etiket && (etiket.tur === 'son' ? 'son fiyatla' : 'kapanış fiyatıyla');
  const worth = (miktar: number) => {
    const lira = liraMetni(miktar, g.birim, fiyat);
    return lira && tied(`${phrase ?? 'bugünkü fiyatla'} ≈ ${lira}`);
  };
  const perPerson = liraMetni(g.miktar, g.birim, fiyat);
  const total = turMiktari(g) * g.uyeler.length;
  const totalWorth = worth(total);
  const time = etiket?.zaman ? ` (${etiket.zaman})` : '';
  return {
    turDegeri: worth(turMiktari(g)),
    /** What follows the amount in "Kişi başı …". */
    kisiBasiEki: tied(
      `${perPerson ? ` · ${phrase ?? 'bugün'} ${perPerson}` : ''} · ${g.siklik === 'ay' ? 'her ay' : 'her hafta'}`,
    ),
    toplam: tied(
      `${g.uyeler.length} turda toplam ${miktarYaz(total, g.birim)} döner${totalWorth ? `; ${totalWorth}` : ''}.`,
    ),
    dipnot: `TL karşılıkları ${fiyatNiteleyici(etiket) ?? 'güncel'} satış fiyatıyla${time}, bilgi amaçlıdır.`,
  };
}

export function kuraMetni(sira: Sira | undefined): string | null {
  if (sira?.tur !== 'kura') return null;
  if (sira.degisti) return '🎲 Sıra kuradan sonra elle değiştirildi';
  const drawn = '🎲 Sıra kura ile belirlendi';
  const moment = gecerliTarih(sira.zaman);
  if (!moment) return drawn;
  const reading = phoneClock(moment);
  return tied(`${drawn} · ${gunAy(reading)} ${reading.saat}`);
}

export function ortakBasligi(ortak: OrtakDurum, katilimci: boolean): string {
  const name = katilimci ? 'ORTAK GRUP · KATILDIN' : 'ORTAK GRUP';
  if (filledText(ortak.gonderilemedi)) return `${name} · GÖNDERİLEMEDİ`;
  return gonderimBekliyor(ortak) ? `${name} · GÖNDERİLMEYİ BEKLİYOR` : name;
}

export function ortakMetni(ortak: OrtakDurum, katilimci: boolean): string {
  if (ortak.silindi)
    return 'Grup sunucuda artık yok (kuran kişi sildi ya da süresi doldu). Kayıt yalnız bu telefonda duruyor; yeni bir bağlantı geldiyse ondan katıl.';
  if (katilimci)
    return 'Grubu kuran kişi düzenliyor. Kendi gününde kimin getirdiğini sen de işaretleyebilirsin.';
  return ortak.yenilendi
    ? 'Grubun süresi dolduğu için yeni bir bağlantı oluşturuldu. Yeni bağlantıyı gruba tekrar gönder; eskisi artık açılmaz.'
    : 'Bağlantıyla katılanlar sırayı ve işaretleri canlı görür. Düzenleyen yalnız sensin.';
}

/** The refusal's own full stop gives way to the sentence's. */
export const retMetni = (refusal: string): string =>
  `Son değişiklik sunucuya gönderilemedi: ${refusal.replace(/\.$/, '')}. Katılanlar önceki hâli görüyor; Düzenle'den düzeltip yeniden kaydet.`;
