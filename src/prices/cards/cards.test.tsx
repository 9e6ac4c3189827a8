import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { loadAsync } from 'expo-font';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ODA_KAYNAK_IKI_SATIR, ODA_KAYNAK_SATIRI } from '@/core/feed/feed';
import type { FiyatUrunu } from '@/core/feed/types';
import type { DovizDurumu } from '@/core/rates/document';
import { trBuyuk } from '@/core/text/turkish';
import { davetDeposu } from '@/shell/invites/store';
import { type AppEylemleri, createAppStore } from '@/shell/state/app-state';
import { AppContext } from '@/shell/state/use-app';
import { useKartFontlari } from '@/ui/picture/fonts';
import { onlyPiece } from '@/ui/test-screen';
import { DovizKarti } from './currency-card';
import type { FiyatKartiVerisi } from './data';
import { FiyatKarti, SABLONLAR } from './price-card';

jest.mock('expo-font', () => ({ loadAsync: jest.fn() }));

const urun = (code: string, name: string, alis: number | null, satis: number, note: string | null = null) =>
  ({ code, name, alis, satis, unit: 'adet', note }) satisfies FiyatUrunu;

const SIMDI = new Date(2025, 2, 4, 10, 0);
const DUN = new Date(2025, 2, 3, 9, 5).toISOString();
const veri: FiyatKartiVerisi = {
  products: [
    urun('CEYREK', 'ÇEYREK ALTIN', 1234.5, 9915),
    urun('14_AYAR', '14 AYAR', null, 950, 'işçilik dahil'),
    urun('ATA', 'ATA LİRA', null, 40535),
  ],
  lastUpdate: '09:05',
  updatedAtIso: DUN,
};
const jeweler = { name: 'İnci Kuyumculuk', phone: '05321234567' };
const kur = (satis: number) => ({ alis: satis - 0.5, satis });

const ciz = (kart: ReactNode, role: 'kuyumcu' | null = null) =>
  render(
    <AppContext value={{ store: createAppStore({ role }), actions: {} as AppEylemleri }}>{kart}</AppContext>,
  );
const gorunur = (...metinler: (string | RegExp)[]) => {
  for (const metin of metinler) expect(screen.getAllByText(metin).length).toBeGreaterThan(0);
};
const gorunmez = (...metinler: (string | RegExp)[]) => {
  for (const metin of metinler) expect(screen.queryByText(metin)).toBeNull();
};

beforeEach(() => jest.useFakeTimers({ now: SIMDI }));
afterEach(() => jest.useRealTimers());

test.each(SABLONLAR)('$ad: prices, source, label and a missing buy price', async ({ id }) => {
  const durumEtiketi = 'Pazartesi kapanış fiyatı';
  await ciz(<FiyatKarti {...veri} sablon={id} jeweler={jeweler} odaKaynakli durumEtiketi={durumEtiketi} />);
  gorunur('PAZARTESİ KAPANIŞ FİYATI', /İnci Kuyumculuk|İNCİ KUYUMCULUK/, '9.915 ₺', '950,00 ₺', '40.535 ₺');
  gorunur('işçilik dahil', '—', id === 'orijinal' ? '1.235 ₺' : '1.235');
  const kaynaklar = [ODA_KAYNAK_SATIRI, ODA_KAYNAK_IKI_SATIR, trBuyuk(ODA_KAYNAK_IKI_SATIR)];
  expect(kaynaklar.filter((metin) => screen.queryByText(metin, { normalizer: (m) => m }))).toHaveLength(1);
  gorunmez(/günün altın fiyatları/i, 'GÜNÜN FİYATLARI');
  for (const metin of screen.getAllByText(/./)) expect(metin.props.allowFontScaling).toBe(false);

  await screen.rerender(
    <AppContext value={{ store: createAppStore(), actions: {} as AppEylemleri }}>
      <FiyatKarti {...veri} sablon={id} odaKaynakli />
    </AppContext>,
  );
  gorunur(/Tolvaz Altın Fiyatları|TOLVAZ ALTIN FİYATLARI/);
  gorunmez(/tavsiye/i, /TAVSİYE/, /KAPANIŞ/);
});

test('the first template has the date of its prices, and a past day’s board its own', async () => {
  const { rerender } = await ciz(<FiyatKarti {...veri} sablon="eski" />);
  const saat = (ek: Partial<FiyatKartiVerisi>) =>
    rerender(
      <AppContext value={{ store: createAppStore(), actions: {} as AppEylemleri }}>
        <FiyatKarti {...veri} {...ek} />
      </AppContext>,
    );
  gorunur('3 Mart 2025 · 09:05');
  await saat({ durumEtiketi: 'Kapanış fiyatı' });
  gorunur('3 Mart 2025 · 09:05');
  await saat({ updatedAtIso: null, lastUpdate: '3 Mart 2025' });
  gorunur('3 Mart 2025');
});

test('only the marble card says what fell and what rose since yesterday', async () => {
  const dun = { CEYREK: 10_000, '14_AYAR': 940, ATA: 40_535 };
  await ciz(<FiyatKarti {...veri} sablon="mermer" dun={dun} />);
  gorunur('▼ 9.915 ₺', '▲ 950,00 ₺', '40.535 ₺');
  await ciz(<FiyatKarti {...veri} sablon="sertifika" dun={dun} />);
  gorunur('9.915 ₺', 'No 03032025-0905');
  gorunmez(/[▼▲]/);
});

test.each(SABLONLAR)('$ad: a long name in capitals takes two lines and is not cut', async ({ id }) => {
  const name = 'GÜNGÖRMÜŞOĞULLARI MÜCEVHERAT VE KUYUMCULUK';
  await ciz(<FiyatKarti {...veri} sablon={id} jeweler={{ name }} />);
  for (const ad of screen.getAllByText(name)) expect(ad.props.numberOfLines).toBe(2);
});

test('the logo is reported when it is there to be captured', async () => {
  const logoYuklendi = jest.fn();
  const kart = { ...veri, jeweler: { ...jeweler, logo: 'https://ornek.test/l.png' }, logoYuklendi };
  await ciz(<FiyatKarti {...kart} />);
  const resim = onlyPiece('Image');
  expect(resim.props.source).toEqual({ uri: 'https://ornek.test/l.png' });
  expect(StyleSheet.flatten(resim.props.style).opacity).toBe(0);
  await fireEvent(resim, 'load');
  expect(StyleSheet.flatten(resim.props.style).opacity).toBeUndefined();
  expect(logoYuklendi).toHaveBeenCalledTimes(1);
});

test('the currency card: listed rates only, its own footnote, the invite of a customer', async () => {
  const gunler = (n: number) => ({
    at: new Date(SIMDI.getTime() - n * 86_400_000).toISOString(),
    bayat: false,
  });
  const durum: DovizDurumu = {
    kurlar: { EURTRY: kur(45.5), USDTRY: kur(41.9), AUDTRY: kur(27), CADTRY: kur(30), ONS: kur(3300) },
    elle: { AUDTRY: gunler(4), CADTRY: gunler(1) },
    saat: '09:05',
    updatedAt: DUN,
    eski: true,
    duzenlendi: true,
  };
  const kampanya = { durum: 'aktif', baslangic: '2025-01-01', bitis: '2026-01-01' };
  davetDeposu.set({
    durum: { kod: 'K7QM4A', kapali: false, kampanya } as never,
    erisim: 'var',
    kartKapali: false,
  });
  await ciz(<DovizKarti {...durum} />);
  expect(screen.getAllByText(/^(USD|EUR|AUD|CAD|ONS.*)$/).map((e) => e.props.children)).toEqual([
    'USD',
    'EUR',
    'CAD',
  ]);
  gorunur('DÖVİZ · 3 Mart 2025 · 09:05', '41,900 ₺', 'UYGULAMAYI İNDİR', /\/indir\?d=K7QM4A$/);
  gorunur('Döviz fiyatları bir süredir güncellenemedi. Banka ve döviz bürosu fiyatları farklı olabilir.');
  gorunmez(/teyit ediniz/, /güncelleme/);
  await ciz(<DovizKarti {...durum} eski={false} duzenlendi={false} />, 'kuyumcu');
  gorunur('Piyasa verisidir; banka ve döviz bürosu fiyatları farklı olabilir.', /\/indir$/);
});

test('cards can be shared although their faces did not load', async () => {
  let bitir = (_: Error) => {};
  jest.mocked(loadAsync).mockReturnValue(
    new Promise((_, ret) => {
      bitir = ret;
    }),
  );
  const { result } = await renderHook(useKartFontlari);
  expect(result.current).toBe(false);
  await act(async () => bitir(new Error('no font')));
  expect(result.current).toBe(true);
});
