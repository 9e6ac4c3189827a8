import { izinliYolMu } from '@/core/pushes/routes';
import { storage } from '@/platform/storage';
import { bildirimYonlendirmeBaslat } from './tap-routing';

jest.mock('./stacked-screens', () => ({ ustteEkranVar: () => mockUstte }));
let mockUstte = false;

beforeEach(() => jest.useFakeTimers());

test('a notification opens only what is on the list, and nothing that merely looks like it', () => {
  const izinli = [
    ...[
      '/',
      '/?sekme=doviz',
      '/rehber',
      '/giris',
      '/urun/CEYREK_1-a',
      '/doviz/GUMUSTRY',
      '/magaza/1234567890',
    ],
    ...['/altin-gunu', '/altin-gunu?grup=a-b_C9', '/hikaye?bas=kuyumcu-42'],
  ];
  const yasak = [
    ...['/magaza/12345678901', '/doviz/GBPTRY', '/altin-gunu?grup=', '/rehber/', '/Rehber', ' /rehber'],
    ...[
      '/rehber\n',
      '/urun/../giris',
      '/urun/a?yon=ust',
      '/hikaye',
      '//giris',
      'https://a.example/',
      '',
      null,
      5,
    ],
  ];
  expect(izinli.filter((yol) => !izinliYolMu(yol))).toEqual([]);
  expect(yasak.filter(izinliYolMu)).toEqual([]);
});

const yanit = (yol: string, identifier?: string, date = 1) => ({
  notification: { date, request: { identifier, content: { data: { yol } } } },
});

async function baslat(acilis: unknown = null) {
  const git = jest.fn();
  let dokun: (yanit: unknown) => void = () => undefined;
  bildirimYonlendirmeBaslat(git, {
    launchTap: async () => acilis,
    listen: (dinleyen) => {
      dokun = dinleyen;
      return jest.fn();
    },
  });
  await jest.advanceTimersByTimeAsync(0);
  const dokunVeBekle = (y: unknown) => {
    dokun(y);
    return jest.advanceTimersByTimeAsync(0);
  };
  return { git, dokun: dokunVeBekle };
}

test('the tap that launched the app waits for the first screen, and acts once, over a restart too', async () => {
  await storage.set('tavu_bildirim_son_yanit', 'eski|1');
  const eski = await baslat(yanit('/magaza/41', 'eski'));
  await jest.advanceTimersByTimeAsync(1000);
  expect(eski.git).not.toHaveBeenCalled();

  const { git, dokun } = await baslat(yanit('/magaza/42', 'yeni'));
  await dokun(yanit('/magaza/42', 'yeni'));
  await jest.advanceTimersByTimeAsync(399);
  expect(git).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(git.mock.calls).toEqual([['/magaza/42']]);
  expect(await storage.get('tavu_bildirim_son_yanit')).toBe('yeni|1');
});

test('another date is another tap; without an identifier every report counts; a failing store stops nothing', async () => {
  const { git, dokun } = await baslat();
  await dokun(yanit('/zekat', 'a', 1));
  await dokun(yanit('/zekat', 'a', 1));
  await dokun(yanit('/zekat', 'a', 2));
  expect(git).toHaveBeenCalledTimes(2);
  await dokun(yanit('/zekat'));
  await dokun(yanit('/zekat'));
  expect(git).toHaveBeenCalledTimes(4);
  jest.spyOn(storage, 'get').mockRejectedValueOnce(new Error());
  jest.spyOn(storage, 'set').mockRejectedValueOnce(new Error());
  await dokun(yanit('/zekat', 'b'));
  expect(git).toHaveBeenCalledTimes(5);
  await dokun(null);
  await dokun({ notification: {} });
  expect(git).toHaveBeenCalledTimes(5);
});

test('a tab is not selected under a screen that lies over the tabs', async () => {
  const { git, dokun } = await baslat();
  mockUstte = true;
  await dokun(yanit('/?sekme=doviz'));
  await dokun(yanit('/giris'));
  mockUstte = false;
  await dokun(yanit('/?sekme=doviz'));
  expect(git.mock.calls).toEqual([['/giris'], ['/?sekme=doviz']]);
});
