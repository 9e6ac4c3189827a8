export const DEMO_WARNINGS = [
  { kod: 'ters', tur: 'k', metin: 'Çeyrek altının alışı satışından yüksek görünüyor' },
  { kod: 'sapma', tur: 's', metin: 'Gram altın piyasadan %1,8 uzak' },
  { kod: 'sapma', tur: 's', metin: 'Ata lira piyasadan %2,1 uzak' },
];

/** The health of the gold prices' source, as the admin is told of it. */
export class PriceSource {
  warnings: typeof DEMO_WARNINGS = [];
}
