import type { YayinDurumu } from '@/core/feed/types';
import {
  baslikZamanMetni,
  ekranMetni,
  fiyatAni,
  fiyatAniIso,
  fiyatNiteleyici,
  goreliZaman,
  gunluSaat,
  istanbulSaati,
  istanbulTarihi,
  sonFiyatAni,
  sonFiyatZamani,
  tahtaEtiketi,
  vitrinPaylasimZamani,
  yayinEtiketi,
} from './times';

// Moments of the phone's own clock, whatever its time zone. 5 March 2025 is a Wednesday.
const an = (gun: number, saat: number, dakika: number, saniye = 0) =>
  new Date(2025, 2, gun, saat, dakika, saniye).toISOString();
const simdi = new Date(2025, 2, 5, 14, 30);

const acik: YayinDurumu = { durum: 'acik', tabela: true };
const durdu: YayinDurumu = {
  durum: 'durduruldu',
  tabela: true,
  otomatikAc: null,
  siteTv: true,
  alarmDurdur: true,
};
const kapali = (kapanis?: string): YayinDurumu => ({ durum: 'kapali', tabela: true, acilis: null, kapanis });

test.each([
  [an(5, 14, 29, 40), 'az önce'],
  [an(5, 15, 0), 'az önce'],
  [an(5, 14, 5), '25 dk önce'],
  [an(5, 13, 30, 1), '59 dk önce'],
  [an(5, 13, 30), '1 sa önce (HH)'],
  [an(5, 9, 10), '5 sa önce (HH)'],
  [an(4, 23, 50), 'Salı HH'],
  [an(-5, 9, 10), '23 Şub HH'],
  ['', 'HH'],
])('%s is "%s"', (zaman, metin) => {
  expect(goreliZaman(zaman, 'HH', simdi)).toBe(metin);
  expect(goreliZaman(zaman, 'HH', simdi.getTime())).toBe(metin);
});

test('the Turkish clock is three hours ahead of UTC on every phone', () => {
  const pazartesiGecesi = '2025-03-03T21:30:00Z';
  expect(sonFiyatZamani(pazartesiGecesi, new Date('2025-03-04T07:00:00Z'), true)).toBe('00:30');
  expect(sonFiyatZamani(pazartesiGecesi, new Date('2025-03-04T21:00:00Z'), true)).toBe('Salı 00:30');
  expect(istanbulSaati(pazartesiGecesi)).toBe('00:30');
  expect(istanbulTarihi(pazartesiGecesi)).toBe('4 Mar');
  expect(istanbulTarihi('bozuk')).toBe('');
  expect(sonFiyatZamani(null)).toBeNull();
});

test('a closed publication is named after its closing day', () => {
  const cumaAksami = an(7, 18, 0);
  const cuma = yayinEtiketi(kapali(cumaAksami), an(7, 17, 0), new Date(2025, 2, 7, 20));
  expect(cuma).toMatchObject({ tur: 'kapanis', metin: 'Cuma kapanış fiyatı', gun: 'Cuma', bugun: true });
  expect(cuma && ekranMetni(cuma)).toBe('Bugünkü kapanış fiyatı');
  expect(fiyatNiteleyici(cuma)).toBe('bugünkü kapanıştaki');
  const cumartesi = yayinEtiketi(kapali(cumaAksami), null, new Date(2025, 2, 8, 9));
  expect(cumartesi && ekranMetni(cumartesi)).toBe('Cuma kapanış fiyatı');
  expect(fiyatNiteleyici(cumartesi)).toBe('Cuma kapanışındaki');
  const bilinmeyen = yayinEtiketi(kapali(), '', simdi);
  expect(bilinmeyen).toMatchObject({ metin: 'Kapanış fiyatı', gun: null, bugun: false });
  expect(fiyatNiteleyici(bilinmeyen)).toBe('kapanıştaki');
});

test('from the sixth day on the date stands for a weekday that would be taken for the last one', () => {
  const eski = an(-5, 9, 10);
  expect(sonFiyatZamani(an(-1, 14, 31), simdi)).toBe('Perşembe 14:31');
  expect(sonFiyatZamani(eski, simdi)).toBe('23 Şub 09:10');
  expect(gunluSaat(eski, '09:10', simdi)).toBe('23 Şub 09:10');
  const tatil = yayinEtiketi(kapali(eski), null, simdi);
  expect([tatil?.metin, fiyatNiteleyici(tatil)]).toEqual(['23 Şub kapanış fiyatı', '23 Şub kapanışındaki']);
});

test('a stopped publication names its last price', () => {
  expect(yayinEtiketi(durdu, an(5, 14, 7), simdi)).toMatchObject({ tur: 'son', metin: 'Son fiyat · 14:07' });
  expect(yayinEtiketi({ ...durdu, baslangic: an(4, 9, 5) }, '', simdi)?.metin).toBe('Son fiyat · Salı 09:05');
  expect(yayinEtiketi(durdu, '', simdi)).toMatchObject({ metin: 'Son fiyat', zaman: null });
  expect(fiyatNiteleyici(yayinEtiketi(durdu, '', simdi))).toBe('son');
  expect(yayinEtiketi(acik, an(5, 14, 7), simdi)).toBeNull();
});

test.each<[string, { fiyatEski?: boolean; priceError?: string; fiyatTeyidi?: number }, string | undefined]>([
  ['confirmed a moment ago', { fiyatTeyidi: simdi.getTime() - 300_000 }, undefined],
  ['slept over night', { fiyatTeyidi: simdi.getTime() - 36_000_000 }, 'Son fiyat · Salı 23:50'],
  ['remembered from another day', { fiyatTeyidi: 0 }, 'Son fiyat · Salı 23:50'],
  ['marked old by the chamber', { fiyatEski: true }, 'Son fiyat · Salı 23:50'],
  ['out of reach', { priceError: 'Bağlantı yok' }, 'Son fiyat · Salı 23:50'],
])('a board that is %s: %j', (_, found, label) => {
  const board = {
    yayin: acik,
    updatedAtIso: an(4, 23, 50),
    degisimAtIso: null,
    fiyatEski: false,
    priceError: null,
  };
  expect(tahtaEtiketi({ ...board, ...found }, simdi)?.metin).toBe(label);
  const moment = (yayin: YayinDurumu) => sonFiyatAni({ ...board, ...found, yayin }, simdi);
  // Until the opening, a confirmed closing price is that of now, also when the chamber marks it old.
  const closed = an(4, 19, 0);
  expect([moment(acik), moment(kapali(closed)), moment(durdu)]).toEqual(
    [label && an(4, 23, 50), found.fiyatEski ? undefined : label && closed, an(4, 23, 50)].map((iso) =>
      iso ? Date.parse(iso) : null,
    ),
  );
});

test('the header tells the last change, unless publication is stopped', () => {
  const satir = (yayin: YayinDurumu, degisim?: string | null) =>
    baslikZamanMetni(yayin, an(5, 14, 25), '14:25', degisim, simdi);
  expect(satir(acik)).toBe('Son güncelleme: 5 dk önce');
  expect(satir(acik, an(5, 9, 10))).toBe('Son güncelleme: 5 sa önce (09:10)');
  expect(satir(kapali(an(5, 14, 0)), an(5, 14, 0))).toBe('Son güncelleme: 30 dk önce');
  expect(satir(durdu, an(5, 9, 10))).toBe('Son fiyat · 14:25');
  expect(baslikZamanMetni(acik, '', '—', null, simdi)).toBe('Son güncelleme: —');
});

test('a board that is written on during a stop keeps the time of its last price', () => {
  const stopped: YayinDurumu = { ...durdu, baslangic: an(5, 14, 5) };
  const written = an(5, 14, 25);
  const board = { yayin: stopped, updatedAtIso: written, fiyatEski: false, priceError: null };
  const told = (degisimAtIso: string | null) => [
    baslikZamanMetni(stopped, written, '14:25', degisimAtIso, simdi),
    tahtaEtiketi({ ...board, degisimAtIso }, simdi)?.metin,
    `Son fiyat · ${fiyatAni(stopped, written, '14:25', degisimAtIso).saat}`,
  ];
  expect(told(an(5, 13, 58))).toEqual(Array(3).fill('Son fiyat · 14:05'));
  // The price has moved since, or nobody knows.
  for (const degisim of [an(5, 14, 20), null])
    expect(told(degisim)).toEqual(Array(3).fill('Son fiyat · 14:25'));
});

test('the moment that prices belong to', () => {
  const [guncelleme, degisim, kapanis] = [an(5, 14, 0), an(5, 11, 0), an(5, 13, 0)];
  expect(fiyatAniIso(acik, guncelleme, degisim)).toBe(degisim);
  expect(fiyatAniIso(null, guncelleme, null)).toBe(guncelleme);
  expect(fiyatAniIso(durdu, guncelleme, degisim)).toBe(guncelleme);
  expect(fiyatAniIso(kapali(kapanis), guncelleme, degisim)).toBe(kapanis);
  expect(fiyatAniIso(kapali('bozuk'), guncelleme, degisim)).toBe(guncelleme);
  expect(fiyatAni(acik, guncelleme, 'HH', degisim)).toEqual({ iso: degisim, saat: '11:00' });
  expect(fiyatAni(durdu, guncelleme, 'HH', degisim)).toEqual({ iso: guncelleme, saat: 'HH' });
});

test('stamps with a day', () => {
  expect(vitrinPaylasimZamani(acik, an(4, 9, 5), '09:05', null, simdi)).toBe('4 Mart 2025 · 09:05');
  expect(vitrinPaylasimZamani(acik, '', '—', null, simdi)).toBe('5 Mart 2025 · 14:30');
  expect(gunluSaat(an(4, 9, 5), '09:05', simdi)).toBe('Salı 09:05');
  expect(gunluSaat(an(5, 9, 5), '09:05', simdi)).toBe('09:05');
});
