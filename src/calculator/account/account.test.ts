import { hesapAyarCoz } from '@/core/bill/quick-settings';
import type { HesapKalemi } from '@/core/bill/types';
import { BILEZIK, CEYREK, DOLAR, line, ONDORT } from '../bills/fixtures';
import {
  type AcikHesap,
  alanSec,
  BOS_HESAP,
  type Fiyatlar,
  fiyatinAni,
  girisCoz,
  ikramDegistir,
  kalemEkle,
  kaydedildi,
  makbuzAni,
  odemeSec,
  tusaBas,
  urunSec,
  yonSec,
} from './account';
import { tusUygula } from './keys';
import { fiyatNotu } from './labels';
import {
  type KalemTaslagi,
  taslakAc,
  taslakCoz,
  taslakNotu,
  taslakResmiye,
  taslakTusu,
  taslakYonu,
} from './line-draft';
import { eskiFiyatZamani } from './old-price';
import { fiyatListesi, type PriceSources } from './price-list';

const PRICES: Fiyatlar = {
  urunler: [BILEZIK, ONDORT, CEYREK, DOLAR],
  ikramListe: { CEYREK: { satis: -50, alis: 0 } },
};
/** A price that the phone has left over from 1970. */
const LEFT = { sonAn: 5, teyitsiz: true } as const;
const type = (hesap: AcikHesap, keys: string) =>
  [...keys].reduce((each, key) => tusaBas(each, key, PRICES), hesap);
const ceyrek = urunSec(BOS_HESAP, 'CEYREK');
const typedPrice = type(alanSec(type(ceyrek, '2'), 'birim'), '⌫5');

test.each([
  ['', ',', 2, '0,'],
  ['1,', ',', 2, '1,'],
  ['', '00', 2, '0'],
  ['0', '00', 2, '0'],
  ['0', '5', 2, '5'],
  ['1,5', '00', 2, '1,5'],
  ['1,55', '5', 2, '1,55'],
  ['1,55', '5', 3, '1,555'],
  ['123456789', '00', 2, '123456789'],
  ['123456789,', '1', 2, '123456789,1'],
  ['123456789,1', '1', 2, '123456789,1'],
  ['0,', '⌫', 2, '0'],
  ['12', 'C', 2, ''],
])('"%s" and the key %s, with %i decimals, give "%s"', (text, key, decimals, next) => {
  expect(tusUygula(text, key, decimals)).toBe(next);
});

test('a typed price stays through a new price and an added line, and goes with its product and side', () => {
  const moved = { ...PRICES, urunler: [{ ...CEYREK, satis: 11_000 }] };
  expect(girisCoz(ceyrek, moved).birimMetni).toBe('11000');
  const added = kalemEkle(urunSec(typedPrice, 'CEYREK'), moved, 'a') as AcikHesap;
  expect(added).toMatchObject({ miktarMetni: '', alan: 'miktar', kalemler: [{ tutar: 21_610, elle: true }] });
  expect(girisCoz(added, moved)).toMatchObject({ birimMetni: '10805', elle: true });
  const back = yonSec(yonSec(typedPrice, 'alis'), 'satis');
  expect([back.alan, girisCoz(back, moved).birimMetni]).toEqual(['miktar', '11000']);
});

test('a product that has left the list promises no amount, though its typed price stays', () => {
  expect(girisCoz(typedPrice, PRICES).tutar).toBe(21_610);
  expect(girisCoz(typedPrice, { ...PRICES, urunler: [] }).tutar).toBeNull();
});

test.each([
  [BOS_HESAP, PRICES, 'Önce ürün seç'],
  [typedPrice, { ...PRICES, urunler: [] }, 'Önce ürün seç'],
  [type(ceyrek, '0,'), PRICES, 'Miktar gir'],
  [odemeSec(typedPrice, 'Kart'), PRICES, 'Tutar gir'],
  [type(yonSec(urunSec(BOS_HESAP, '14_AYAR'), 'alis'), '1'), PRICES, 'Birim fiyat gir'],
])('what is missing for line %#', (hesap, prices, message) => {
  expect(kalemEkle(hesap, prices, 'a')).toBe(message);
});

test('a payment begins as money received, and a product after it as a sale', () => {
  const payment = odemeSec(yonSec(type(odemeSec(ceyrek, 'Kart'), '5'), 'alis'), 'Havale');
  expect(odemeSec(ceyrek, 'Kart').yon).toBe('alis');
  expect(payment).toMatchObject({ odemeTuru: 'Havale', miktarMetni: '5' });
  expect(urunSec(payment, 'CEYREK').yon).toBe('satis');
});

test('the treat switch prices lines and suggestion again', () => {
  const treated = ikramDegistir(kalemEkle(type(ceyrek, '1'), PRICES, 'a') as AcikHesap, PRICES.ikramListe);
  expect(treated.kalemler).toMatchObject([{ tutar: 10_750 }]);
  expect(fiyatNotu(girisCoz(treated, PRICES), 'satis', null)).toBe('Resmi 10.800,00 ₺ · ikram −50 ₺');
});

test('the receipt gives the time of its oldest price; a typed one has the time when it was typed', () => {
  const old = { ...PRICES, urunler: [{ ...CEYREK, ...LEFT }, DOLAR] };
  const add = (hesap: AcikHesap) => kalemEkle(type(hesap, '1'), old, `${hesap.kalemler.length}`) as AcikHesap;
  const quoted = add(urunSec(add(ceyrek), 'USDTRY'));
  expect(makbuzAni(add(odemeSec(quoted, 'Kart')).kalemler)).toBe(5);
  expect(makbuzAni(quoted.kalemler.slice(0, 1))).toBeGreaterThan(1e12);
  expect(makbuzAni(add({ ...typedPrice, alan: 'miktar', yazilanAn: 7 }).kalemler)).toBe(7);
});

test.each([
  ['of this morning keeps its time', { sonAn: '2026-12-26T09:00' }, '2026-12-26T09:00'],
  ["of Friday is Saturday's while the market rests", { sonAn: '2026-12-25T23:59' }, '2026-12-26T11:00'],
  [
    'of Friday keeps its day when the phone has it left over',
    { sonAn: '2026-12-25T23:59', teyitsiz: true as const },
    '2026-12-25T23:59',
  ],
])('a last price %s', (_, { sonAn, ...more }, expected) => {
  const at = (time: string) => new Date(time).getTime();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(at('2026-12-26T11:00'));
  expect(fiyatinAni(line(DOLAR, 1), { ...DOLAR, sonAn: at(sonAn), ...more }, null)).toBe(at(expected));
  clock.mockRestore();
});

test('a line is marked when its price is old and has changed, until it is priced again', () => {
  const now = 1e12;
  const old = { ...line(CEYREK, 2), an: now - 600_000 };
  const moved = { ...CEYREK, satis: 11_900 };
  const marked = (kalem: HesapKalemi, urun = moved) => eskiFiyatZamani(kalem, [urun], now) !== null;
  expect(eskiFiyatZamani(old, [], now)).toBeNull();
  expect([marked(old), marked(old, CEYREK), marked({ ...old, an: old.an + 1 })]).toEqual([
    true,
    false,
    false,
  ]);
  const context = { urun: moved, ikramAcik: false, ikramListe: null };
  const edited = (taslak: KalemTaslagi) => taslakCoz(taslak, context).yeni;
  expect(edited(taslakTusu(taslakAc(old), '0', context)).an).toBe(old.an);
  expect(edited(taslakResmiye(taslakAc(old)))).toMatchObject({ birim: 11_900, an: expect.any(Number) });
  expect(edited(taslakResmiye(taslakAc(old))).an).toBeGreaterThan(now);
});

test('a typed price goes with the saved bill, and stays for a line or a price that came since', () => {
  const saved = kalemEkle(typedPrice, PRICES, 'a') as AcikHesap;
  const since = type(alanSec(saved, 'birim'), '⌫');
  const next = kalemEkle(type(saved, '3'), PRICES, 'b') as AcikHesap;
  const typed = [saved, since, next].map((latest) => kaydedildi(latest, saved).yazilanBirim);
  expect(typed).toEqual([null, '1080', '10805']);
});

test('business prices go on before the 14-karat buy price, and only while the settings are fresh', () => {
  const sources: PriceSources = {
    products: [ONDORT],
    durum: 'kapali',
    ayar: hesapAyarCoz({
      ondortAlis: { milyem: 0.585, fiyat: 3770 },
      fiyatTabani: 'kapali-makas',
      kapaliFiyat: {
        prices: [{ code: '14_AYAR', kapanisSatis: 4782, satis: 4800, kapanisAlis: null, alis: null }],
      },
    }),
    ayarZamani: 0,
    kurlar: {
      GUMUSTRY: { alis: 0, satis: 74.256 },
      EURTRY: { alis: 1, satis: 0 },
      USDTRY: { alis: 41.2, satis: 41.8756 },
    },
    elle: {},
    clock: { steady: 179_999, wall: 1e12 },
    tahtaAni: null,
    kurAni: null,
  };
  expect(fiyatListesi(sources)).toMatchObject([
    { satis: 4800, alis: 3770, taban: 'isletme' },
    { code: 'USDTRY', satis: 41.876 },
    { code: 'GUMUSTRY', satis: 74.26, alis: null, unit: 'gram' },
  ]);
  const late = fiyatListesi({ ...sources, clock: { steady: 180_000, wall: 1e12 } });
  expect(late[0]).toEqual({ ...ONDORT, alis: 3770, odaAlisi: true, tabanBelirsiz: true });

  // On a return, and on a bill that comes back, the settings are missing for a moment: no price is old for that.
  const quoted = { ...line(ONDORT, 1), resmi: 4800, an: 0 };
  const bought = { ...quoted, yon: 'alis', resmi: 3770 } as const;
  const unread = fiyatListesi({ ...sources, durum: 'acik', ayar: null, ayarZamani: null });
  expect([eskiFiyatZamani(quoted, late, 1e12), eskiFiyatZamani(bought, unread, 1e12)]).toEqual([null, null]);
  expect(eskiFiyatZamani(quoted, unread, 1e12)).not.toBeNull();
});

test('the editor keeps the old official price until the side changes or the jeweler goes back to it', () => {
  const now = { urun: { ...CEYREK, satis: 11_000 }, ikramAcik: true, ikramListe: PRICES.ikramListe };
  const more = taslakTusu(taslakAc(line(CEYREK, 1)), '0', now);
  expect(taslakCoz(more, now).yeni).toMatchObject({ resmi: 10_800, tutar: 107_500 });
  const typed = taslakTusu({ ...more, alan: 'birim' }, '⌫', now);
  expect(taslakCoz(typed, now).birimMetni).toBe('1075');
  expect(taslakNotu(taslakCoz(typed, now).yeni, true)).toBe(
    'Resmi 10.800,00 ₺ · elle fiyat, ikram uygulanmaz',
  );
  expect(taslakCoz(taslakResmiye(typed), now).yeni).toMatchObject({ birim: 10_950, elle: false });
  expect(taslakCoz(taslakYonu(typed, 'alis'), now).birimMetni).toBe('10490');
  expect([more, typed].map((each) => taslakCoz(taslakTusu(each, 'C', now), now).gecerli)).toEqual([
    false,
    false,
  ]);
});
