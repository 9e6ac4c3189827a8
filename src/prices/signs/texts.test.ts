import type { YayinDurduruldu, YayinKapali } from '@/core/feed/types';
import { acilisSatiri, durmaMetni, kapanisEtiketi, sonDogruFiyat, tabelaUstYazi } from './texts';

// 8 March 2025 is a Saturday; the moments are read on the phone's own clock, whatever its time zone.
const an = (gun: number, saat: number, dakika = 0) => new Date(2025, 2, gun, saat, dakika);

const kapali = (kapanis: Date | string | undefined, ne?: 'bugun' | 'yarin' | 'gun'): YayinKapali => ({
  durum: 'kapali',
  tabela: true,
  kapanis: kapanis instanceof Date ? kapanis.toISOString() : kapanis,
  acilis: ne ? { gun: 'Pazartesi', saat: '09:30', ne } : null,
});

test.each([
  [
    'a Sunday',
    kapali(an(8, 18), 'yarin'),
    an(9, 11),
    'BUGÜN PAZAR',
    'CUMARTESİ 18:00 KAPANIŞ FİYATLARI',
    'Yarın',
  ],
  [
    'a Monday off',
    kapali(an(8, 18), 'gun'),
    an(10, 11),
    'BUGÜN PAZARTESİ',
    'CUMARTESİ 18:00 KAPANIŞ FİYATLARI',
    'Pazartesi',
  ],
  [
    'the evening',
    kapali(an(8, 18), 'gun'),
    an(8, 21),
    'FİYAT YAYINI',
    'BUGÜN 18:00 KAPANIŞ FİYATLARI',
    'Pazartesi',
  ],
  [
    'an early morning',
    kapali(an(9, 18), 'bugun'),
    an(10, 7),
    'FİYAT YAYINI',
    'PAZAR 18:00 KAPANIŞ FİYATLARI',
    'Bugün',
  ],
  [
    'an early morning, with the board of the evening before',
    kapali(an(9, 18), 'yarin'),
    an(10, 7),
    'FİYAT YAYINI',
    'PAZAR 18:00 KAPANIŞ FİYATLARI',
    'Bugün',
  ],
])('the closed sign on %s', (_, yayin, simdi, ust, etiket, gun) => {
  expect(tabelaUstYazi(yayin, simdi)).toBe(ust);
  expect(kapanisEtiketi(yayin, simdi.getTime())).toBe(etiket);
  expect(acilisSatiri(yayin, simdi)).toEqual({ on: `Açılış: ${gun} `, saat: '09:30' });
});

test.each([undefined, 'dün akşam'])(
  'a closing time of %p names no day, and no opening gives no line',
  (kapanis) => {
    const yayin = kapali(kapanis);
    expect(tabelaUstYazi(yayin)).toBe('FİYAT YAYINI');
    expect(kapanisEtiketi(yayin)).toBeNull();
    expect(acilisSatiri(yayin)).toBeNull();
  },
);

const durdu = (alanlar: Partial<YayinDurduruldu>): YayinDurduruldu => ({
  durum: 'durduruldu',
  tabela: true,
  otomatikAc: null,
  siteTv: true,
  alarmDurdur: true,
  ...alanlar,
});

test('a stop is explained by the chamber itself, else by its reason', () => {
  expect(durmaMetni(durdu({ neden: 'oynak' }))).toMatch(/^Piyasada çok sert hareket var/);
  expect(durmaMetni(durdu({ neden: 'bakim' }))).toMatch(/^Fiyat sistemimizde planlı bakım/);
  expect(durmaMetni(durdu({ neden: 'ozel' }))).toMatch(/^Piyasa kaynağımızda bir aksaklık var/);
  expect(durmaMetni(durdu({ neden: 'oynak', mesaj: 'Elektrik kesintisi var.' }))).toBe(
    'Elektrik kesintisi var.',
  );
});

test('the last correct price is the board’s, or else the one at the stop', () => {
  const dun = durdu({ baslangic: an(7, 17, 42).toISOString() });
  expect(sonDogruFiyat(dun, an(8, 9, 5).toISOString(), an(8, 12))).toBe('09:05');
  expect(sonDogruFiyat(dun, '', an(8, 12))).toBe('Cuma 17:42');
  expect(sonDogruFiyat(durdu({}), '', an(8, 12))).toBeNull();
});
