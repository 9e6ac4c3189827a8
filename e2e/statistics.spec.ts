import { toAdminTab } from './steps/admin';
import { expect, remember, sharedPicture, test, yoneticiOturumu } from './world';

test('a measurement fills the card and the header, outlives a reload, and becomes an image', async ({
  page,
  chamber,
}) => {
  const { usage } = chamber.world;
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await yoneticiOturumu(page, chamber);
  await page.goto('/giris');
  const reply = page.waitForResponse(
    (response) => response.url().endsWith('/yonetim') && response.request().method() === 'POST',
  );
  await button('Hesapla').click();
  const { toplam, aktif30g } = (await (await reply).json()).v2.cihaz;
  const shown = async () => {
    await expect(page.getByText(`bugüne kadar ${toplam.toLocaleString('tr')} cihazda açıldı`)).toBeVisible();
    await expect(page.getByRole('group').filter({ hasText: aktif30g.toLocaleString('tr') })).toBeVisible();
  };
  await shown();
  await page.reload();
  await shown();

  chamber.world.ariza('/yonetim', { tur: 'html' }, { islem: 'istatistik' });
  await button('↻ Yenile').click();
  await expect(page.getByText('İşlem yapılamadı')).toBeVisible();
  await shown();
  chamber.world.duzelt();

  await button('📣 Sosyal Medya Görseli Oluştur').click();
  await page.getByRole('radio', { name: 'Sen de Katıl' }).click();
  expect(await sharedPicture(page, () => button('Paylaş').click())).toMatchObject({
    width: 1080,
    height: 1920,
  });
  await expect(button('Paylaş')).toBeHidden();

  usage.olderForm = true;
  await button('↻ Yenile').click();
  await expect(page.getByText('TOPLAM KURULUM')).toBeVisible();
});

test('a later day shows the difference and the table, also when the tab was left meanwhile', async ({
  page,
  chamber,
}) => {
  const earlier = chamber.world.usage.measure(Date.now() - 3 * 86_400_000);
  await yoneticiOturumu(page, chamber);
  await remember(page, { tavu_istatistik_son: JSON.stringify({ son: earlier }) });
  let release = () => {};
  const held = new Promise<void>((resolve) => {
    release = resolve;
  });
  await page.route('**/yonetim', (route) => held.then(() => route.continue()));
  await page.goto('/giris');
  await expect(page.getByText('güncel sayılar için ↻ Yenile')).toBeVisible();
  await page.getByRole('button', { name: '↻ Yenile' }).click();
  await toAdminTab(page, 'Üyeler');
  await toAdminTab(page, 'Özet');
  await expect(page.getByRole('button', { name: 'Ölçülüyor…' })).toBeDisabled();
  release();
  await expect(page.getByText(/^Ölçüm: bugün .* ölçümün(e göre|den beri değişmedi)$/)).toBeVisible();
  await expect(page.getByText(/^bugün .* · son ölçüm$/)).toBeVisible();
});
