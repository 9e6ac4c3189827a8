import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { ORNEK_HAM } from '@/core/gold/example';
import { choose, lastAlert, press } from '@/panel/access/test-panel';
import { goBack, tap } from '@/ui/test-screen';
import { ornekDurum, testTool } from '../provider/test-tool';
import { withSpreads } from '../state/test-state';
import { KaynakGecisSayfasi } from './sheet';

jest.mock('@/platform/alert');
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }));
const mockReturns = new Set<() => void>();
jest.mock('@/platform/lifecycle/app-state', () => ({
  ...jest.requireActual('@/platform/lifecycle/app-state'),
  onReturn: (listener: () => void) => {
    mockReturns.add(listener);
    return () => mockReturns.delete(listener);
  },
}));
jest.mock('expo-router', () => ({ useIsFocused: () => true }));

const comeBack = () => {
  for (const each of mockReturns) each();
};

const { answer, answerStatus, open, refresh, requests, tool } = testTool();
const GET = 'GET /api/admin/fiyat-kaynak';
const POST = 'POST /api/admin/fiyat-kaynak';
const REFUSED = { status: 409 };
const preview = (satisFark: number) => ({
  esitleme: 'yapilacak',
  farklar: [{ id: 'ATA', satisFark }],
  farkImza: `i${satisFark}`,
});
const health = (more: object = {}) => ({ mod: 'oda', golge: { yasSn: 5, ham: ORNEK_HAM }, ...more });
const pick = (name: RegExp) => tap(screen.getByRole('radio', { name }));
const show = () => act(async () => tool().setAcikSayfa('kaynak'));
const sent = () => requests.filter(({ line }) => line === POST).map(({ body }) => body);
const noticed = (text: string) => waitFor(() => expect(lastAlert()).toContain(text));

const NEWEST = { newest: true };
const ODA = ornekDurum({ mod: 'oda' });

/** Answers what an opening or a choice has asked for. */
async function tell(record: unknown = health(), durum: unknown = ODA) {
  await answer(GET, record, NEWEST);
  await answerStatus(durum, NEWEST);
}

async function openSheet(durum: unknown = ODA) {
  await open(<KaynakGecisSayfasi />, { durum });
  await show();
}

test('confirmed differences are resent silently, new ones are asked, and nothing closes the sheet meanwhile', async () => {
  await openSheet();
  await tell();
  expect(screen.getByRole('radio', { name: /Oda kaynağı/ })).toBeDisabled();
  await pick(/Kendi kaynağımız/);
  await press('Kendi kaynağımıza geç');
  expect(lastAlert()).toBeUndefined();
  await tell(health({ gecisOnizleme: preview(50) }));
  await press('Kendi kaynağımıza geç');
  expect(lastAlert()).toContain('• Ata satış +50 ₺');
  await choose('Geç');
  await choose('Geç');
  await press('Vazgeç');
  await press('Kapat');
  await goBack();
  expect(tool().acikSayfa).toBe('kaynak');

  for (const satisFark of [50, 100, 150])
    await answer(POST, { code: 'GECIS_FARK', ...preview(satisFark) }, REFUSED);
  expect(lastAlert()).toContain('Farklar bu arada değişti');
  expect(screen.getByText('Ata satış +150 ₺')).toBeTruthy();
  await choose('Yine de geç');
  await answer(POST, { mod: 'kendi' });
  await answerStatus(ODA, NEWEST);
  expect(sent().map((body) => (body as { farkOnayImza?: string }).farkOnayImza)).toEqual([
    undefined,
    'i50',
    'i100',
    'i150',
  ]);
  expect(tool().acikSayfa).toBeNull();
  await noticed('Kendi kaynağımız yayında: Değişiklik en geç');
});

test('differences that the question did not name do not count as shown', async () => {
  await openSheet();
  await pick(/Kendi kaynağımız/);
  await tell(health({ gecisOnizleme: preview(50) }));
  await press('Kendi kaynağımıza geç');
  await choose('Geç');
  await answer(POST, { code: 'GECIS_FARK', ...preview(150) }, REFUSED);
  expect(lastAlert()).toContain('Geçince fiyatlar değişecek');
  expect(sent()).toHaveLength(1);
});

test('the newest health read wins, and stale data forbids the switch', async () => {
  await openSheet();
  await pick(/Kendi kaynağımız/);
  await tell(health({ golge: { yasSn: 901 } }));
  await answer(GET, health());
  expect(screen.getByText(/15 dakikadır veri gelmiyor/)).toBeTruthy();
  expect(screen.getByRole('button', { name: 'Kendi kaynağımıza geç' })).toBeDisabled();
});

test('without a status a typed has goes out as typed, whatever arrives late', async () => {
  await openSheet(new Error('offline'));
  await pick(/Manuel fiyat/);
  await press(/^Has satış —/);
  for (const key of ['4', '5', '0', '0', 'Sonraki: has alış', '4', '4', '0', '0'])
    await tap(screen.getByLabelText(key));
  await tell(health(), new Error('offline'));
  expect(screen.getByText('Has alış ile satış arası %1’den fazla olamaz')).toBeTruthy();
  await press(/^Has alış 4\.400/);
  for (const key of ['4', '4', '5', '4', '1 lira artır']) await tap(screen.getByLabelText(key));
  await fireEvent.changeText(screen.getByLabelText('Gerekçe'), ' kesinti ');
  await press('Manuel fiyata geç');
  await act(async () => void tool().tazele());
  await answerStatus(ornekDurum({ mod: 'oda' }));
  await choose('Geç');
  const refusal = { code: 'MANUEL_ONAY', message: 'Canlı hastan uzak.' };
  await answer(POST, refusal, REFUSED);
  await choose('Evet, bu fiyatla geç');
  await answer(POST, refusal, REFUSED);
  const body = { mod: 'manuel', gerekce: 'kesinti', bazFiyat: 4500, hasAlis: 4455 };
  expect(sent()).toEqual([body, { ...body, farkOnay: true }]);
  expect(lastAlert()).toBe('Geçilemedi: Canlı hastan uzak.');

  await press('Vazgeç');
  await show();
  expect(screen.getByRole('button', { name: 'Bir kaynak seçin' })).toBeDisabled();
  await pick(/Manuel fiyat/);
  await answer(GET, health(), NEWEST);
  expect(screen.getByLabelText('Has satış 4.338,9, tuş takımıyla düzenle')).toBeTruthy();
});

test.each([
  [new Error('lost'), 'manuel', 'Manuel fiyat yayında'],
  [{}, 'manuel', 'Manuel fiyat yayında'],
  [new Error('lost'), 'oda', 'Geçilemedi: Sunucuya ulaşılamadı'],
])('a switch answered with %p reads the source again: %s', async (reply, mod, notice) => {
  await openSheet();
  await pick(/Manuel fiyat/);
  await tell();
  await press('Manuel fiyata geç');
  await choose('Geç');
  await answer(POST, reply);
  await answer(GET, health({ mod }), NEWEST);
  if (mod === 'manuel') await answerStatus(ornekDurum({ mod }), NEWEST);
  await noticed(notice);
  expect(sent()).toHaveLength(1);
});

test.each([
  [6450, 'Manuel fiyat yayında'],
  [6400, 'Güncellenemedi'],
])('a corrected has whose answer is lost counts only where it stands: %i', async (stands, notice) => {
  const onAir = (satis: number) =>
    ornekDurum({ mod: 'manuel', kaynak: { ham: ORNEK_HAM, manuel: { hasSatis: satis, hasAlis: 6400 } } });
  await openSheet(onAir(6400));
  await pick(/Manuel fiyat/);
  await tell(health({ mod: 'manuel' }), onAir(6400));
  await press(/^Has satış 6\.400/);
  for (const key of ['6', '4', '5', '0']) await tap(screen.getByLabelText(key));
  await press('Has fiyatını güncelle');
  await choose('Güncelle');
  await answer(POST, new Error('lost'));
  await answerStatus(onAir(stands), NEWEST);
  await noticed(notice);
});

test("a colleague's save under the last question is told after the switch", async () => {
  await openSheet();
  await pick(/Manuel fiyat/);
  await tell();
  await press('Manuel fiyata geç');
  await choose('Geç');
  await answer(POST, { mod: 'manuel' });
  await answerStatus(ornekDurum({ mod: 'manuel', kural: withSpreads({ ata: 350 }) }), NEWEST);
  await noticed('"Geçince" listesi bu arada değişti:\n• Ata satış +');
});

test.each([
  [/Kendi kaynağımız/, 'Kendi kaynağımıza geç', 'Değişiklik piyasa açılınca'],
  [/Manuel fiyat/, 'Manuel fiyata geç', 'Değişiklik 1 dk içinde'],
])(
  'while the market is closed, the switch to %p says when customers see it',
  async (source, button, when) => {
    const closed = ornekDurum({ mod: 'oda', piyasaAcik: false });
    await openSheet(closed);
    await pick(source);
    await tell(health(), closed);
    await press(button);
    expect(lastAlert()).toContain(when);
  },
);

test('a yes to a question that has waited for an hour sends nothing', async () => {
  await openSheet();
  await pick(/Manuel fiyat/);
  await tell();
  await press('Manuel fiyata geç');
  const later = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 3_600_000);
  await choose('Geç');
  later.mockRestore();
  expect(lastAlert()).toContain('Soru uzun süre açık kaldı');
  expect(sent()).toEqual([]);
});

test('what an earlier opening read is not passed off as live', async () => {
  await openSheet(new Error('offline'));
  await answer(GET, health());
  await press('Vazgeç');
  await show();
  await pick(/Manuel fiyat/);
  expect(screen.queryByText(/Veri geliyor/)).toBeNull();
  await answer(GET, health({ golge: { yasSn: 5, ham: { alis: 4490, satis: 4500 } } }), NEWEST);
  expect(screen.getByLabelText(/^Has satış 4\.500,/)).toBeTruthy();
});

test('a status that no longer loads does not bar the way back to the source it names', async () => {
  await openSheet();
  await tell(health({ mod: 'manuel' }), new Error('offline'));
  expect(screen.getByText('Şu an yayında: Manuel fiyat')).toBeTruthy();
  expect(screen.getByRole('radio', { name: /Oda kaynağı/ })).toBeEnabled();

  await refresh(ornekDurum({ mod: 'kendi' }));
  expect(screen.getByText('Şu an yayında: Kendi kaynağımız')).toBeTruthy();
});

test('a health record that can’t be read says nothing of the own source, and is tried again', async () => {
  await openSheet();
  await pick(/Kendi kaynağımız/);
  await tell(new Error('offline'));
  expect(screen.getByText(/Durumu okunamadı/)).toBeTruthy();
  expect(screen.queryByText(/15 dakikadır veri gelmiyor/)).toBeNull();
  expect(screen.getByRole('button', { name: 'Kendi kaynağımıza geç' })).toBeDisabled();
  await press('Tekrar dene');
  await tell();
  expect(screen.getByRole('button', { name: 'Kendi kaynağımıza geç' })).toBeEnabled();
});

test.each([
  [
    'the live one of now',
    health({ golge: { yasSn: 5, ham: { alis: 4240, satis: 4250 } } }),
    /^Has satış 4\.250,/,
  ],
  ['none, where nothing can be read', new Error('offline'), /^Has satış —,/],
])('after an hour in a pocket a has that nobody typed gives way to %s', async (_, record, box) => {
  await openSheet();
  await pick(/Manuel fiyat/);
  await tell();
  expect(screen.getByLabelText(/^Has satış 4\.338,9,/)).toBeTruthy();
  const later = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 3_600_000);
  await act(async () => comeBack());
  await tell(record, new Error('offline'));
  later.mockRestore();
  expect(screen.getByLabelText(box)).toBeTruthy();
});
