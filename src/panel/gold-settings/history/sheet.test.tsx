import { act, screen, waitFor } from '@testing-library/react-native';
import { ornekKural } from '@/core/gold/example';
import { choose, lastAlert, press } from '@/panel/access/test-panel';
import { flip } from '@/ui/test-screen';
import { ornekDurum, testTool } from '../provider/test-tool';
import { GecmisSayfasi } from './sheet';

jest.mock('@/platform/alert');
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }));
jest.mock('expo-router', () => ({ useIsFocused: () => true }));

const { answer, answerStatus, dispatch, open, redraw, refresh, tool } = testTool();
const OLD_RULES = ornekKural((kural) => {
  kural.sabit.s14 = 990;
});
const SAVE = { id: 'k1', tur: 'elle', mod: 'oda', kural: OLD_RULES, geriAlinabilir: true };
const page = (...ids: string[]) => ({
  kayitlar: ids.map((id) => ({ id, tur: 'oto', neden: `kayıt ${id}` })),
  dahaVar: true,
});
const listed = () => screen.queryAllByText(/^kayıt /).map(({ props }) => props.children.slice(6));
const showAll = (on: boolean) => flip(screen.getByLabelText('Eşitleme turlarını da göster'), on);
const buttons = () =>
  ['Geri al', 'Taslağa al', 'Eski kurallara dön'].filter((name) => screen.queryByRole('button', { name }));

async function openSheet(reply: unknown, settings?: Parameters<typeof open>[1]) {
  await open(<GecmisSayfasi />, settings);
  await act(async () => tool().setAcikSayfa('gecmis'));
  await answer('/gecmis', reply);
}

test('only the newest load counts, and an older page never joins the other filter', async () => {
  await openSheet(page('a'));
  const fetched = jest.spyOn(globalThis, 'fetch');
  await press('Daha eski');
  await answer('/gecmis', page('b'));
  expect(listed()).toEqual(['a', 'b']);

  await press('Daha eski');
  await showAll(true);
  await answer('/gecmis', page('x'), { newest: true });
  await answer('/gecmis', page('c'));
  expect(listed()).toEqual(['x']);

  await showAll(false);
  await answer('/gecmis', { message: 'Bakımda' }, { status: 503 });
  expect(screen.getByText('Bakımda')).toBeTruthy();
  await press('Daha eski');
  await answer('/gecmis', { status: true });
  expect(screen.getByText('Henüz kayıt yok.')).toBeTruthy();
  expect(fetched.mock.calls.map(([address]) => String(address).split('limit=30&')[1])).toEqual([
    'tum=0&once=a',
    'tum=0&once=b',
    'tum=1',
    'tum=0',
    'tum=0',
  ]);
});

test('a record shows what it has', async () => {
  const degisenler = [{ id: 'CEYREK', sonra: { alis: 7060, satis: 7180 } }];
  await openSheet({
    kayitlar: [
      { id: '1', tur: 'oto', sonuc: 'atlandi', zaman: 0, kim: { ad: 'Masa', tur: 'kuyumcu' }, degisenler },
      {
        id: '2',
        tur: 'kaynak',
        kaynak: { once: 'oda', sonra: 'yeni', gerekce: 'deneme' },
        geriAlKapali: ' Süre doldu ',
      },
      { id: '3', tur: 'elle', zaman: 0, kim: {} },
    ],
  });
  for (const text of [
    'Odaya eşitleme · atlandı',
    '1 Oca 03:00 · Masa · kuyumcu',
    '1 Oca 03:00',
    'Çeyrek',
    '— → 7.060 / 7.180',
    'Oda → yeni · deneme',
    'Süre doldu',
  ])
    expect(screen.getByText(text)).toBeTruthy();
});

test.each([
  ['the admin', { durum: ornekDurum({ mod: 'oda' }) }, ['Geri al', 'Taslağa al', 'Eski kurallara dön']],
  ['the admin, with no mode known', { durum: ornekDurum({ mod: null }) }, ['Geri al', 'Taslağa al']],
  ['a jeweler', { rol: 'kuyumcu', durum: ornekDurum({ mod: 'oda' }) }, ['Geri al', 'Taslağa al']],
  ['a proxy', { rol: 'kuyumcu', kilit: 'Vekalet' }, []],
  ['nobody who has no editing state', { durum: ornekDurum({ kaynak: {} }) }, []],
] as const)('what is offered to %s', async (_who, settings, offered) => {
  await openSheet({ kayitlar: [SAVE, { id: 'g', tur: 'gecis', kural: OLD_RULES }] }, settings);
  expect(buttons()).toEqual(offered);
});

test('an undo says where the list goes, and the history is read again', async () => {
  await openSheet({ kayitlar: [SAVE] }, { durum: ornekDurum({ piyasaAcik: false }) });
  await press('Geri al');
  expect(lastAlert()).toContain(
    'Bu değişiklik oda yayındayken yapılmıştı; şimdi kendi kaynağımız yayında. Önceki liste piyasa açılınca bütün kullanıcılara yayınlanır.',
  );
  await choose('Geri al');
  expect(screen.getByRole('button', { name: 'Geri al' })).toBeDisabled();
  const { body } = await answer('/geri-al', { kural: OLD_RULES, _surum: 's2' });
  expect(body).toMatchObject({ id: 'k1' });
  await answerStatus(ornekDurum({ kural: OLD_RULES, _surum: 's2' }));
  await answer('/gecmis', page('a'));
  expect(listed()).toEqual(['a']);
});

test('unsaved changes are asked about even while editing is blocked, and the step outlives the sheet', async () => {
  await openSheet({ kayitlar: [SAVE] });
  await dispatch({ tur: 'adimAt', id: 'ceyrek', yon: 1 });
  await refresh(ornekDurum({ kuralHatasi: 'bozuk' }));
  expect(tool().v).toBeNull();
  await press('Taslağa al');
  expect(lastAlert()).toContain('Henüz kaydetmediğiniz değişiklikler var (2 ürün).');
  await choose('Evet, taslağa al');
  expect(tool().acikSayfa).toBeNull();
  await redraw({}, null);
  await waitFor(() => expect(tool().st?.taslak.sabit.s14).toBe(990));
});

test('an undo is sent for the source that its question named', async () => {
  await openSheet({ kayitlar: [SAVE] }, { durum: ornekDurum({ mod: 'oda' }) });
  await press('Geri al');
  expect(lastAlert()).toContain('müşteri fiyatı değişmez');
  await refresh(ornekDurum({ mod: 'kendi' }));
  await choose('Geri al');
  const { body } = await answer('/geri-al', { code: 'MOD_DEGISTI' }, { status: 409 });
  expect(body).toMatchObject({ beklenenMod: 'oda' });
});
