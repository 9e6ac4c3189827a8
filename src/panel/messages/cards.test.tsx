import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { choose, lastAlert, press, TOKEN, testPanel, type } from '@/panel/access/test-panel';
import { showAlert } from '@/platform/alert';
import { jeton } from '@/shell/session/test-phone';
import { tap, touch } from '@/ui/test-screen';
import { BantSeridi } from './band/strip';
import { GelenKutusuKarti } from './inbox/card';
import { HerkeseDuyuruKarti } from './public/card';
import { GunlukOzetKarti } from './pushes/daily-card';
import { BildirimGonderKarti } from './pushes/send-card';
import { SesAyarKarti } from './pushes/sound-card';
import { TvDuyuruKarti } from './tv/card';

jest.mock('expo-router', () => ({ useIsFocused: () => true }));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }));
jest.mock('@/platform/alert');

const { open, answer, requests } = testPanel();
const LOST = new TypeError('Network request failed');
const OK = { status: true };

async function asAdmin(element: ReactElement) {
  const { store } = await open(element);
  await act(() => store.patch({ adminToken: 'yonetici' }));
  return screen;
}

test('the strip runs, in two copies, only when its text is wider than it', async () => {
  await open(<BantSeridi b="Başlık" o="" />);
  const measure = (id: string, width: number) =>
    act(async () =>
      fireEvent(screen.getAllByTestId(id)[0]!, 'layout', { nativeEvent: { layout: { width } } }),
    );
  await measure('band-area', 200);
  await measure('band-unit', 200.4);
  expect(screen.getAllByText('Başlık')).toHaveLength(1);
  await measure('band-unit', 201);
  expect(screen.getAllByText('Başlık')).toHaveLength(2);
});

test('a TV draft outlives a lost answer and a renewed token, but not a change of account', async () => {
  const { store } = await open(<TvDuyuruKarti saltOkunur={false} />);
  await answer('/tv-duyurular', { duyurular: [] });
  await press('＋ Yeni TV duyurusu');
  await type(/^Başlık/, 'Açığız');
  await press('Kaydet');
  expect(screen.getByPlaceholderText(/^Başlık/).props.editable).toBe(false);
  expect((await answer('/tv-duyurular', LOST)).token).toBe(TOKEN);
  await answer('/tv-duyurular', LOST);
  screen.getByText('Sunucudan yanıt gelmedi; işlem yapılmış olabilir.');
  await act(() => store.patch({ jewelerToken: jeton(1, 1, 2) }));
  screen.getByDisplayValue('Açığız');
  await act(() => store.patch({ jewelerToken: jeton(2, 2) }));
  expect(screen.queryByDisplayValue('Açığız')).toBeNull();
});

test('who leaves the tab while publishing hears that it failed, and finds the text again', async () => {
  const { rerender } = await asAdmin(<HerkeseDuyuruKarti />);
  await answer('/announcements', { announcements: [] });
  await type(/^Başlık/, 'Bayram');
  await type(/^Duyuru/, 'Odada buluşuyoruz.');
  await press('Yayınla');
  await tap(screen.getAllByRole('button', { name: 'Yayınla' }).at(-1)!);
  await rerender(<BantSeridi b="" o="" />);
  await answer('/announcements', { status: false, message: 'Olmaz' }, { status: 400 });
  await answer('/announcements', { announcements: [] });
  expect(lastAlert()).toBe('Herkese Duyuru: Yayınlanamadı: Olmaz');
  await rerender(<HerkeseDuyuruKarti />);
  screen.getByText('Yayınlanamadı: Olmaz');
  screen.getByDisplayValue('Odada buluşuyoruz.');
});

const day = (saat: string) => ({ acik: true, saat });
test.each([
  ['the changed day alone', { gunler: { hafta: day('08:30') } }, false],
  ['nothing', {}, true],
])('a changed summary whose answer holds %s leaves the other days alone', async (_, reply, readsAgain) => {
  const gunler = { hafta: day('09:00'), cumartesi: day('10:00'), pazar: day('11:00') };
  await asAdmin(<GunlukOzetKarti />);
  await answer('/yonetim', { gunler });
  await tap(screen.getByRole('radio', { name: 'Hafta içi 08:30' }));
  await answer('/yonetim', reply);
  if (readsAgain) await answer('/yonetim', { gunler: { ...gunler, hafta: day('08:30') } });
  for (const text of ['· 08:30', '· 10:00', '· 11:00']) screen.getByText(text);
});

test('a double tap asks once, and a lost answer warns against sending again', async () => {
  await asAdmin(<BildirimGonderKarti />);
  await answer('/yonetim', OK);
  await press('Bayram');
  const send = screen.getByRole('button', { name: 'Herkese Gönder' });
  await act(async () => {
    touch(send);
    touch(send);
  });
  expect(showAlert).toHaveBeenCalledTimes(1);
  await choose('Gönder');
  await answer('/yonetim', LOST);
  expect(lastAlert()).toMatch(/^Olmadı: Bildirim için sunucudan yanıt gelmedi/);
  screen.getByDisplayValue('Bayramın kutlu olsun');
});

test('quick presses are written in turn, and a failure falls back on the confirmed sound', async () => {
  await asAdmin(<SesAyarKarti />);
  const row = (name: string) => screen.getByRole('radio', { name: new RegExp(name) });
  const refusal = { status: false, message: 'Hayır' };
  expect(row('Gong')).toBeDisabled();
  await answer('/yonetim', { fiyatSes: 'varsayilan' });
  await tap(row('Gong'));
  await tap(row('Zil'));
  expect(requests).toHaveLength(2);
  await answer('/yonetim', refusal);
  expect(row('Zil')).toBeChecked();
  await answer('/yonetim', refusal);
  expect(row('Varsayılan')).toBeChecked();
  await tap(row('Gong'));
  await answer('/yonetim', LOST);
  await answer('/yonetim', { fiyatSes: 'gong' });
  expect(row('Gong')).toBeChecked();
});

test('a load begun before a deletion does not bring the message back', async () => {
  const inquiries = [{ id: 1, name: 'Selim', message: 'Merhaba' }];
  const degisti = jest.fn();
  await asAdmin(<GelenKutusuKarti degisti={degisti} />);
  await answer('/inquiries', { inquiries });
  await press('Yenile');
  await press('Selim mesajını sil');
  await choose('Sil');
  await answer('/inquiries/1', OK);
  await answer('/inquiries', { inquiries });
  screen.getByText('Henüz mesaj yok.');
  expect(degisti).toHaveBeenCalledTimes(1);
});

test('by proxy the TV card shows its list and changes nothing', async () => {
  await open(<TvDuyuruKarti saltOkunur />);
  await answer('/tv-duyurular', { duyurular: [{ id: 1, baslik: '', aktif: false }] });
  screen.getByText('Duyuru');
  screen.getByText(/^Vekaleten girişte salt okunur/);
  expect(screen.getAllByRole('button')).toEqual([screen.getByLabelText('TV duyurularını yenile')]);
});
