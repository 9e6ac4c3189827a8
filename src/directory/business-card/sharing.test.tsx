import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { kuyumculariDonustur } from '@/core/api/public';
import { showAlert } from '@/platform/alert';
import { captureView } from '@/platform/media/capture';
import { shareFile, shareText } from '@/platform/share';
import { onlyPiece, tap } from '@/ui/test-screen';
import { profilMetni } from './text';
import { useProfilPaylas } from './use-share';

jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }));
jest.mock('@/platform/media/capture', () => ({ captureView: jest.fn(async () => 'file:///card.png') }));
jest.mock('@/platform/share', () => ({
  canShareFiles: async () => true,
  shareFile: jest.fn(),
  shareText: jest.fn(),
}));
jest.mock('@/ui/picture/fonts', () => ({ useKartFontlari: () => true }));
jest.mock('./page-finder', () => ({ magazaSayfasiBul: async () => 'https://oda.example/ay/' }));

const shopWith = (fields: object) =>
  kuyumculariDonustur([{ id: 1, active: true, name: 'Ay Takı', ...fields }])[0]!;
const shop = shopWith({
  address: 'Çarşı',
  phone: '05320001122',
  logo: 'l.png',
  instagram: 'ay',
  mapUrl: 'https://harita.example',
  workHours: '09:00-19:00',
  closedDays: [0],
});

test('the text has every fact, and no line for one that is missing', () => {
  expect(profilMetni(shop, 'https://oda.example/ay/')).toBe(`💎 Ay Takı
📍 Çarşı, Tolvaz
📞 0532 000 11 22
🕘 Çalışma saatleri
Pzt – Cmt: 09:00 – 19:00
Paz: Kapalı

Mağaza sayfası: https://oda.example/ay/
Yol tarifi: https://harita.example
Instagram: https://www.instagram.com/ay

Tolvaz Altın Fiyatları uygulamasında kayıtlı kuyumcu.`);
  expect(profilMetni(shopWith({ phone: '-' }), null)).toMatch(
    /^💎 Ay Takı\n📍 Tolvaz\n\nYol tarifi: \S+query=Ay%20Tak%C4%B1%20Tolvaz\n\nTolvaz Altın/,
  );
});

test('the picture waits for a new logo, three seconds at most, and falls back to the text', async () => {
  function Page() {
    const { paylas, kart } = useProfilPaylas();
    return (
      <>
        <Text onPress={() => paylas(shop)}>Paylaş</Text>
        {kart}
      </>
    );
  }
  const sharedAfter = async (ms: number) => {
    await act(() => jest.advanceTimersByTimeAsync(ms));
    return jest.mocked(shareFile).mock.calls.length;
  };
  const shareCard = async () => {
    await tap(screen.getByText('Paylaş'));
    await act(async () => void jest.mocked(showAlert).mock.lastCall?.[2]?.[2]?.onPress?.());
  };
  jest.useFakeTimers();
  await render(<Page />);
  await shareCard();
  expect([await sharedAfter(3100), await sharedAfter(20)]).toEqual([0, 1]);
  expect(screen.queryByText('Ay Takı')).toBeNull();

  await shareCard();
  expect(await sharedAfter(500)).toBe(1);
  onlyPiece('Image').props.onLoadEnd();
  expect(await sharedAfter(120)).toBe(2);
  await shareCard();
  expect(await sharedAfter(120)).toBe(3);

  jest.mocked(captureView).mockRejectedValueOnce(new Error('no picture'));
  await shareCard();
  expect(await sharedAfter(120)).toBe(3);
  expect(shareText).toHaveBeenCalledWith(profilMetni(shop, 'https://oda.example/ay/'));
});
