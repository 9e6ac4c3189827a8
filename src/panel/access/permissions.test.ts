import {
  acikYetkiAdlari,
  calisanIzinCipleri,
  gizliBolumYedegi,
  gizliIlkBolum,
  kapaliMakasIzinTazele,
  kapaliMakasKartiGorunur,
  kapaliMakasYetkiTazele,
  tvDuyuruKartiGorunur,
  tvDuyuruYetkiTazele,
  yetkiliEkranlar,
  yetkiliSekmeSirasi,
  yetkiRozeti,
  yetkiYokMetni,
} from './permissions';

const HEPSI = { doviz: true, altinFiyat: true, kapaliMakas: true, tvDuyuru: true };
const SAHIP = { anaHesap: true, vekil: false };
const CALISAN = { anaHesap: false, vekil: false };

test.each([
  ['an owner', HEPSI, SAHIP, 'altin doviz makas tv'],
  ['a proxy', HEPSI, { anaHesap: false, vekil: true }, 'altin doviz makas tv saltOkunur'],
  ['an employee', HEPSI, CALISAN, ''],
  [
    'an employee with both grants',
    HEPSI,
    { ...CALISAN, dovizIzni: true, kapaliMakasIzni: true },
    'doviz makas',
  ],
  ['grants of what the shop lacks', {}, { ...CALISAN, dovizIzni: true, kapaliMakasIzni: true }, ''],
  ['no record', undefined, SAHIP, ''],
  [
    'values that only look true',
    { doviz: 1, altinFiyat: 'true', kapaliMakas: 1, tvDuyuru: {} } as never,
    SAHIP,
    '',
  ],
])('what is open to %s', (_, yetkiler, giris, open) => {
  const ekranlar = yetkiliEkranlar(yetkiler, giris);
  const seen = [
    ...yetkiliSekmeSirasi(ekranlar),
    kapaliMakasKartiGorunur(yetkiler, giris) && 'makas',
    tvDuyuruKartiGorunur(yetkiler, giris) && 'tv',
    ekranlar.saltOkunur && 'saltOkunur',
  ];
  expect(seen.filter(Boolean).join(' ')).toBe(open);
});

test('a management account starts on the currencies, and leaves an empty home tab', () => {
  const ekranlar = yetkiliEkranlar(HEPSI, SAHIP);
  const durum = { gizli: true, tvKarti: false, ekranlar };
  expect(gizliIlkBolum(ekranlar)).toBe('doviz');
  expect(gizliBolumYedegi('ozet', { ...durum, ekranlar: { ...ekranlar, doviz: false } })).toBe('altin');
  expect(gizliBolumYedegi('hesap', durum)).toBeNull();
  expect(gizliBolumYedegi('ozet', { ...durum, tvKarti: true })).toBeNull();
  expect(gizliBolumYedegi('ozet', { ...durum, gizli: false })).toBeNull();
  expect(yetkiYokMetni({ anaHesap: true, ekranlar })).toMatch(
    /sekmelerde: Altın fiyatları · Döviz kurları\.$/,
  );
});

test('a refresh takes its one flag, and keeps the record when that is unchanged', () => {
  const izinler = { vitrin: true, kapaliMakas: true };
  expect(tvDuyuruYetkiTazele(HEPSI, { yetkiler: { tvDuyuru: true } })).toBe(HEPSI);
  expect(kapaliMakasYetkiTazele(HEPSI, {})).toEqual({ ...HEPSI, kapaliMakas: false });
  expect(kapaliMakasIzinTazele(izinler, {})).toBe(izinler);
  expect(kapaliMakasIzinTazele(izinler, { perms: { kapaliMakas: true } })).toBe(izinler);
  expect(kapaliMakasIzinTazele(izinler, { perms: { vitrin: false, kapaliMakas: false } })).toEqual({
    vitrin: true,
    kapaliMakas: false,
  });
});

test('labels and chips', () => {
  expect(acikYetkiAdlari({ tvDuyuru: true, doviz: true })).toEqual(['Döviz kurları', 'TV duyurusu']);
  expect(yetkiRozeti(HEPSI)).toBe('💱 döviz · altın fiyat · 🌙 kapalı saat · 📺 TV duyurusu');
  expect(yetkiRozeti(null)).toBeNull();
  const all = {
    dovizYetkisi: true,
    dovizDestekli: true,
    kapaliMakasYetkisi: true,
    kapaliMakasDestekli: true,
  };
  const keys = (changes: object) =>
    calisanIzinCipleri({ ...all, ...changes })
      .map(([key]) => key)
      .join(' ');
  expect(keys({})).toBe('vitrin magaza istatistik doviz kapaliMakas');
  expect(keys({ dovizYetkisi: false, kapaliMakasDestekli: false })).toBe('vitrin magaza istatistik');
  expect(keys({ gizli: true })).toBe('doviz');
});
