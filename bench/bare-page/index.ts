import { readRecords } from '@/core/base/readers';
import { formatTL } from '@/core/text/numbers';
import { listen } from '@/platform/documents-client';

// The least that can be done with a new price: the client hears it, one text shows it.
listen(
  'app/prices',
  (belge) => {
    const satir = readRecords(belge?.prices)?.find(({ id }) => id === 'CEYREK');
    document.getElementById('root')!.textContent = formatTL(Number(satir?.sell));
  },
  (hata) => {
    throw hata;
  },
);
