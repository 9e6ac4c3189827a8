import { ApiHatasi } from '@/core/api/client';
import { readRecords, textOrNumber } from '@/core/base/readers';
import { duzAd } from '@/core/text/server-text';

export const KUYUMCU_CIFT_KODU = 'KUYUMCU_CIFT';

const NEDENLER = { telefon: 'aynı telefon', ad: 'aynı ad' };

interface CiftEs {
  id: number;
  name: string;
  phone: string;
  nedenler: (keyof typeof NEDENLER)[];
}

/** The jewelers that the server takes a new one for; null for any other failure. */
export function kuyumcuCiftEsleri(error: unknown): CiftEs[] | null {
  if (!(error instanceof ApiHatasi) || error.kod !== KUYUMCU_CIFT_KODU) return null;
  const esler = (readRecords(error.govde.eslesen) ?? []).map(({ id, name, phone, nedenler, neden }) => ({
    id: Number(id),
    name: duzAd(name) ?? '',
    phone: textOrNumber(phone) ?? '',
    nedenler: (Array.isArray(nedenler) && nedenler.length > 0 ? nedenler : [neden]).filter(
      (each) => each === 'telefon' || each === 'ad',
    ),
  }));
  return esler.length > 0 ? esler : null;
}

function esYazi({ name, phone, nedenler }: CiftEs): string {
  const ayrinti = [phone, nedenler.map((neden) => NEDENLER[neden]).join(' ve ')].filter(Boolean).join(', ');
  return `${name || 'Adsız kayıt'}${ayrinti && ` (${ayrinti})`}`;
}

export function kuyumcuCiftSorusu(esler: CiftEs[]): { baslik: string; metin: string } {
  const satirlar = esler.map(esYazi);
  const soru = 'Yine de yeni kayıt açılsın mı?';
  return {
    baslik: 'Kayıtlı kuyumcu var',
    metin:
      satirlar.length === 1
        ? `Bu bilgilerle kayıtlı kuyumcu var: ${satirlar[0]}. ${soru}`
        : `Bu bilgilerle kayıtlı kuyumcular var:\n• ${satirlar.join('\n• ')}\n\n${soru}`,
  };
}
