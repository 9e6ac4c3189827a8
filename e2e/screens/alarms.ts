import type { Page } from '@playwright/test';
import type { Screen } from '../screen-list';

const setAlarms = async (page: Page, ...fiyatlar: string[]) => {
  for (const fiyat of fiyatlar) {
    await page.getByLabel(/^Alarm fiyatı/).fill(fiyat);
    await page.getByRole('button', { name: 'Alarm kur', exact: true }).click();
    await page.getByText('Alarm kuruldu ✓').waitFor();
  }
};

export const screens: Screen[] = [
  { name: 'alarm', path: '/urun/CEYREK', shows: 'FİYAT ALARMI' },
  {
    name: 'alarm-kurulu',
    path: '/doviz/USDTRY?esik=30.5&yon=alt&taraf=alis',
    shows: 'FİYAT ALARMI',
    after: async ({ page }) => {
      await page.getByRole('button', { name: 'Alarm kur', exact: true }).click();
      await page.getByText('Alarm kuruldu ✓').waitFor();
      await setAlarms(page, '29,125');
    },
  },
  {
    name: 'alarm-izinsiz',
    path: '/urun/CEYREK',
    shows: 'FİYAT ALARMI',
    storage: { 'telefon:izin': 'kapali' },
  },
];
