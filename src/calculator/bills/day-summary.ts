// The text that a jeweler sends in the evening.
import { dayAtNoon } from '@/core/base/calendar';
import { phoneClock } from '@/core/base/clock';
import { positiveNumber, readRecords } from '@/core/base/readers';
import { binde, hesapTL } from '@/core/bill/amounts';
import { makbuzNoYaz } from '@/core/bill/receipt';
import type { Yon } from '@/core/bill/types';
import { sayiYaz } from '@/core/text/numbers';
import { uzunTarih } from '@/core/text/times';
import { GUNLER, trKucuk } from '@/core/text/turkish';
import { tarihSaat } from '../numbers';
import { isoGun } from './days';
import { type AdisyonKalemi, gecerliKalemler, singleLine } from './lines';
import { kayitAni, kayitToplamlari, OZET_AZAMI, type SakliAdisyon } from './record';

interface GunSonuGirdisi {
  gun: string;
  adisyonlar: readonly unknown[];
  dukkan?: string | null;
  eksikOlabilir?: boolean;
  simdi?: Date | number;
}

export interface GunSonuOzeti {
  gun: string;
  adisyonSayisi: number;
  satisToplam: number;
  alisToplam: number;
  nakitAlinan: number;
  nakitVerilen: number;
  /** Bills whose lines are not known. */
  ayrintisiz: number;
  metin: string;
}

/** One side's products or payments, added up by name and unit, the largest amount first. */
function merged(kalemler: readonly AdisyonKalemi[], yon: Yon, odeme?: true): AdisyonKalemi[] {
  const sums = new Map<string, AdisyonKalemi>();
  for (const kalem of kalemler) {
    if (kalem.yon !== yon || kalem.odeme !== odeme) continue;
    const key = JSON.stringify([trKucuk(kalem.ad), kalem.birim]);
    const sum = sums.get(key);
    sums.set(
      key,
      sum ? { ...sum, miktar: sum.miktar + kalem.miktar, tutar: sum.tutar + kalem.tutar } : kalem,
    );
  }
  return [...sums.values()].sort((a, b) => b.tutar - a.tutar);
}

function urunSatiri({ ad, miktar, birim, tutar }: AdisyonKalemi): string {
  const quantity = Number.isFinite(binde(miktar)) ? sayiYaz(binde(miktar), { enCok: 3 }) : '—';
  return `• ${ad} — ${quantity}${birim && ` ${birim}`} — ${hesapTL(tutar)}`;
}

const section = (title: string, lines: string[]) => (lines.length > 0 ? [title, ...lines] : []);

const dokum = (kalemler: readonly AdisyonKalemi[]): string[] => [
  ...section('Satış', merged(kalemler, 'satis').map(urunSatiri)),
  ...section('Alış (bozdurma / takas)', merged(kalemler, 'alis').map(urunSatiri)),
  ...section('Ödemeler', [
    ...merged(kalemler, 'alis', true).map(({ ad, tutar }) => `• ${ad} ile alınan — ${hesapTL(tutar)}`),
    ...merged(kalemler, 'satis', true).map(
      ({ ad, tutar }) => `• Müşteriye verilen (${trKucuk(ad)}) — ${hesapTL(tutar)}`,
    ),
  ]),
];

function ayrintisizNotu(ayrintisiz: number, count: number): string {
  if (ayrintisiz === 0) return '';
  return ayrintisiz === count
    ? '(Bu günün adisyonları bu özellikten önce kaydedildiği için kalem ayrıntısı yok; özetleri aşağıdaki listede.)'
    : `(${ayrintisiz} adisyon bu özellikten önce kaydedildiği için dökümde yok; üstteki toplamlara dahildir, özetleri aşağıdaki listede.)`;
}

function adisyonSatiri({ kayit, an }: { kayit: SakliAdisyon; an: Date }): string {
  const { satisToplam, alisToplam } = kayitToplamlari(kayit);
  const no = positiveNumber(kayit.makbuzNo);
  return [
    phoneClock(an).saat,
    no !== null && `No ${makbuzNoYaz(no)}`,
    singleLine(kayit.ozet, OZET_AZAMI),
    satisToplam > 0 && `satış ${hesapTL(satisToplam)}`,
    alisToplam > 0 && `alış ${hesapTL(alisToplam)}`,
    satisToplam <= 0 && alisToplam <= 0 && 'yalnız ödeme',
  ]
    .filter(Boolean)
    .join(' · ');
}

function uzunGun(gun: string): string {
  const noon = dayAtNoon(gun);
  return noon ? `${uzunTarih(noon)} ${GUNLER[noon.getDay()]}` : gun;
}

export function gunSonu(girdi: GunSonuGirdisi): GunSonuOzeti {
  const { gun, adisyonlar, dukkan, eksikOlabilir = false, simdi = Date.now() } = girdi;
  const selected = (readRecords(adisyonlar) ?? [])
    .flatMap((kayit) => {
      const an = kayitAni(kayit);
      return an && gun !== '' && isoGun(an) === gun ? [{ kayit, an }] : [];
    })
    .sort((a, b) => a.an.getTime() - b.an.getTime());
  const adisyonSayisi = selected.length;
  const totals = selected.map(({ kayit }) => kayitToplamlari(kayit));
  const sum = (field: keyof (typeof totals)[number]) => totals.reduce((all, each) => all + each[field], 0);
  const satisToplam = sum('satisToplam');
  const alisToplam = sum('alisToplam');
  const nakitAlinan = sum('nakitAlinan');
  const nakitVerilen = sum('nakitVerilen');
  const ikram = sum('ikramToplam');
  const lists = selected.map(({ kayit }) => gecerliKalemler(kayit.kalemler));
  const ayrintisiz = lists.filter((list) => list === null).length;

  const ad = singleLine(dukkan, 80);
  const paragraphs = [
    [`${ad && `${ad} · `}GÜN SONU ÖZETİ`, uzunGun(gun)],
    [
      `Adisyon sayısı: ${adisyonSayisi}`,
      `Toplam satış: ${hesapTL(satisToplam)}`,
      `Toplam alış (bozdurma / takas): ${hesapTL(alisToplam)}`,
      nakitAlinan > 0 && `Alınan ödeme: ${hesapTL(nakitAlinan)}`,
      nakitVerilen > 0 && `Müşteriye verilen: ${hesapTL(nakitVerilen)}`,
      Math.abs(ikram) >= 0.005 && `İkram (müşteri lehine, fiyatlara dahil): ${hesapTL(ikram)}`,
    ],
    adisyonSayisi > 0
      ? [
          'KALEM DÖKÜMÜ',
          ...dokum(lists.flatMap((list) => list ?? [])),
          ayrintisizNotu(ayrintisiz, adisyonSayisi),
        ]
      : [],
    section('ADİSYONLAR', selected.map(adisyonSatiri)),
    [
      eksikOlabilir &&
        'Not: Telefonda yalnız son adisyonlar saklandığı için bu günün ilk adisyonları silinmiş olabilir.',
    ],
    [
      `Hazırlandı: ${tarihSaat(simdi)}`,
      'Hızlı Hesap kayıtlarından; kayıtlar yalnız bu telefonda tutulur. Bilgi amaçlıdır.',
    ],
  ];
  const metin = paragraphs
    .map((lines) => lines.filter(Boolean).join('\n'))
    .filter(Boolean)
    .join('\n\n');
  return { gun, adisyonSayisi, satisToplam, alisToplam, nakitAlinan, nakitVerilen, ayrintisiz, metin };
}
