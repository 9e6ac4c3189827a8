// The two order selectors: what each offers, sends and says.
import {
  DIGER_SIRA_ADI,
  DIGER_SIRALARI,
  type DigerSira,
  digerSiraCoz,
  PREMIUM_SIRA_ADI,
  PREMIUM_SIRALARI,
  type PremiumSira,
  premiumSiraCoz,
} from '@/core/members/directory-order';
import type { PaketAyarCevabi, SiraOgesi } from '../packages/answer';

export interface SiraOnizlemesi {
  ogeler: SiraOgesi[];
  toplam?: number;
}

export interface SiraTanimi<Kip extends string> {
  baslik: string;
  secenekler: readonly Kip[];
  ad: Record<Kip, string>;
  coz(ayar: unknown): Kip;
  govde(kip: Kip): object;
  aciklama: Record<Kip, string>;
  onayAciklama: Record<Kip, string>;
  onayNot: string;
  ortakNot: string;
  onizleme(cevap: PaketAyarCevabi): SiraOnizlemesi;
  onizlemeEtiket: string;
  erisimAdi: string;
  /** A server that lacks this mode answers its dry run with 400. */
  yeniKip(kip: Kip): boolean;
}

export const PREMIUM_TANIMI = (yeniKipler: boolean): SiraTanimi<PremiumSira> => ({
  baslik: 'Premium sıralaması',
  secenekler: yeniKipler ? PREMIUM_SIRALARI : ['sabit', 'donusumlu'],
  ad: PREMIUM_SIRA_ADI,
  coz: premiumSiraCoz,
  govde: (premiumSira) => ({ premiumSira }),
  aciklama: {
    sabit:
      'Premiumlar senin belirlediğin sırada: kuyumcu kartındaki 📌 Sabitle ve ▲▼ ile; sabitlenmeyenler ardından, ada göre.',
    donusumlu:
      'Premiumlar her gün bir sıra kayar; her premium sırayla en üste çıkar. Kart sırası (📌) ve öne çıkan seçimi bu sıraya girmez.',
    karisik:
      'Premiumların sırası her gün karışık: gün boyu herkes aynı sırayı görür, ertesi gün yeni sıra. Kart sırası (📌) ve öne çıkan seçimi bu sıraya girmez.',
    takipci:
      'Premiumlar takipçi sayısına göre: en çok takip edilen üstte; eşitse mevcut sabit sıra kaydı, sonra ad (sabit sıra yalnız Sabit kipte verilir).',
  },
  onayAciklama: {
    sabit:
      'Premiumlar kuyumcu kartındaki sabit sıraya (📌) göre, sonra ada göre dizilir; her gün aynı kalır.',
    donusumlu: 'Premiumlar her gün bir sıra kayar; bugün en üstte olan yarın aşağı iner.',
    karisik:
      'Premiumlar her gün karışık sıralanır; gün boyu herkes aynı sırayı görür, ertesi gün sıra yenilenir.',
    takipci:
      'Premiumlar takipçi sayısına göre dizilir (en çok takip edilen üstte; eşitse mevcut sabit sıra kaydı, sonra ad); sayılar değiştikçe sıra kendiliğinden değişir.',
  },
  onayNot:
    'Rehber, hikâye halkası ve site birkaç dakika içinde bu sıraya geçer; tanıtım metinleri de buna göre yazılır.',
  ortakNot: 'Her seçenekte premiumlar ÜYE’lerin üstündedir.',
  onizleme: (cevap) => ({ ogeler: cevap.premiumSirasi }),
  onizlemeEtiket: 'Bugün',
  erisimAdi: 'Premium sıralaması',
  yeniKip: (kip) => kip === 'takipci',
});

export const DIGER_TANIMI: SiraTanimi<DigerSira> = {
  baslik: 'Diğer kuyumcuların sırası',
  secenekler: DIGER_SIRALARI,
  ad: DIGER_SIRA_ADI,
  coz: digerSiraCoz,
  govde: (digerSira) => ({ digerSira }),
  aciklama: {
    alfabetik:
      'ÜYE’ler ve rehber kayıtları ada göre (alfabetik); kuyumcu kartında 📌 ile sabitlenenler önce.',
    karisik:
      'ÜYE’ler ve rehber kayıtları her gün karışık: gün boyu herkes aynı sırayı görür, ertesi gün yeni sıra. Kart sırası (📌) bu sıraya girmez.',
    takipci:
      'ÜYE’ler ve rehber kayıtları takipçi sayısına göre: en çok takip edilen üstte; eşitse alfabetik (mevcut sabit sıra kaydı olanlar önce; sabit sıra yalnız Alfabetik kipte verilir).',
  },
  onayAciklama: {
    alfabetik:
      'ÜYE’ler ve rehber kayıtları yeniden ada göre dizilir (📌 sabitlenenler önce); her gün aynı kalır.',
    karisik:
      'ÜYE’ler ve rehber kayıtları her gün karışık sıralanır; gün boyu herkes aynı sırayı görür, ertesi gün sıra yenilenir.',
    takipci:
      'ÜYE’ler ve rehber kayıtları takipçi sayısına göre dizilir (en çok takip edilen üstte; eşitse alfabetik); sayılar değiştikçe sıra kendiliğinden değişir.',
  },
  onayNot: 'Rehber, hikâye halkası ve site birkaç dakika içinde bu sıraya geçer.',
  ortakNot: 'Sıra grubun kendi içinde: premiumlar hep önde, rehber kayıtları hep sonda.',
  onizleme: (cevap) => ({ ogeler: cevap.uyeSirasi, toplam: cevap.uyeSayisi?.standart }),
  onizlemeEtiket: 'Bugün ÜYE’ler',
  erisimAdi: 'Diğer kuyumcuların sırası',
  yeniKip: (kip) => kip === 'takipci',
};
