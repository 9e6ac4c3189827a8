import { paylasiliyor } from '@/platform/one-share';
import { canShareFiles, shareFile, shareText } from '@/platform/share';
import { type ImageShare, shareImage } from './share-image';

jest.mock('@/platform/share');
const canShare = jest.mocked(canShareFiles);
const sendFile = jest.mocked(shareFile);
const sendText = jest.mocked(shareText);

const request = (changes: Partial<ImageShare> = {}) => ({
  capture: jest.fn(async () => 'file:///kart.png'),
  title: 'Paylaş',
  metin: () => 'ATA LİRA',
  paylasildi: jest.fn(),
  ...changes,
});

beforeEach(() => {
  jest.resetAllMocks();
  canShare.mockResolvedValue(true);
});
afterEach(() => {
  jest.useRealTimers();
  expect(paylasiliyor.get()).toBe(false);
});

test('a picture goes to the share sheet, and a sheet that was dismissed opens no second one', async () => {
  const share = request();
  expect(await shareImage(share)).toBe('image');
  expect(sendFile).toHaveBeenCalledWith('file:///kart.png', { type: 'image/png', title: 'Paylaş' });
  expect(share.paylasildi).toHaveBeenCalledTimes(1);
  expect(sendText).not.toHaveBeenCalled();
});

test('a press during a share does nothing', async () => {
  const second = request();
  const first = shareImage(request());
  expect(await shareImage(second)).toBe('busy');
  expect(second.capture).not.toHaveBeenCalled();
  expect(await first).toBe('image');
  expect(sendFile).toHaveBeenCalledTimes(1);
});

test('the text goes when the picture fails, takes for ever, or files cannot be shared', async () => {
  const fail = () => Promise.reject(new Error('olmadı'));
  const share = request();
  sendFile.mockImplementationOnce(fail);
  expect(await shareImage(share)).toBe('text');
  expect(await shareImage(request({ capture: fail }))).toBe('text');

  canShare.mockResolvedValueOnce(false);
  const withoutFiles = request();
  expect(await shareImage(withoutFiles)).toBe('text');
  expect(withoutFiles.capture).not.toHaveBeenCalled();

  jest.useFakeTimers();
  const stuck = shareImage(request({ capture: () => new Promise(() => undefined) }));
  await jest.advanceTimersByTimeAsync(15_000);
  expect(await stuck).toBe('text');

  expect(sendText.mock.calls).toEqual([['ATA LİRA'], ['ATA LİRA'], ['ATA LİRA'], ['ATA LİRA']]);
  expect(share.paylasildi).not.toHaveBeenCalled();
  sendText.mockImplementationOnce(fail);
  expect(await shareImage(request({ capture: fail }))).toBe('sheet-failed');
});

test('without a text it says why nothing went out', async () => {
  const fail = () => Promise.reject(new Error('olmadı'));
  canShare.mockResolvedValueOnce(false);
  expect(await shareImage(request({ metin: undefined }))).toBe('no-sheet');
  expect(await shareImage(request({ capture: fail, metin: fail }))).toBe('no-picture');
  sendFile.mockImplementationOnce(fail);
  expect(await shareImage(request({ metin: () => null }))).toBe('sheet-failed');
  expect(sendText).not.toHaveBeenCalled();
});

test('a text may take its time, and is dropped when sharing was stopped meanwhile', async () => {
  canShare.mockResolvedValue(false);
  expect(await shareImage(request({ metin: async () => 'Vitrin' }))).toBe('text');
  let allowed = true;
  const metin = async () => {
    allowed = false;
    return 'Geç';
  };
  expect(await shareImage(request({ metin, izinli: () => allowed }))).toBe('not-allowed');
  expect(sendText.mock.calls).toEqual([['Vitrin']]);
});

test.each([
  ['while a sheet closes', { delayMs: 10 }],
  ['while the picture is made', {}],
  ['while the picture fails', { capture: () => Promise.reject(new Error('olmadı')) }],
])('nothing is shared, not even the text, once it may no longer be: %s', async (_, changes) => {
  const answers = 'delayMs' in changes ? [] : [true];
  expect(await shareImage(request({ izinli: () => answers.shift() ?? false, ...changes }))).toBe(
    'not-allowed',
  );
  expect(sendFile).not.toHaveBeenCalled();
  expect(sendText).not.toHaveBeenCalled();
});
