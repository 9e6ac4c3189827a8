import { phoneClock } from '@/core/base/clock';
import { positiveNumber } from '@/core/base/readers';
import { hesapTL } from '@/core/bill/amounts';
import { singleLine } from '../bills/lines';
import { kayitAni, kayitToplamlari, type SakliAdisyon } from '../bills/record';
import { hesapOkunan } from '../numbers';

const join = (separator: string, ...parts: (string | number | null)[]) =>
  parts.filter(Boolean).join(separator);

/** A bill in the history. What can't be read is left out. */
export function adisyonYazilari(adisyon: SakliAdisyon) {
  const an = kayitAni(adisyon);
  const saat = an && phoneClock(an).saat;
  const no = positiveNumber(adisyon.makbuzNo);
  const ozet = singleLine(adisyon.ozet, 200);
  const { net } = kayitToplamlari(adisyon);
  const eksi = net < 0;
  const head = join(' · ', saat, no && `No ${no}`);
  const tutar = hesapTL(net);
  return {
    satir: join('  ·  ', head, ozet) || '—',
    tutar,
    eksi,
    okunan: join(
      ': ',
      join(', ', saat, no && `makbuz ${no}`, ozet),
      `${eksi ? 'eksi ' : ''}${hesapOkunan(Math.abs(net))}`,
    ),
    soru: `${join(' · ', head, tutar)}\nBu kayıt geri alınamaz.`,
  };
}
