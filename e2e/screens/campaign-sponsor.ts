import type { Page } from '@playwright/test';
import type { Scene, Screen } from '../screen-list';
import { kuyumcuOturumu } from '../world';

const COUNTER = 'Kampanya ödül teslimi';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const toTop = (page: Page, text: string) =>
  page.getByText(text, { exact: true }).evaluate((element) => element.scrollIntoView());

/** The home of the demo sponsor's panel. */
const panel = (name: string, after: Screen['after'], before?: Screen['before']): Screen => ({
  name: `kampanya-teslim${name}`,
  path: '/giris',
  shows: COUNTER,
  before: async (scene) => {
    await kuyumcuOturumu(scene.page, scene.chamber, 'isiklar');
    await before?.(scene);
  },
  after,
});

/** Checks the PIN of a demo winner; of any other code, a wrong one. */
async function check({ page, chamber }: Scene, kod: string, result: string) {
  const winners = chamber.world.invites.campaigns.all().flatMap(({ winners }) => winners);
  const wrong = ['481205', '481206', '481207', '481208'].find((pin) => winners.every((w) => w.pin !== pin))!;
  await page.getByLabel('Teslim kodu').fill(winners.find((winner) => winner.kod === kod)?.pin ?? wrong);
  await press(page, 'Doğrula');
  await page.getByText(result).waitFor();
  await toTop(page, COUNTER);
}

async function ask(scene: Scene) {
  await check(scene, 'ARK234', 'Kod geçerli');
  await press(scene.page, 'Ödülü teslim ettim');
  await scene.page.getByText('Bu işlem geri alınamaz').waitFor();
}

const longestTexts = ({ chamber }: Scene) => {
  for (const campaign of chamber.world.invites.campaigns.all()) {
    campaign.baslik = 'Tolvaz Kuyumcular Odası Büyük Sonbahar Davet Yarışması, 2026';
    campaign.odul =
      '1 adet 22 ayar burma bilezik (10 gram), yanında 1 adet çeyrek altın ve kadife kutusunda el işlemeli telkâri gümüş kolye';
  }
};

const cards: Screen['after'] = ({ page }) => toTop(page, 'Tavsiye et kampanyası');

export const screens: Screen[] = [
  panel('', cards),
  panel('-uzun', cards, longestTexts),
  panel('-gecerli', (scene) => check(scene, 'ARK234', 'Kod geçerli')),
  panel('-gecerli-uzun', (scene) => check(scene, 'ARK234', 'Kod geçerli'), longestTexts),
  panel('-soru', ask),
  panel('-kaydedildi', async (scene) => {
    await ask(scene);
    await press(scene.page, 'Teslim ettim');
    await scene.page.getByText('2/2').waitFor();
  }),
  panel('-kullanilmis', (scene) => check(scene, 'DST567', 'tarihinde teslim edilmiş')),
  panel('-suresi-dolmus', (scene) => check(scene, 'KMV3Y7', 'hakkı düşer')),
  panel('-hatali', (scene) => check(scene, '', 'Teslim kodu hatalı')),
];
