// What the summary page and the price tag say.
import { dayAtNoon } from '@/core/base/calendar';
import { ayniGun } from '@/core/base/clock';
import type { FiyatUrunu, YayinDurumu } from '@/core/feed/types';
import type { GununOzeti, HikayeEtiketi } from '@/core/stories/feed';
import { gunAy } from '@/core/text/days';
import { formatTL, sayiYaz } from '@/core/text/numbers';
import { GUNLER, trBuyuk, trKucuk } from '@/core/text/turkish';

export const fmt = (amount: number) => sayiYaz(amount);

/** A smaller move, in percent, is none to speak of. */
const FLAT = 0.2;
const STATE_WORDS = { acik: 'ŞU AN', durduruldu: 'SON FİYAT', kapali: 'KAPANIŞ' };

export function summaryTexts({ tarih, urunler }: GununOzeti, durum: YayinDurumu['durum'], now: number) {
  const gram = urunler.find(({ id }) => id === '24_AYAR');
  const fark = gram?.fark ?? null;
  const previous = gram && fark !== null ? gram.satis - fark : 0;
  const percent = previous === 0 || fark === null ? 0 : Math.abs((fark / previous) * 100);
  const sentence =
    !fark || percent < FLAT ? 'Altın yatay seyretti' : fark > 0 ? 'Altın yükseldi' : 'Altın geriledi';

  const day = dayAtNoon(tarih);
  const today = day !== null && ayniGun(day, now);
  const dayText =
    day && trBuyuk(`${gunAy({ gun: day.getDate(), ay: day.getMonth() })} ${GUNLER[day.getDay()]}`);
  const change =
    fark === null
      ? ''
      : ` · önceki güne göre ${fark > 0 ? '▲ ' : fark < 0 ? '▼ ' : ''}${fmt(Math.abs(fark))} ₺ (%${sayiYaz(percent, { enAz: 2, binlik: false })})`;
  return {
    heading: today
      ? `BUGÜN · ${STATE_WORDS[durum]}`
      : [dayText, STATE_WORDS.kapali].filter(Boolean).join(' · '),
    sentence: today ? sentence.replace('Altın', 'Altın bugün') : sentence,
    gram: gram && { price: fmt(gram.satis), caption: `24 ayar satış${change}` },
  };
}

/** The points of the day's line in a box of 300 by 64; null when there is no line to draw. */
export function sparklinePoints(seri: number[]): string | null {
  if (seri.length < 2) return null;
  const min = seri.reduce((a, b) => Math.min(a, b));
  const span = seri.reduce((a, b) => Math.max(a, b)) - min || 1;
  return seri
    .map((value, i) => `${(i / (seri.length - 1)) * 300},${58 - ((value - min) / span) * 52}`)
    .join(' ');
}

/** A gram's price is without workmanship, but for 14 karat: there the board's own price has it. */
export const workmanshipNote = ({ code, unit }: FiyatUrunu): string | null =>
  unit === 'gram' && code !== '14_AYAR' ? 'işçilik hariç' : null;

/** `label` says that the price is not current; null while it is. */
export function tagTexts({ miktar, fark = 0 }: HikayeEtiketi, product: FiyatUrunu, label: string | null) {
  const grams = product.unit === 'gram';
  const unitPrice = product.satis + fark;
  const notes =
    fark === 0
      ? [label ?? 'güncel satış', workmanshipNote(product)]
      : [
          `${grams ? 'gramı' : 'adedi'} ${formatTL(unitPrice)}`,
          fark < 0 && `piyasadan ${formatTL(-fark)} ucuz`,
          label,
        ];
  return {
    name: `${String(miktar).replace('.', ',')} ${grams ? 'gr' : 'adet'} ${trKucuk(product.name)}`,
    amount: `≈ ${formatTL(miktar * unitPrice)}`,
    note: notes.filter(Boolean).join(' · '),
  };
}
