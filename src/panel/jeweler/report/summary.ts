// The last 30 days of a shop, as the monthly report's card, picture and text tell them.
import { addDays } from '@/core/base/calendar';
import { phoneClock } from '@/core/base/clock';
import { donemYaz, gunCoz, raporSayi } from '@/core/members/monthly-report';
import type { VitrinUrunu } from '@/core/members/showcase';
import {
  enCoklar,
  type MagazaIstatistigi,
  type SiraliUrun,
  sum,
  ulasanSayisi,
  urunBakilmasi,
} from '@/core/members/statistics';
import type { HikayeIstatistigi } from '@/core/stories/lists';
import { yogunGunler } from '../statistics/weekdays';

/** Null is a figure that is not counted for this shop. */
export interface AylikRapor {
  donemYazi: string;
  gor: number;
  arayan: number;
  wa: number;
  webIg: number;
  ulasan: number;
  yol: number | null;
  /** Products that have left the showcase count too. */
  urunBakilma: number | null;
  enCokBakilan: SiraliUrun[];
  hikayeIzlenme: number | null;
  enYogunGun: string | null;
  bos: boolean;
}

function donemYazisi({ gunluk30 }: MagazaIstatistigi, now: Date | number): string {
  const ilk = gunCoz(gunluk30[0]?.date);
  const son = gunCoz(gunluk30.at(-1)?.date);
  return ilk && son ? donemYaz(ilk, son) : donemYaz(phoneClock(addDays(now, -29)), phoneClock(now));
}

export function aylikRaporOzeti(
  stats: MagazaIstatistigi,
  urunler: readonly VitrinUrunu[],
  hikayeler: Pick<HikayeIstatistigi, 'ay'> | null | undefined,
  now: Date | number = Date.now(),
): AylikRapor {
  const { view: gor, call: arayan, wa, web, ig, yol = null } = stats.month;
  const ulasan = ulasanSayisi(stats.month);
  const bakilmalar = Object.values(stats.urunBakilma ?? {}).map(({ month }) => month);
  const urunBakilma = bakilmalar.length > 0 ? sum(bakilmalar) : null;
  const ay = hikayeler?.ay;
  const hikayeIzlenme = ay && ay.hikaye > 0 ? ay.gor : null;
  return {
    donemYazi: donemYazisi(stats, now),
    gor,
    arayan,
    wa,
    webIg: web + ig,
    ulasan,
    yol,
    urunBakilma,
    enCokBakilan: enCoklar(urunler, (urun) => urunBakilmasi(stats, urun, 'month')).slice(0, 3),
    hikayeIzlenme,
    enYogunGun: yogunGunler(stats.gunluk30)[0]?.ad ?? null,
    bos: !(gor || ulasan || yol || urunBakilma || hikayeIzlenme),
  };
}

export function raporKutulari(ozet: AylikRapor): { ad: string; deger: number }[] {
  const kutular: [string, number | null][] = [
    ['Arayan', ozet.arayan],
    ['WhatsApp', ozet.wa],
    ['Web · Instagram', ozet.webIg > 0 ? ozet.webIg : null],
    ['Yol tarifi', ozet.yol || null],
    ['Ürün bakılma', ozet.urunBakilma],
    ['Hikâye izlenmesi', ozet.hikayeIzlenme],
  ];
  return kutular.flatMap(([ad, deger]) => (deger === null ? [] : { ad, deger }));
}

export function aylikRaporMetni(ozet: AylikRapor, magaza: string, uygulama: string): string {
  const urunler = ozet.enCokBakilan.map(({ ad, n }) => `${ad} (${raporSayi(n)})`);
  return [
    `📊 ${magaza} · Aylık rapor`,
    `${ozet.donemYazi} (son 30 gün)`,
    '',
    `👀 Mağazayı görüntüleyen: ${raporSayi(ozet.gor)} kişi`,
    ...raporKutulari(ozet).map(({ ad, deger }) => `• ${ad}: ${raporSayi(deger)}`),
    ...(urunler.length > 0 ? [`💍 En çok bakılan: ${urunler.join(', ')}`] : []),
    ...(ozet.enYogunGun ? [`📅 En yoğun gün: ${ozet.enYogunGun}`] : []),
    '',
    `${uygulama} uygulaması`,
  ].join('\n');
}
