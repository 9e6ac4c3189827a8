import type { Page } from '@playwright/test';
import { expect } from '../world';

/** In the admin's open panel: `toAdminTab(page, 'Üyeler', 'Gelen')`. */
export async function toAdminTab(page: Page, ...labels: [tab: string, inner?: string]): Promise<void> {
  for (const label of labels) {
    const tab = page.getByRole('tab', { name: new RegExp(`^${label}(, bekleyen var)?$`) }).last();
    await tab.click();
    await expect(tab).toHaveAttribute('aria-selected', 'true');
  }
}
