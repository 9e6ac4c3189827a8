/*
 * Writes the numbered Turkish rules of a campaign from its own fields, so a changed date, prize or
 * period shows in the text. Moments are written in Turkish time, and the days for entering a code
 * come from the constant in phones.
 */
import { turkishClock } from '@/core/base/clock';
import { VARSAYILAN_DUZENLEYEN } from '@/core/settings';
import { AYLAR } from '@/core/text/turkish';
import { ENTRY_DAYS } from '../phones';
import type { Campaign } from '../records';

/**
 * 21:00 UTC on 31 December 2026 becomes "1 Ocak 2027 00:00".
 */
function written(moment: number): string {
  const { gun, ay, yil, saat } = turkishClock(moment);
  return `${gun} ${AYLAR[ay]} ${yil} ${saat}`;
}

/** Names, dates and numbers stand where they need no Turkish suffix. */
export function officialRules(campaign: Campaign, sponsorName: string): string {
  const { baslangic, bitis, odul, kazananSayisi, teslimGun, kurallarEk } = campaign;
  // A full stop at the end of the prize or sponsor name is cut, since the sentence brings its own.
  // Numbers are given last, so the optional extra rules become number 10 and leave no gap when
  // absent.
  return [
    `Düzenleyen ve sponsor: uygulamanın geliştiricisi ${VARSAYILAN_DUZENLEYEN}.`,
    `Süre: ${written(baslangic)} – ${written(bitis)} (Türkiye saati). Kampanya erken bitirilirse puan sayımı o anda sona erer.`,
    `Ödül: ${odul.replace(/\.$/, '')}.${sponsorName && ` Ödülü veren üye kuyumcu: ${sponsorName.replace(/\.$/, '')}.`}`,
    `Katılım: Ücretsizdir; uygulamayı telefonuna kuran herkes katılabilir. Davet kodu, kurulumdan sonraki ${ENTRY_DAYS} gün içinde ve bir kez girilebilir.`,
    'Puan: Kampanya sürerken kodunu giren ve kampanya bitmeden uygulamayı sonraki bir gün yeniden açan her arkadaşın 1 puandır. Kampanya durdurulmuşken girilen kodlar sayılmaz.',
    `Kazanan: Çekiliş yapılmaz; en çok puanı toplayan ${kazananSayisi > 1 ? `${kazananSayisi} ` : ''}kişi kazanır. Eşitlikte o puana önce ulaşan öne geçer.`,
    'Hile: Sahte ya da otomatik kurulumlarla yapılan davetler geçersiz sayılır; hile yapan katılımcı diskalifiye edilebilir.',
    `Teslim: Kazanan, uygulamadaki 6 haneli teslim kodunu mağazada söyleyerek ödülünü seçimden itibaren ${teslimGun} gün içinde alır. Süre son gün 23:59'da biter; süresinde alınmayan ödülün hakkı düşer.`,
    'Apple ve Google bu kampanyanın sponsoru değildir ve hiçbir şekilde ilgili değildir.',
    ...(kurallarEk ? [`Ek kurallar: ${kurallarEk}`] : []),
  ]
    .map((rule, i) => `${i + 1}. ${rule}`)
    .join('\n\n');
}
