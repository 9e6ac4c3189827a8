// The package's rights and how much of each is in use, as chips.
import { finiteNumber } from '@/core/base/readers';
import { hakZamaniYazi, type PaketBilgisi, type Sinir, sinirSayi } from '@/core/members/packages';
import { sayiYaz } from '@/core/text/numbers';

export interface HakCipi {
  k: 'vitrin' | 'hikaye' | 'calisan';
  etiket: string;
  deger: string;
  uyari: boolean;
  okunan: string;
  /** The tab that a tap opens. */
  hedef: 'vitrin' | 'hesap';
  /** Shown under the chips. */
  not?: string;
}

/** A server's package is taken as it comes: what is no number in it counts as 0. */
const count = (value: unknown) => finiteNumber(value) ?? 0;
const limit = (sinir: Sinir): Sinir => (sinir === 'sinirsiz' ? sinir : count(sinir));

const share = (used: number, sinir: Sinir) =>
  `${sayiYaz(used)}/${sinir === 'sinirsiz' ? '∞' : sayiYaz(sinir)}`;
const spokenLimit = (sinir: Sinir) => (sinir === 'sinirsiz' ? 'sınırsız' : `sınır ${sayiYaz(sinir)}`);

const vitrinCipi = (used: number, sinir: Sinir): HakCipi => ({
  k: 'vitrin',
  etiket: 'Vitrin',
  deger: share(used, sinir),
  uyari: used >= sinirSayi(sinir),
  okunan: `Vitrin: ${sayiYaz(used)} ürün, ${spokenLimit(sinir)}`,
  hedef: 'vitrin',
});

function hikayeCipi(kalan: number, sonraki: unknown, simdi: number): HakCipi {
  const cip = { k: 'hikaye', etiket: 'Hikâye', hedef: 'vitrin', uyari: false } as const;
  if (kalan >= 100) return { ...cip, deger: '∞', okunan: 'Hikâye: sınırsız' };
  if (kalan > 0)
    return { ...cip, deger: sayiYaz(kalan), okunan: `Hikâye: bugün ${sayiYaz(kalan)} hakkın var` };
  const zaman = hakZamaniYazi(sonraki, simdi);
  return {
    ...cip,
    deger: '0',
    uyari: true,
    okunan: zaman ? `Hikâye hakkın doldu, yeni hak ${zaman}` : 'Hikâye hakkın doldu, yarın yenilenir',
    not: zaman ? `Yeni hikâye hakkın ${zaman}` : 'Hikâye hakkın yarın yenilenir',
  };
}

const calisanCipi = (used: number, sinir: Sinir): HakCipi => ({
  k: 'calisan',
  etiket: 'Çalışan',
  deger: share(used, sinir),
  uyari: false,
  okunan: `Çalışan hesabı: ${sayiYaz(used)}, ${spokenLimit(sinir)}`,
  hedef: 'hesap',
});

export function hakCipleri(
  paket: PaketBilgisi | null,
  calisanGoster: boolean,
  simdi = Date.now(),
): HakCipi[] {
  if (!paket) return [];
  const { ozellik, sinir, kullanim, kalanHikaye, sonrakiHikaye } = paket;
  const cipler: HakCipi[] = [];
  if (kullanim && ozellik.vitrin) cipler.push(vitrinCipi(count(kullanim.vitrin), limit(sinir.vitrin)));
  if (ozellik.hikaye && kalanHikaye != null)
    cipler.push(hikayeCipi(sinirSayi(limit(kalanHikaye)), sonrakiHikaye, simdi));
  if (calisanGoster && kullanim && limit(sinir.calisan) !== 0)
    cipler.push(calisanCipi(count(kullanim.calisan), limit(sinir.calisan)));
  return cipler;
}
