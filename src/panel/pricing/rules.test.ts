import { fiyatYayiniCoz } from '@/core/api/admin/publication';
import { hesapAyarCoz } from '@/core/bill/quick-settings';
import { fiyatSaatiHatasi } from '@/core/feed/hours';
import { acilisBeklemesi, ayrilmaEki, sureSecimi, yayindaMi } from './feed/rules';
import { degerlendir, hucreKoy, hucreyeYaz, taslakKur } from './treats/draft';

test('the suffix after a clock time', () => {
  const times = ['14:00', '09:30', '10:00', '20:00', '12:40', '11:05', '00:00', ''];
  expect(times.map(ayrilmaEki).join('')).toBe("'ten'dan'dan'den'tan'ten'dan'den");
});

test('the reopening choice of a stored stop, and the wait for it', () => {
  const at = (time: string) => `2026-12-10T${time}Z`;
  const choice = (otomatikAc: string | null) =>
    sureSecimi(fiyatYayiniCoz({ fiyatYayini: { baslangic: at('10:00:00'), otomatikAc } }).fiyatYayini);
  expect([null, at('10:30:40'), at('10:45:00'), 'x'].map(choice)).toEqual([0, 30, null, null]);
  const due = Date.parse(at('10:00:00'));
  expect([due + 9, due - 1000, 0].map((now) => acilisBeklemesi(at('10:00:00'), now))).toEqual([
    5000, 6000, 2e9,
  ]);
});

test('a reopening that was chosen in the middle of a stop is found there when its answer is lost', () => {
  const inMinutes = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();
  const stop = { durduruldu: true, baslangic: inMinutes(-50), otomatikAc: inMinutes(15) };
  const found = (otomatikDk: number) => yayindaMi(fiyatYayiniCoz({ fiyatYayini: stop }), { otomatikDk });
  expect([15, 30, 0].map(found)).toEqual([true, false, false]);
});

test.each([
  ['00:00', '23:59', null],
  ['9:00', '14:00', 'Cumartesi için saatleri SS:DD biçiminde girin (örn. 09:00).'],
  ['09:00', '24:00', 'Cumartesi için saatleri SS:DD biçiminde girin (örn. 09:00).'],
  ['09:00', '09:00', 'Cumartesi için kapanış saati açılıştan sonra olmalı (09:00 – 09:00).'],
])('hidden hours %s to %s', (openTime, closeTime, fault) => {
  const closed = { open: false };
  const saturday = { open: true, openTime, closeTime };
  expect(fiyatSaatiHatasi({ enabled: false, weekday: closed, saturday, sunday: closed })).toBe(fault);
});

test.each([
  ['22_AYAR', '-25', -1, '25'],
  ['22_AYAR', '12,5', 1, '12'],
  ['USDTRY', '0.1234', 1, '0,123'],
  ['GUMUSTRY', '−1,2,55', -1, '1,25'],
])('typing into %s: %s', (code, typed, isaret, metin) => {
  expect(hucreyeYaz(code, { isaret: 1, metin: '' }, typed)).toEqual({ isaret, metin });
});

test('only what was changed is judged, and unseen codes travel back', () => {
  const ikram = { '24_AYAR': { satis: -3000, alis: 0 }, ESKI: { satis: -1, alis: 0 } };
  const stored = hesapAyarCoz({ ikram, ondortAlis: { milyem: 0.69, hasAlis: 3000 } });
  const rows = [
    { code: '24_AYAR', name: '', birim: '', satis: 2950, alis: 1000 },
    { code: '14_AYAR', name: '', birim: '', satis: 2000, alis: null },
  ];
  const draft = taslakKur(ikram, ['24_AYAR', '14_AYAR']);
  const judge = (milyem: string, taslak = draft) => degerlendir(stored, taslak, milyem, rows);
  expect(judge('0,690')).toMatchObject({ changed: false, faulty: false, liste: ikram });
  expect(judge('0,690', hucreKoy(draft, '24_AYAR', 'satis', { isaret: -1, metin: '2950' })).faulty).toBe(
    true,
  );
  expect(judge('0,29').ondort.hata).toMatch(/^0,300 ile/);
  expect(judge('0,7').ondort.hata).toMatch(/≈ 2\.100\s₺.*2\.000\s₺/);
  expect(judge('0,56').cell(rows[1]!, 'alis').caption).toMatch(/^1\.680\s₺/);
  expect(judge('').cell(rows[1]!, 'alis').caption).toBe('alış kapalı');
});
