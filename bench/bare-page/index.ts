import { readRecords } from '@/core/base/readers';
import { formatTL } from '@/core/text/numbers';
import { listen } from '@/platform/documents/documents-client';

// The least that can be done with a new price: the client hears it, one text shows it.
listen(
  'app/prices',
  (board) => {
    const row = readRecords(board?.prices)?.find(({ id }) => id === 'CEYREK');
    document.getElementById('root')!.textContent = formatTL(Number(row?.sell));
  },
  (error) => {
    throw error;
  },
);
