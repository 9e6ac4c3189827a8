import { davetMetni, kodGecerliMi, kodGirdisi, kodTemizle, metindenDavetKodu, takmaAdHatasi } from './codes';

test.each([
  [' k7qm-4a ', 'K7QM4A'],
  [davetMetni('K7QM4A'), 'K7QM4A'],
  ['https://ornek.com/indir?x=1&d=k7qm4a', 'K7QM4A'],
  ['https://ornek.com/indir?d=K7QM4AB', null],
  ['kodum k7qm4a işte', null],
  ['kodum K7QM4A, evet K7QM4A!', 'K7QM4A'],
  ['K7QM4A ya da K7QM4B', null],
  ['kodum K7QM4Aş', null],
  ['K7QM4O', null],
  ['  ', null],
  [null, null],
])('the code in %p is %p', (metin, kod) => {
  expect(metindenDavetKodu(metin)).toBe(kod);
});

test.each([
  [davetMetni('K7QM4A'), 'K7QM4A'],
  ['k7q - m4a', 'K7Q - M4A'],
  ['merhaba arkadaşlar', 'MERHABA A'],
])('%p in a code field becomes %p', (metin, kalan) => {
  expect(kodGirdisi(metin)).toBe(kalan);
});

test('codes leave out what people mix up', () => {
  for (const harf of '01ILO') expect(kodGecerliMi(`K7QM4${harf}`)).toBe(false);
  expect(kodGecerliMi(kodTemizle('k7q m4a'))).toBe(true);
});

test.each([
  ['Ç', /2–20/],
  ['a'.repeat(21), /2–20/],
  ['ali_veli', /Yalnız harf/],
  ['Ali×', /Yalnız harf/],
  [' Işıl Ö. Ğ-9 ', null],
])('nickname %p', (ad, hata) => {
  const sonuc = takmaAdHatasi(ad);
  if (hata) expect(sonuc).toMatch(hata);
  else expect(sonuc).toBeNull();
});
