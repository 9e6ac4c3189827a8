// What a shop's figures mean, in sentences. Shares are compared in whole numbers, so that a border case falls right.

import { raporSayi } from '@/core/members/monthly-report';
import type { VitrinUrunu } from '@/core/members/showcase';
import {
  type Donem,
  type DonemSayilari,
  type MagazaIstatistigi,
  sum,
  ulasanSayisi,
  urunBakilmasi,
} from '@/core/members/statistics';

/** Plain text, and runs that stand out in a colour of the theme. */
export type Line = (string | { text: string; tone: 'accent' | 'up' | 'down' })[];

export const strong = (text: string) => ({ text, tone: 'accent' as const });

/** The daily views of the last 7 days against those of the 23 before: the same for both ranges. */
function trend({ week, month }: MagazaIstatistigi): Line {
  const earlier = month.view - week.view;
  if (earlier / 23 <= 0.2) return [];
  const change = ((23 * week.view - 7 * earlier) * 100) / (7 * earlier);
  const rising = change >= 0;
  return [
    ' ',
    { text: `(${rising ? '▲' : '▼'} %${Math.round(Math.abs(change))})`, tone: rising ? 'up' : 'down' },
  ];
}

function mainChannel({ wa, call, web, ig }: DonemSayilari): string {
  const most = Math.max(wa, call, web, ig);
  return most === wa ? 'WhatsApp' : most === call ? 'telefon' : most === web ? 'web sitesi' : 'Instagram';
}

export function summaryLines(
  stats: MagazaIstatistigi,
  donem: Donem,
  urunler: readonly VitrinUrunu[],
): Line[] {
  const { view, yol = 0 } = stats[donem];
  if (view <= 0)
    return [
      [
        'Bu dönemde henüz görüntülenme yok. Mağaza bilgilerini güncel tutmak ve vitrinine ürün eklemek rehberde öne çıkmanı sağlar.',
      ],
    ];
  const ulasan = ulasanSayisi(stats[donem]);
  const bakilma = sum(urunler.map((urun) => urunBakilmasi(stats, urun, donem)));
  const begeni = sum(urunler.map(({ likes = 0 }) => likes));
  const good: Line = ulasan * 10 >= view ? [{ text: ' · iyi oran', tone: 'up' }] : [];
  const lines: (Line | false)[] = [
    [strong(`${raporSayi(view)} kişi`), ' mağazanı görüntüledi', ...trend(stats), '.'],
    ulasan > 0
      ? [
          strong(`${raporSayi(ulasan)} kişi`),
          ' seninle iletişime geçti — çoğu ',
          strong(mainChannel(stats[donem])),
          ' üzerinden.',
        ]
      : ['Bu dönemde iletişim kaydı yok — telefon ve WhatsApp bilgin güncel mi?'],
    ulasan > 0 &&
      view >= 1.5 * ulasan && [
        'Her ',
        strong(`${raporSayi(Math.round(view / ulasan))} ziyaretçiden 1'i`),
        ' sana ulaştı',
        ...good,
        '.',
      ],
    yol > 0 && [strong(`${raporSayi(yol)} kişi`), ' mağazana yol tarifi aldı.'],
    bakilma > 0 && ['Vitrin ürünlerine ', strong(`${raporSayi(bakilma)} kez`), ' yakından bakıldı.'],
    begeni > 0 && ['Vitrinindeki ürünler ', strong(`${raporSayi(begeni)} beğeni`), ' aldı.'],
  ];
  return lines.filter((line) => line !== false);
}

export const lineText = (line: Line): string =>
  line.map((run) => (typeof run === 'string' ? run : run.text)).join('');
