import { fireEvent, screen } from '@testing-library/react-native';
import { Keyboard } from 'react-native';
import { ORNEK_HAM, ornekKural } from '@/core/gold/example';
import type { AltinAyarDurumu } from '@/core/gold/replies/status';
import { choose, lastAlert, press } from '@/panel/access/test-panel';
import { tap } from '@/ui/test-screen';
import { ornekDurum, testTool } from '../provider/test-tool';
import { AltinAyarAltCubuk } from './bar';
import { AltinAyarEkrani } from './screen';

jest.mock('expo-router', () => ({
  useIsFocused: () => true,
  useFocusEffect: (effect: () => () => void) => require('react').useEffect(effect, [effect]),
}));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }));
jest.mock('@/platform/alert');
jest.mock('@/ui/icon');

const { requests, answer, answerStatus, open, agree } = testTool();

const mount = (rol: 'super' | 'kuyumcu' = 'super', kilit: string | null = null) =>
  open(
    <>
      <AltinAyarEkrani />
      <AltinAyarAltCubuk />
    </>,
    { rol, kilit, durum: null },
  );
const status = (more: AltinAyarDurumu = {}) => answerStatus(ornekDurum({ mod: 'oda', ...more }));
const button = (name: string | RegExp) => screen.queryByRole('button', { name });
const pick = (name: string) => tap(screen.getByRole('radio', { name }));

test('a step moves the bound coin too, and is discarded only after a question', async () => {
  await mount();
  screen.getByText('Yükleniyor…');
  await status();
  await press('Çeyrek alışını 10 lira artır');
  screen.getByText('14.140 / 14.380');
  await press('Vazgeç');
  await press('Hayır');
  screen.getByText('Gözden geçir (2)');

  await press('Yarım fiyatını ayrı ayarla');
  await press('Çeyrek alışını 10 lira azalt');
  screen.getByText('14.140 / 14.380');
  await press('Yarım fiyatını tekrar Çeyrek fiyatına bağla');
  screen.getByText('14.120 / 14.360');

  await press('Ata alışını 50 lira azalt');
  screen.getByText('28.450');
  await press('Vazgeç');
  await press('Evet, sil');
  screen.getByText('28.500');
  screen.getByText('Değişiklik yok · liste yayındakiyle aynı');
});

test('a save is told in the bar, and taken back from there', async () => {
  await mount();
  await status();
  await press('Çeyrek alışını 10 lira artır');
  await press('Gözden geçir (2)');
  await agree();
  await press(/^Kaydet/);
  const { kural } = requests.at(-1)!.body as { kural: unknown };
  const kayit = {
    id: 'k1',
    zaman: '2020-09-07T11:05:00Z',
    geriAlSon: new Date(Date.now() + 600_000).toISOString(),
  };
  await answer('POST /api/admin/altin-ayar', { kural, _surum: 's2', mod: 'oda', sonuc: 'yedek', kayit });
  screen.getByText('Kaydedildi · 14:05 · müşteriye gitmedi');
  await press('Geri al');
  expect(button('Geri al')).toBeDisabled();
  expect((await answer('/geri-al', { kural: ornekKural(), _surum: 's3' })).body).toMatchObject({ id: 'k1' });
  for (const text of ['Geri alındı · önceki liste geçerli', '7.060']) screen.getByText(text);
  expect(button('Geri al')).toBeNull();
});

test('"+" raises the price, whichever way its spread has to go', async () => {
  await mount();
  await status();
  await press(/^Sabit farklar/);
  await press('24 Ayar satış fiyatını 10 lira artır');
  await press('14 Ayar satış fiyatını 10 lira artır');
  for (const text of ['has satış + 30', '4.370', 'has satış − 990', '3.350', 'TASLAK'])
    screen.getByText(text);
  await fireEvent.changeText(screen.getByDisplayValue(/^Marka/), 'Sorunuz');
  screen.getByDisplayValue('Sorunuz');
  expect([button(/^Yarım yuvarlaması/), button(/^Ata yuvarlaması 50/)].map(Boolean)).toEqual([false, true]);
});

test('the keyboard of the 14-karat text goes when a row beside it opens the keypad', async () => {
  await mount();
  await status();
  await press(/^Sabit farklar/);
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  await fireEvent.changeText(screen.getByDisplayValue(/^Marka/), 'Sorunuz');
  expect(dismiss).not.toHaveBeenCalled();
  await press(/^Çeyrek satış farkı/);
  expect(dismiss).toHaveBeenCalledTimes(1);
  dismiss.mockRestore();
});

test('the threshold is sent at once and holds its chips meanwhile; the has step is only a draft', async () => {
  await mount();
  await status();
  await press('Has yuvarlaması 5 lira');
  await pick('Kaynak yuvarlaması 10');
  screen.getByText('TASLAK · yayında adım 5 (4.320 / 4.340)');
  await pick('Değişim eşiği 3,75 lira');
  screen.getByRole('radio', { name: 'Değişim eşiği 3,75 lira', checked: true, busy: true });
  expect(screen.getAllByRole('radio', { disabled: true })).toHaveLength(3);
  screen.getByText('Taslaktaki adım (10 ₺) yayına alınınca eşik 7,5 ₺ olur');
  expect((await answer('/has-esik', { oran: 0.75 })).body).toEqual({ oran: 0.75 });
});

test('a proxy sees the threshold as a text, and changes nothing', async () => {
  await mount('kuyumcu', 'Vekaleten kayıt yapılamaz');
  await status();
  await press('Çeyrek alışını 10 lira artır');
  for (const text of ['7.060', 'Değişim eşiği: Kapalı', 'Salt okunur · Vekaleten kayıt yapılamaz'])
    screen.getByText(text);
  expect(button(/^Has yuvarlaması|^Fiyat kaynağı|^Vazgeç/)).toBeNull();
  expect(button('Fiyat ayarı geçmişi')).toBeEnabled();
});

test('a has that is not said to be fresh keeps its label and gets the red line', async () => {
  await mount();
  await status({ kaynak: { ham: ORNEK_HAM, hamZamani: new Date(Date.now() - 3 * 3_600_000).toISOString() } });
  screen.getByText(/^CANLI HAS · /);
  screen.getByText('Has fiyatı 3 sa önce geldi');
});

test('rules that cannot be edited leave the reason, the stop, empty cards and the ways out', async () => {
  await mount();
  await status({ kuralHatasi: 'bozuk', mod: undefined, yayinDurdu: { metin: 'Yayın durdu' } });
  for (const text of ['Oda yayında', /^Kayıtlı kural geçersiz: bozuk/, '4.321,37']) screen.getByText(text);
  screen.getByRole('alert', { name: 'Yayın durdu' });
  expect(screen.getAllByText('—')).toHaveLength(4);
  expect(screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel)).toEqual([
    'Fiyat ayarı geçmişi',
    'Fiyat kaynağı: oda, değiştir',
  ]);
});

test.each([
  ['super', true],
  ['kuyumcu', false],
] as const)('a failed load can be tried again; the source for %s: %s', async (rol, source) => {
  await mount(rol);
  await answer('/altin-ayar', { message: 'Bakımdayız' }, { status: 400 });
  screen.getByText('Bakımdayız');
  expect(button('Kaynak') !== null).toBe(source);
  await press('Tekrar dene');
  await status();
  screen.getByText('7.060');
});

test.each<['super' | 'kuyumcu', AltinAyarDurumu, string, boolean]>([
  [
    'kuyumcu',
    { gecis: { durum: 'bekliyor', neden: 'has yok' } },
    'Yeni düzene geçiş bekliyor: has yok',
    false,
  ],
  [
    'super',
    { gecis: { durum: 'bekliyor', neden: '' }, izin: { gecis: false } },
    'Yeni düzene geçiş bekliyor.',
    false,
  ],
  [
    'super',
    { gecis: { durum: 'geri-alindi', zaman: '2020-09-07T11:05:00Z' }, mod: 'kendi' },
    'Fiyat kuralları eski düzende (7 Eyl 14:05’de geri alındı).',
    true,
  ],
  ['super', { mod: undefined }, 'Fiyat kuralları henüz yeni düzene geçmedi.', true],
])('no migration for %s with %j', async (rol, more, sentence, note) => {
  await mount(rol);
  await status({ kural: null, ...more });
  screen.getByText(sentence);
  expect(screen.queryByText(/^Geçiş yalnız Oda/) !== null).toBe(note);
  expect(button('Yeni düzene geç')).toBeNull();
});

test('the migration asks first, goes out once, and brings the daily cards', async () => {
  await mount();
  await status({ kural: null });
  await press('Yeni düzene geç');
  expect(lastAlert()).toMatch(/^Yeni düzene geçilsin mi\?/);
  await choose('Yeni düzene geç');
  await choose('Yeni düzene geç');
  expect(button('Yeni düzene geç')).toBeDisabled();
  await answer('/gecis', { ok: true });
  await status();
  screen.getByText('7.060');
  expect(requests.filter(({ line }) => line.endsWith('/gecis'))).toHaveLength(1);
});
