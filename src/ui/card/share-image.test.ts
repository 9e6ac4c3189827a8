import { canShareFiles, shareFile, shareText } from '@/platform/share';
import { type ImageShare, paylasiliyor, shareImage } from './share-image';

jest.mock('@/platform/share');
const dosyalar = jest.mocked(canShareFiles);
const dosya = jest.mocked(shareFile);
const yazi = jest.mocked(shareText);

const istek = (degisen: Partial<ImageShare> = {}) => ({
  resim: jest.fn(async () => 'file:///kart.png'),
  baslik: 'Paylaş',
  metin: () => 'ATA LİRA',
  paylasildi: jest.fn(),
  ...degisen,
});

beforeEach(() => {
  jest.resetAllMocks();
  dosyalar.mockResolvedValue(true);
});
afterEach(() => {
  jest.useRealTimers();
  expect(paylasiliyor.get()).toBe(false);
});

test('a picture goes to the share sheet, and a sheet that was dismissed opens no second one', async () => {
  const bu = istek();
  expect(await shareImage(bu)).toBe('resim');
  expect(dosya).toHaveBeenCalledWith('file:///kart.png', { type: 'image/png', title: 'Paylaş' });
  expect(bu.paylasildi).toHaveBeenCalledTimes(1);
  expect(yazi).not.toHaveBeenCalled();
});

test('a press during a share does nothing', async () => {
  const ikinci = istek();
  const ilki = shareImage(istek());
  expect(await shareImage(ikinci)).toBeNull();
  expect(ikinci.resim).not.toHaveBeenCalled();
  expect(await ilki).toBe('resim');
  expect(dosya).toHaveBeenCalledTimes(1);
});

test('the text goes when the picture fails, takes for ever, or files cannot be shared', async () => {
  const olmadi = () => Promise.reject(new Error('olmadı'));
  const bu = istek();
  dosya.mockImplementationOnce(olmadi);
  expect(await shareImage(bu)).toBe('metin');
  expect(await shareImage(istek({ resim: olmadi }))).toBe('metin');

  dosyalar.mockResolvedValueOnce(false);
  const dosyasiz = istek();
  expect(await shareImage(dosyasiz)).toBe('metin');
  expect(dosyasiz.resim).not.toHaveBeenCalled();

  jest.useFakeTimers();
  const takilan = shareImage(istek({ resim: () => new Promise(() => undefined) }));
  await jest.advanceTimersByTimeAsync(15_000);
  expect(await takilan).toBe('metin');

  expect(yazi.mock.calls).toEqual([['ATA LİRA'], ['ATA LİRA'], ['ATA LİRA'], ['ATA LİRA']]);
  expect(bu.paylasildi).not.toHaveBeenCalled();
  yazi.mockImplementationOnce(olmadi);
  expect(await shareImage(istek({ resim: olmadi }))).toBeNull();
  expect(await shareImage(istek({ resim: olmadi, metin: () => null }))).toBeNull();
});

test.each([
  ['while a sheet closes', { onceBekle: 10 }],
  ['while the picture is made', {}],
  ['while the picture fails', { resim: () => Promise.reject(new Error('olmadı')) }],
])('nothing is shared, not even the text, once it may no longer be: %s', async (_, degisen) => {
  const izinler = 'onceBekle' in degisen ? [] : [true];
  expect(await shareImage(istek({ izinli: () => izinler.shift() ?? false, ...degisen }))).toBeNull();
  expect(dosya).not.toHaveBeenCalled();
  expect(yazi).not.toHaveBeenCalled();
});
