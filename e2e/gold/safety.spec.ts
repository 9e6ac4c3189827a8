import type { Page } from '@playwright/test';
import { ADMIN_PATH, JEWELER_PATH } from '../../chamber/gold-rules/routes';
import type { Fault } from '../../chamber/http/faults';
import { choose } from '../steps/access';
import { toAdminTab } from '../steps/admin';
import { button, press, type } from '../steps/counter';
import { openMember } from '../steps/members';
import { expect, kuyumcuOturumu, test, yoneticiOturumu } from '../world';
import { keypad, openKeypad } from './keypad';
import { publishedList, reviewedList, reviewSheet } from './lists';
import { openGoldTool, statusCard, toGoldTab } from './page';
import { expectBuy, nextRefresh, openReview, publishButton, saves, stepUp, stillMarket } from './steps';

const OLD_DRAFT = 'Kaydedilmemiş eski değişiklikler';

const storedDraft = (page: Page) =>
  page.evaluate(() => Object.entries(localStorage).find(([key]) => key.startsWith('tavu_altin_taslak'))?.[1]);

async function restart(page: Page) {
  await page.goto('/giris');
  await toGoldTab(page);
}

test('a slipped key is held, and a has that jumps under the keypad changes no typed price', async ({
  page,
  chamber,
}) => {
  stillMarket(chamber, 'kendi');
  await page.clock.install();
  await openGoldTool(page, chamber, 'fiyatmasasi');
  await openKeypad(page, 'Çeyrek');
  const sheet = keypad(page);
  const enter = (digits: string) => type(sheet, digits).then(() => press(sheet, 'Tamam'));

  for (const [digits, question] of [
    ['10503', '10.503 yuvarlamaya oturmuyor'],
    ['10940', 'Çeyrek alış 10.490 → 10.940'],
    ['14090', /Kabul edilmez.*%20/],
  ] as const) {
    await enter(digits);
    await expect(sheet.getByRole('alert').filter({ hasText: question })).toBeVisible();
    await expect(page.getByText('Değişiklik yok · liste yayındakiyle aynı')).toBeAttached();
    await press(sheet, 'Düzelt');
    await type(sheet, '⌫'.repeat(digits.length));
  }

  await type(sheet, '10520');
  chamber.world.source.jump(0.02);
  await nextRefresh(page);
  await expect(sheet).toContainText('Has değişti: 6.460 / 6.480 → 6.590 / 6.610');
  await expect(button(sheet, 'Alış 10.520')).toBeVisible();
  await press(sheet, 'Tamam');
  await expectBuy(page, 'ata', '43.950');
  await expectBuy(page, 'ceyrek', '10.520');

  await openKeypad(page, 'Çeyrek');
  await enter('10940');
  await press(sheet, 'Evet, 10.940 olsun');
  await press(sheet, 'Tamam');
  await openReview(page);
  await publishButton(page).click();
  await expect(button(page, 'Geri al')).toBeVisible();
  expect((await publishedList(chamber)).ceyrek.alis).toBe(10_940);
});

test('a draft survives another tab, a restart and a failing storage, and is old the next day', async ({
  page,
  chamber,
}) => {
  test.slow();
  stillMarket(chamber, 'kendi');
  const noon = new Date().setUTCHours(9);
  await page.clock.install({ time: noon });
  await page.addInitScript(() => {
    const { getItem } = Storage.prototype;
    Storage.prototype.getItem = function (key) {
      if (key.startsWith('tavu_altin_taslak') && getItem.call(sessionStorage, 'broken'))
        throw new Error('I/O');
      return getItem.call(this, key);
    };
  });
  await openGoldTool(page, chamber);
  await stepUp(page, 'ceyrek', 2);
  await toAdminTab(page, 'Üyeler');
  await toGoldTab(page);
  await expectBuy(page, 'ceyrek', '10.510');
  await expect.poll(() => storedDraft(page)).toBeDefined();
  await page.clock.runFor(1000);

  await page.evaluate(() => sessionStorage.setItem('broken', '1'));
  await restart(page);
  await expectBuy(page, 'ceyrek', '10.490');
  await page.clock.runFor(1000);
  await page.evaluate(() => sessionStorage.removeItem('broken'));
  await restart(page);
  await expectBuy(page, 'ceyrek', '10.510');
  await expect(statusCard(page)).not.toContainText(OLD_DRAFT);

  await page.clock.runFor(1000);
  await page.goto('about:blank');
  await page.clock.setSystemTime(noon + 86_400_000);
  // Twice: being looked at makes it no younger.
  for (const _ of [1, 2]) {
    await restart(page);
    await expectBuy(page, 'ceyrek', '10.510');
    await expect(statusCard(page)).toContainText(OLD_DRAFT);
    await page.clock.runFor(1000);
  }
  await press(page, 'Vazgeç');
  await press(page, 'Evet, sil');
  await expectBuy(page, 'ceyrek', '10.490');
  await expect.poll(() => storedDraft(page)).toBeUndefined();
});

test('whatever becomes of the answer, the draft stays until it is on air, and goes there once', async ({
  page,
  chamber,
}) => {
  const { world } = chamber;
  const once = (path: string, fault: Fault) => world.ariza(path, fault, { method: 'POST', nth: 1 });
  const published = page.getByText(/^Yayına alındı/).first();
  stillMarket(chamber, 'kendi');
  const [oldList, before] = [await publishedList(chamber), saves(chamber)];
  await openGoldTool(page, chamber);
  await stepUp(page, 'ata');
  once(`${ADMIN_PATH}/onizle`, { tur: 'html' });
  await openReview(page);
  const reviewed = await reviewedList(page);

  async function expectUnpublished() {
    expect(await reviewedList(page)).toEqual(reviewed);
    await expect(published).toHaveCount(0);
    await expect.poll(() => storedDraft(page)).toBeDefined();
    expect([await publishedList(chamber), saves(chamber)]).toEqual([oldList, before]);
  }
  for (const fault of [{ tur: 'html' }, { tur: 'kopuk' }, { tur: 'durum', durum: 500 }] as const) {
    once(ADMIN_PATH, fault);
    await publishButton(page).click();
    await choose(page, 'Olmadı', 'Tamam');
    await expectUnpublished();
  }
  once(ADMIN_PATH, { tur: 'durum', durum: 400, kod: 'GUNLUK_KAYIT_SINIRI', mesaj: 'Bugünlük bu kadar.' });
  await publishButton(page).click();
  await expect(reviewSheet(page)).toContainText('Bugünlük bu kadar.');
  await expect(publishButton(page)).toBeDisabled();
  await expectUnpublished();

  await press(page, 'Geri dön');
  world.goldRules.previewOff = true;
  await openReview(page);
  await expect(reviewSheet(page)).toContainText('Sunucu hesabı farklı çıktı');
  await expect(publishButton(page)).toBeDisabled();
  await press(page, 'Geri dön');
  world.goldRules.previewOff = false;

  await openReview(page);
  once(ADMIN_PATH, { tur: 'kayip' });
  await publishButton(page).dblclick();
  await expect(published).toBeVisible();
  await expect(button(page, 'Geri al')).toHaveCount(0);
  await expect.poll(() => storedDraft(page)).toBeUndefined();
  expect([await publishedList(chamber), saves(chamber)]).toEqual([reviewed, before + 1]);

  const undo = async (fault: Fault) => {
    once(`${ADMIN_PATH}/geri-al`, fault);
    await press(page, 'Geri al');
    await choose(page, 'Bu değişiklik geri alınsın mı?', 'Geri al');
  };
  await press(page, 'Fiyat ayarı geçmişi');
  await undo({ tur: 'html' });
  await choose(page, 'Geri alınamadı', 'Tamam');
  expect(await publishedList(chamber)).toEqual(reviewed);
  await undo({ tur: 'kesik' });
  await expect(page.getByText('Geri alındı · önceki liste geçerli').first()).toBeAttached();
  expect(await publishedList(chamber)).toEqual(oldList);
});

test('a proxy can only look, and an employee has no tool; the chamber refuses them both', async ({
  page,
  chamber,
  newPhone,
}) => {
  const { members, goldRules } = chamber.world;
  stillMarket(chamber, 'kendi');
  Object.assign(members.jewelers.get(1)?.yetkiler ?? {}, { altinFiyat: true });
  const { surum, kural } = goldRules.book;
  const employee = await newPhone();
  const employeeToken = await kuyumcuOturumu(employee, chamber, 'isiklarayse');
  await yoneticiOturumu(page, chamber);
  await Promise.all([page.goto('/giris'), employee.goto('/giris')]);
  await expect(employee.getByRole('tab', { name: 'Döviz', exact: true })).toBeVisible();
  await expect(employee.getByRole('tab', { name: 'Altın', exact: true })).toHaveCount(0);

  await toAdminTab(page, 'Üyeler');
  await button(await openMember(page, 'Işıklar Kuyumculuk'), /^Panele Gir/).click();
  await choose(page, 'Işıklar Kuyumculuk paneline gir', 'Gir');
  const asked = page.waitForRequest(`**${JEWELER_PATH}`);
  await toGoldTab(page, 'fiyatmasasi');
  await expect(page.getByText(/^Salt okunur · Vekaleten/)).toBeVisible();
  await button(page, /^Çeyrek alışını .* artır/).click({ force: true });
  await button(page, /^Ata alışı .*düzenle$/).click({ force: true });
  await expectBuy(page, 'ceyrek', '10.490');
  await press(page, 'Fiyat ayarı geçmişi');
  await expect(button(page, 'Daha eski')).toBeAttached();
  await expect(button(page, /^(Geri al|Taslağa al|Gözden geçir.*)$/)).toHaveCount(0);
  await expect(keypad(page)).toHaveCount(0);

  const data = { _surum: surum, kural: { ...kural, not14: 'izinsiz' }, beklenenMod: 'kendi', buyukOnay: [] };
  for (const authorization of [(await asked).headers().authorization!, `Bearer ${employeeToken}`]) {
    const answer = await page.request.post(JEWELER_PATH, { headers: { authorization }, data });
    expect([answer.status(), (await answer.json()).code]).toEqual([403, 'YETKI_YOK']);
  }
  expect(goldRules.book.surum).toBe(surum);
});
