import { act, fireEvent, screen } from '@testing-library/react-native';
import { choose, lastAlert, press, testPanel } from '@/panel/access/test-panel';
import { tap } from '@/ui/test-screen';
import { DovizAltCubuk } from './bar';
import { DovizFarkKarti, VEKALET_DOVIZ_METNI } from './card';
import { createEditor } from './editor';
import { leave } from './open-editor';

jest.mock('expo-router', () => ({ useIsFocused: () => true }));
jest.mock('@/platform/alert');
jest.mock('@/shell/live/rates-store');

const { answer, open, requests } = testPanel();
const kur = (alis: number, satis: number) => ({ alis, satis });
const ham = { USDTRY: kur(49.075, 49.137), EURTRY: kur(54, 54.3), GBPTRY: kur(61, 61.5) };
const LIVE = { kodlar: Object.keys(ham), yuvarla: {}, kip: {}, elle: {}, ham, yayinda: ham };
const manual = (...codes: (keyof typeof ham)[]) => ({
  ...LIVE,
  kip: Object.fromEntries(codes.map((code) => [code, 'elle'])),
  elle: Object.fromEntries(codes.map((code) => [code, { ...ham[code], at: new Date().toISOString() }])),
});
const GET = 'GET /api/admin/doviz-fark';
const PUT = 'PUT /api/jeweler/doviz-fark';
const box = (name: string) => screen.getByLabelText(`${name}, Türk lirası`);

async function openCard(record: object, kilit?: string) {
  await open(<DovizFarkKarti kapsam="kuyumcu" kilit={kilit} />);
  await answer('/doviz-fark', record);
}

// Nothing left behind by the test before.
beforeEach(() => leave('', 'kuyumcu', createEditor('', 'kuyumcu')));

test('a server that writes empty maps as lists leaves no choice out', async () => {
  await open(<DovizFarkKarti />, ({ setAdminInfo, setAdminToken }) => {
    setAdminInfo({ id: 1, role: 'superadmin' });
    setAdminToken('yonetici');
  });
  await answer(GET, { ...LIVE, fark: [], yuvarla: [], kip: [], elle: [] });
  screen.getByText(/^Tümünü elle fiyata al/);
  expect(screen.getAllByText(/^YUVARLAMA/i).length).toBeGreaterThan(0);
});

test('what was typed is there again after a look into another tab', async () => {
  await openCard(LIVE);
  await fireEvent.changeText(box('USD Alış farkı'), '0,05');
  await screen.rerender(<DovizAltCubuk />);
  expect(screen.queryByText(/kaydet$/)).toBeNull();
  await screen.rerender(<DovizFarkKarti kapsam="kuyumcu" />);
  expect(box('USD Alış farkı').props.value).toBe('0,05');
  await answer('/doviz-fark', LIVE);
  expect(box('USD Alış farkı').props.value).toBe('0,05');
});

test.each<[string, object | Error, RegExp, number, boolean]>([
  ['what was sent', { ...LIVE, fark: { USDTRY: kur(-0.05, 0) } }, /^Kaydedildi/, -0.05, false],
  ['the old record', LIVE, /^Kaydedilemedi/, 0, false],
  ['nothing', new TypeError('Network request failed'), /^Yanıt alınamadı/, 0, true],
])('a save without an answer, and a look that shows %s', async (_, found, alert, stands, unclear) => {
  const editor = await loaded();
  editor.girdiDegis('USDTRY', 'alis', { isaret: -1, metin: '0,05' });
  void editor.kaydet();
  await choose('Kaydet');
  await answer('PUT /api/admin/doviz-fark', new TypeError('Network request failed'));
  await answer(GET, found);
  expect(lastAlert()).toMatch(alert);
  const state = editor.store.get();
  expect(state.editing?.taslak.baz.fark.USDTRY.alis).toBe(stands);
  expect(state.editing?.taslak.fark.USDTRY.alis.metin).toBe(stands ? '0,050' : '0,05');
  expect(state.unclear).toBe(unclear);
});

async function loaded(record: object = LIVE) {
  const editor = createEditor('t', 'admin');
  void editor.load();
  await answer(GET, record);
  return editor;
}

test("a confirmed rate is not called saved over a colleague's new one", async () => {
  const record = manual('GBPTRY');
  const editor = await loaded(record);
  editor.tazeleIsaretle('GBPTRY', true);
  void editor.kaydet();
  await choose('Kaydet');
  const elle = { GBPTRY: { ...kur(62, 62.5), at: '2026-12-10T15:40:00Z' } };
  const clash = { code: 'CAKISMA', cakisan: ['GBPTRY'], fark: {}, ...record, elle };
  await answer('PUT /api/admin/doviz-fark', clash, { status: 409 });
  expect(lastAlert()).toMatch(/^Bu arada değiştirildi/);
});

test('a save says what it changes, and its confirmation codes grow from question to question', async () => {
  await openCard(manual('EURTRY', 'GBPTRY'));
  await fireEvent.changeText(box('USD Alış farkı'), '0.05');
  await tap(screen.getByLabelText('0,05 lira adımla yuvarla'));
  expect(screen.getByText('49,050 / 49,150')).toBeTruthy();
  await press('Euro: fiyatı kaldır');
  await press('İngiliz Sterlini: fiyatlar aynı, onayla');
  await press('Kaydet');
  expect(lastAlert()).toContain(
    'USD: alış −0,050 · satış 0,000 ₺ · yuvarlama 0,05\nEUR: elle fiyat kaldırılıyor — listede görünmez\nGBP: fiyat aynen onaylanıyor (61,000 / 61,500)\n\nYalnız bu kurlar değişir',
  );
  await choose('Kaydet');
  for (const codes of [['a'], ['a', 'b']]) {
    const onaylar = codes.map((kod) => ({ kod }));
    await answer(PUT, { code: 'ONAY_GEREKLI', message: 'Emin misiniz?', onaylar }, { status: 409 });
    await choose('Yine de kaydet');
  }
  const { body } = await answer(PUT, { status: false, message: 'Olmaz' });
  expect(body).toMatchObject({
    fark: { USDTRY: kur(-0.05, 0), EURTRY: kur(0, 0) },
    elle: { EURTRY: null },
    elleTazele: ['GBPTRY'],
    onay: ['a', 'b'],
    baz: { elle: { EURTRY: ham.EURTRY, GBPTRY: ham.GBPTRY } },
  });
  expect(lastAlert()).toBe('Kaydedilemedi: Olmaz');
  expect(box('USD Alış farkı').props.value).toBe('0,05');
});

test('a typed rate that lies far from the one on air is asked about with both', async () => {
  const editor = await loaded({ ...manual('EURTRY', 'GBPTRY'), yayinda: { ...ham, GBPTRY: undefined } });
  editor.elleDegis('EURTRY', 'alis', '51,3'); // exactly 5 %
  editor.elleDegis('EURTRY', 'satis', '64,3');
  editor.elleDegis('GBPTRY', 'satis', '71,5');
  void editor.kaydet();
  expect(lastAlert()).toMatch(
    /kontrol edin:\nEUR satış 54,300 → 64,300 \(\+%18\)\n\nEUR: elle 51,300 \/ 64,300\n/,
  );
});

test('a question that was answered the next morning sends none of the evening’s rates', async () => {
  const editor = await loaded(manual('EURTRY'));
  editor.tazeleIsaretle('EURTRY', true);
  void editor.kaydet();
  const morning = Date.now() + 9 * 3_600_000;
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => morning);
  await choose('Kaydet');
  clock.mockRestore();
  expect(requests.map(({ line }) => line)).toEqual([GET]);
  expect(lastAlert()).toMatch(/^Kaydedilmedi/);
});

test('an older server is offered no steps or modes, and a spread above the cap blocks the save', async () => {
  await openCard({ ham });
  expect(screen.queryByText(/^(YUVARLAMA|Canlı \+ fark)$/)).toBeNull();
  expect(screen.getByText('DİĞER KURLAR')).toBeTruthy();
  await fireEvent.changeText(box('USD Satış farkı'), '3');
  expect(screen.getByText("Satış farkı en fazla ±2,456 ₺ olabilir (fiyatın %5'i).")).toBeTruthy();
  expect(screen.getByRole('button', { name: 'Kaydet' })).toBeDisabled();
});

test('a proxy sees the rows, locked', async () => {
  await openCard(LIVE, VEKALET_DOVIZ_METNI);
  expect(box('USD Alış farkı').props.editable).toBe(false);
  expect(screen.queryByText('Kaydet')).toBeNull();
});

test('a poll that began during a save does not bring the old record back', async () => {
  const editor = await loaded();
  editor.adimDegis('USDTRY', 0.01);
  void editor.kaydet();
  await choose('Kaydet');
  void editor.poll();
  await answer('PUT /api/admin/doviz-fark', { ...LIVE, yuvarla: { USDTRY: 0.01 } });
  await answer(GET, LIVE);
  expect(editor.store.get().editing?.taslak.yuv.USDTRY).toBe(0.01);
});

test('a poll keeps an edited row with its old base, which blocks the save', async () => {
  const editor = await loaded();
  editor.adimDegis('USDTRY', 0.01);
  void editor.poll();
  await answer(GET, { ...LIVE, yuvarla: { USDTRY: 0.05, EURTRY: 0.1 } });
  expect(editor.store.get().editing?.taslak.yuv).toMatchObject({ USDTRY: 0.01, EURTRY: 0.1 });
  await editor.kaydet();
  expect(lastAlert()).toBeUndefined();
});

test('the poll of each minute heals a failed load, and leaves a half-typed amount and its sign alone', async () => {
  const interval = jest.spyOn(globalThis, 'setInterval');
  await openCard(new TypeError('Network request failed'));
  const minute = async () => {
    await act(() => {
      for (const [tick, ms] of interval.mock.calls) if (ms === 60_000) tick();
    });
    await answer('/doviz-fark', LIVE);
  };
  await minute();
  await press(/USD Alış farkının işareti eksi/);
  await fireEvent.changeText(box('USD Alış farkı'), '0,0');
  await minute();
  await fireEvent.changeText(box('USD Alış farkı'), `${box('USD Alış farkı').props.value}2`);
  expect(screen.getByText('49,095 / 49,137')).toBeTruthy();
  interval.mockRestore();
});

test.each([
  ['a dead network', new TypeError('Network request failed'), 200],
  ['a gateway that gave up', {}, 504],
])('a bulk run goes on after a refusal, and checks by one more read after %s', async (_, lost, status) => {
  const all = { ...LIVE, kodlar: undefined };
  const editor = await loaded(all);
  await act(async () => void [editor.topluGonder('elle'), editor.topluGonder('elle')]);
  await answer(GET, all);
  await answer('/doviz-kip', { message: 'Olmaz.' }, { status: 400 });
  await answer('/doviz-kip', lost, { status });
  await answer(GET, manual('EURTRY'));
  expect(requests).toHaveLength(5);
  expect(lastAlert()).toBe(
    '8 kurdan 1 tanesi geçti: Elle fiyata geçti: EUR. Değerleri o anki yayın fiyatıyla dolduruldu.\nUSD geçmedi (biçimi değişmedi) — Olmaz.\nİşlem yarıda kaldı; bu kurlara dokunulmadı: GBP, CHF, AUD, SAR, CAD, JPY. Bağlantı gelince yeniden deneyin.',
  );
});

test.each([
  [
    { status: false, message: 'Sunucu hatası' },
    LIVE,
    /EUR, GBP.*\nUSD geçmedi \(biçimi değişmedi\) — Sunucu hatası\.$/,
  ],
  // It has broken off after the saving.
  [{}, manual('USDTRY'), /^Kaydedildi ✓: Elle fiyata geçti: USD, EUR, GBP/],
])('a bulk run goes on after a currency at which the server fails by a 500 %j', async (reply, now, alert) => {
  const editor = await loaded();
  void editor.topluGonder('elle');
  await answer(GET, LIVE);
  await answer('/doviz-kip', reply, { status: 500 });
  await answer(GET, now);
  await answer('/doviz-kip', manual('USDTRY', 'EURTRY'));
  await answer('/doviz-kip', manual('USDTRY', 'EURTRY', 'GBPTRY'));
  expect(lastAlert()).toMatch(alert);
});

test('a bulk run leaves alone what a colleague has switched since it was shown', async () => {
  const editor = await loaded(manual('EURTRY'));
  void editor.topluGonder('canli');
  await answer(GET, manual('EURTRY', 'GBPTRY'));
  await answer('/doviz-kip', manual('GBPTRY'));
  expect(requests.filter(({ line }) => line.endsWith('/doviz-kip'))).toHaveLength(1);
  expect(lastAlert()).toBe('Kaydedildi ✓: Canlı kura geçti: EUR.');
});

test('a bulk run stops when the server leaves a currency without a value', async () => {
  const editor = await loaded();
  void editor.topluGonder('elle');
  await answer(GET, LIVE);
  await answer('/doviz-kip', { ...LIVE, kip: { USDTRY: 'elle' } });
  expect(lastAlert()).toContain(
    'İşlem durduruldu (USD değersiz geçti; sunucu yayın değeriyle doldurmadı); bu kurlara dokunulmadı: EUR, GBP.',
  );
});
