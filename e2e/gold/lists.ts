// The eight prices as each screen shows them, and as the chamber publishes them.
import type { Locator, Page } from '@playwright/test';
import type { FiyatBelgesi } from '@/core/feed/types';
import { AD, perProduct, SIRA } from '@/core/gold/products';
import type { FiyatCifti, FiyatTablosu, UrunId } from '@/core/gold/types';
import { titleOf } from '../../chamber/prices/demo';
import { tableOf } from '../../chamber/prices/tables';
import type { Chamber } from '../../chamber/server';
import { expect, priceRow } from '../world';

/** "10.490" or "10.490,50"; null for words. */
export function amount(text = ''): number | null {
  const digits = /^[\d.,]+/.exec(text.trim())?.[0];
  return digits ? Number(digits.replaceAll('.', '').replace(',', '.')) : null;
}

const pair = (alis?: string, satis?: string): FiyatCifti => ({ alis: amount(alis), satis: amount(satis) });

async function readAll(read: (id: UrunId) => Promise<FiyatCifti>): Promise<FiyatTablosu> {
  const pairs = await Promise.all(SIRA.map(read));
  return perProduct((id) => pairs[SIRA.indexOf(id)]!);
}

const spoken = async (row: Locator, pattern: RegExp) =>
  pattern.exec((await row.getAttribute('aria-label')) ?? '') ?? [];

export const reviewSheet = (page: Page) => page.getByRole('dialog', { name: 'Gözden geçir' });

export const reviewedList = (page: Page) =>
  readAll(async (id) => {
    const row = reviewSheet(page).getByRole('group', { name: AD[id], exact: true });
    await row.waitFor();
    const [, alis, satis] = await row.locator('> *').filter({ hasText: /./ }).allInnerTexts();
    return pair(alis, satis);
  });

/** The column "GEÇİNCE" of the source sheet. */
export const listAfterSwitch = (page: Page) =>
  readAll(async (id) => {
    const row = page.getByLabel(new RegExp(`^${AD[id]}: şu an .* geçince \\d`));
    const [, alis, satis] = await spoken(row, /geçince (?:(\S+) \/ )?(\S+)$/);
    return pair(alis, satis);
  });

const customerList = (customer: Page) =>
  readAll(async (id) => {
    const [, alis, satis] = await spoken(
      priceRow(customer, titleOf(id).toLocaleUpperCase('tr')),
      /: alış (.*), satış (.*)$/,
    );
    return pair(id === 'a14' ? '' : alis, satis);
  });

/** To the kuruş, and the same by both of the customers' ways. */
export async function publishedList({ url, world }: Chamber): Promise<FiyatTablosu> {
  const document = (await (await fetch(`${url}/api/prices`)).json()) as FiyatBelgesi;
  expect(world.documents.get('app/prices')).toMatchObject({ prices: document.prices });
  return tableOf(document.prices);
}

export async function expectOnAir(chamber: Chamber, customer: Page, list: FiyatTablosu) {
  expect(await publishedList(chamber)).toEqual(list);
  await expect.poll(() => customerList(customer)).toEqual(list);
}
