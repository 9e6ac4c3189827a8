import type { KampanyaKazanani, KampanyaSiralamaSatiri } from '@/core/invites/campaigns/records';
import { sonTeslimDurumu } from '@/core/invites/prize';
import { paragraphs } from '@/core/text/joined';
import type { Question } from '../question';
import { lowUseCodes } from './rules';

export function winnersQuestion(
  kodlar: readonly string[],
  rows: readonly KampanyaSiralamaSatiri[],
  former: readonly KampanyaKazanani[],
): Question {
  const doubtful = lowUseCodes(kodlar, rows);
  const served = former.filter(({ kod, teslimEdildi }) => teslimEdildi && !kodlar.includes(kod));
  return {
    title: `${kodlar.length} kazanan kaydedilsin mi?`,
    text: paragraphs(
      "Her birine 6 haneli teslim PIN'i üretilir; kazanan PIN'i ödülü veren mağazaya söyler, mağaza kuyumcu panelinden doğrulayıp teslim işaretler.",
      doubtful.length > 0 &&
        `Dikkat: ${doubtful.join(', ')} puanının yarısından fazlası uygulamayı yalnız 2 gün açan davetlilerden. Satırı açıp davetlileri incelemen önerilir.`,
      former.length > 0 && 'Önceki seçim ve PIN’ler değişebilir.',
      served.length > 0 &&
        `Dikkat: ${served.map(({ kod }) => kod).join(', ')} ödülünü teslim aldı ama bu seçimde yok. Kaydedersen ödül ikinci kez verilebilir.`,
    ),
    action: 'Kaydet',
  };
}

/** Before a winner's delivered mark is turned to its opposite. */
export function deliveryQuestion(kazanan: KampanyaKazanani, now = Date.now()): Question {
  const { takmaAd, kod, teslimEdildi, sonTeslim, suresiDoldu } = kazanan;
  const name = takmaAd || kod;
  // The server's mark means "not fetched in time": of a delivered prize only the date can tell.
  const expired = sonTeslimDurumu(sonTeslim, !teslimEdildi && suresiDoldu, now)?.doldu;
  if (!teslimEdildi)
    return {
      title: 'Teslim edildi olarak işaretlensin mi?',
      text: paragraphs(
        `${name} — ödül verilmiş sayılır. Kuyumcu bu PIN'le artık teslim yapamaz.`,
        expired && 'Dikkat: bu kazananın teslim süresi dolmuş. Yalnız ödül süresinde verildiyse işaretle.',
      ),
      action: 'Teslim edildi',
    };
  return {
    title: 'Teslim geri alınsın mı?',
    text: expired
      ? `${name} — teslim süresi dolduğu için PIN mağazada geçerli olmaz; kazanan "teslim süresi doldu" görür. Yalnız yanlış işaretlendiyse geri al.`
      : `${name} — PIN mağazada YENİDEN geçerli olur; ödül ikinci kez verilebilir. Yalnız yanlış işaretlendiyse geri al.`,
    action: 'Geri al',
    destructive: true,
  };
}

export const extensionQuestion = (from: number, to: number): Question => ({
  title: `Teslim süresi ${from} → ${to} gün uzatılsın mı?`,
  text: 'Kazananların son teslim tarihi seçimden itibaren yeni süreyle yeniden hesaplanır; süresi dolmuş ama teslim edilmemiş kazananların kodu yeniden geçerli olur. Resmî kurallardaki süre de güncellenir. Süre sonra kısaltılamaz.',
  action: 'Uzat',
});

export const disqualifyQuestion = (kod: string): Question => ({
  title: `${kod} diskalifiye edilsin mi?`,
  text: 'Bu kampanyada puanı sayılmaz ve kazanan olamaz. Sonra geri alabilirsin.',
  action: 'Diskalifiye et',
  destructive: true,
});
