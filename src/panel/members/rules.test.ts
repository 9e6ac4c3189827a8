import { ApiHatasi } from '@/core/api/client';
import { VARSAYILAN } from '@/core/members/packages';
import { kuyumcuCiftEsleri, kuyumcuCiftSorusu } from './add/duplicates';
import { BOS_FORM, eklemeSorusu, yeniKuyumcuIstegi } from './add/form';
import { filterMembers, uyeSayilari } from './list/filter';
import { ekstraDegisimi } from './member/extra-rules';
import { takipciOkumaYazi, takipSiraSatiriGorunur } from './order/followers';
import { sabitSiraKayitNotu } from './order/pin-texts';
import { cevapCoz } from './packages/answer';
import { degisim, taslakOf } from './packages/draft';
import { fiyatSuz, taslakOku } from './prices/draft';
import { hatirlatmaMetni, otuzGunSonra } from './renewals/rules';

test('each role and kind of account sends its own fields, after its own question', () => {
  const form = { ...BOS_FORM, ad: ' Güneş ', doviz: true, altinFiyat: true, kapaliMakas: true, yil: 2 };
  expect(yeniKuyumcuIstegi(form, '', false)).toEqual({ name: 'Güneş', phone: '' });
  const istek = yeniKuyumcuIstegi(form, '', true, new Date(2028, 1, 29, 12));
  expect(istek.membershipExpiresAt).toBe(new Date(2030, 2, 1, 12).toISOString());
  expect(eklemeSorusu(istek)?.[1]).toContain(
    '"Güneş" döviz kurları, altın fiyatları (yeni ekranla) ve kapalı saat fiyatı yetkisiyle eklenecek. Yetki ana hesapta geçerlidir; döviz kurları ve kapalı saat fiyatı iznini',
  );
  const yonetim = yeniKuyumcuIstegi({ ...BOS_FORM, ad: 'Masa', yonetim: true }, '', true);
  expect(yonetim).toEqual({
    name: 'Masa',
    phone: '',
    rehberdeGizli: true,
    yetkiler: { doviz: false, altinFiyat: false },
  });
  expect(eklemeSorusu(yonetim)?.[1]).toContain('görünmeyecek; henüz bir yetkisi yok.');
  expect(eklemeSorusu(yeniKuyumcuIstegi(BOS_FORM, '', true))).toBeNull();
});

test('the duplicate question lists what it can read', () => {
  const esler = (eslesen: unknown) =>
    kuyumcuCiftEsleri(new ApiHatasi('', 409, { code: 'KUYUMCU_CIFT', eslesen }));
  expect(esler([7])).toBeNull();
  expect(
    kuyumcuCiftSorusu(
      esler([{ name: 'A', nedenler: ['telefon', 'ad', 'x'] }, { neden: 'ad' }, { name: 'C' }])!,
    ).metin,
  ).toBe(
    'Bu bilgilerle kayıtlı kuyumcular var:\n• A (aynı telefon ve aynı ad)\n• Adsız kayıt (aynı ad)\n• C\n\nYine de yeni kayıt açılsın mı?',
  );
});

test('management accounts count nowhere, and the search minds no Turkish letters', () => {
  const liste = [
    { id: 1, name: 'Işık', membership: 'premium', paketDurum: { ad: 'standart' as const } },
    { id: 2, name: 'İnci', membership: 'yok', active: false },
    { id: 3, name: 'Masa', rehberdeGizli: true, active: false },
  ];
  expect(uyeSayilari(liste)).toEqual({ premium: 1, dolmus: 1, standart: 0, kayit: 1, pasif: 1, gizli: 1 });
  expect(['IŞI', 'isik', 'INCI'].map((text) => filterMembers(liste, 'tumu', text))).toEqual([
    [liste[0]],
    [liste[0]],
    [liste[1]],
  ]);
});

test.each([
  ['7.500,00', { standart: 7500 }, null],
  ['7 500 ₺', { standart: 7500 }, null],
  ['6.000', {}, null],
  ['', {}, null],
  ['0', {}, 'Standart fiyatı 1 – 1.000.000 ₺ arası olmalı.'],
])('a list price typed as "%s"', (typed, body, ileti) => {
  const taslak = { standart: fiyatSuz(typed), premium: '', kdvDahil: true };
  expect(taslakOku(taslak, { listeFiyat: { standart: 6000, premium: 1, kdvDahil: true } })).toEqual({
    body,
    ileti,
  });
});

test('an untouched limit follows what another admin has saved', () => {
  const saved = { ...VARSAYILAN, standart: { ...VARSAYILAN.standart, calisan: 9 } };
  const edits = { standart: { vitrin: 5 } };
  expect(taslakOf(saved, edits).standart.calisan).toBe(9);
  expect(degisim(saved, edits)).toEqual(edits);
  expect(cevapCoz({ ayar: {} }).ayar).not.toHaveProperty('digerSira');
  expect(cevapCoz({ premiumSirasi: 1453, uyeSirasi: [null, { ad: {} }, { ad: 1453 }] })).toMatchObject({
    premiumSirasi: [],
    uyeSirasi: [{ ad: '1453' }],
  });
});

test('extras are logged stories first, and only the changed ones are sent', () => {
  expect(
    ekstraDegisimi({ vitrin: 0, hikayeGunluk: 1, calisan: 2 }, { vitrin: 5, hikayeGunluk: 2, calisan: 2 }),
  ).toEqual({
    ozet: 'hikâye/gün 1 → 2, vitrin 0 → 5',
    body: { ekstraHikaye: 2, ekstraVitrin: 5 },
  });
});

test('thirty days count from the later of now and the end', () => {
  const now = Date.parse('2026-12-10T00:00:00Z');
  expect(otuzGunSonra('2026-11-30T00:00:00Z', now)).toBe('2027-01-09T00:00:00.000Z');
  expect(otuzGunSonra('2026-12-15T00:00:00Z', now)).toBe('2027-01-14T00:00:00.000Z');
});

test.each([
  ['standart', 0, 'Fiyatları üyeliğinizin süresi doldu. Yenilemek için bu'],
  ['standart', 3, 'Fiyatları üyeliğinizin bitmesine 3 gün kaldı. Yenilemek için bu'],
  ['premium', -2, 'premium üyeliğinizin süresi doldu. Mağazanız ÜYE'],
  ['premium', 3, 'premium üyeliğinizin bitmesine 3 gün kaldı. Premium ayrıcalıklarınızın'],
])('the reminder of a %s member with %d days', (membership, daysLeft, text) => {
  expect(hatirlatmaMetni({ id: 1, name: 'A', membership, daysLeft })).toContain(text);
});

test('the notes on followers and pins', () => {
  const kipler = { premiumSira: 'donusumlu', digerSira: 'takipci' } as const;
  const row = (takipci: number, isaretli = false) =>
    takipSiraSatiriGorunur({ tur: 'kayit', isaretli, takipci, kipler });
  expect([row(0), row(3), row(0, true)]).toEqual([false, true, true]);
  expect(takipciOkumaYazi('2026-12-09T20:30:00Z', Date.parse('2026-12-09T21:10:00Z'))).toContain(
    'son okuma 9 Ara 23:30',
  );
  expect(sabitSiraKayitNotu(true, 'donusumlu', 'alfabetik')).toBe(
    "Dönüşümlü sıralamada premium sırasına etkisi yok; Sabit'e geçilirse ya da süre dolarsa geçerli.",
  );
});
