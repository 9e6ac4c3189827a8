// What the people of a campaign do on their screens.
import type { Page } from '@playwright/test';
import type { Chamber } from '../../chamber/server';
import { expect, kuyumcuOturumu, yoneticiOturumu } from '../world';
import { toAdminTab } from './admin';

export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).first();

export const sees = (page: Page, text: string | RegExp) => expect(page.getByText(text).first()).toBeVisible();

export async function answer(page: Page, question: string, choice: string) {
  await page.getByRole('alertdialog', { name: question }).getByRole('button', { name: choice }).click();
}

/** A code that a screen reader spells: "Teslim kodu 0 1 2 3 4 5". */
export const spelled = (page: Page, name: string) => page.getByLabel(new RegExp(`^${name}( \\w){6}$`));

/** The rows of a phone's leaderboard, each as position, name and points without a blank between them. */
export const leaderboard = (page: Page) =>
  page.getByRole('heading', { name: 'İLK 10' }).locator('xpath=../following-sibling::*');

export async function openCampaignTools(page: Page, chamber: Chamber) {
  await yoneticiOturumu(page, chamber);
  await page.goto('/giris');
  await toAdminTab(page, 'İçerik', 'Kampanya');
}

export async function openCounter(page: Page, chamber: Chamber, username = 'isiklar') {
  await kuyumcuOturumu(page, chamber, username);
  await page.goto('/giris');
}

export async function checkCode(shop: Page, pin: string, result: string | RegExp) {
  await shop.getByLabel('Teslim kodu').fill(pin);
  await button(shop, 'Doğrula').click();
  await sees(shop, result);
}

export async function handOver(shop: Page) {
  await button(shop, 'Ödülü teslim ettim').click();
  await answer(shop, 'Ödül teslim edildi olarak işaretlensin mi?', 'Teslim ettim');
}
