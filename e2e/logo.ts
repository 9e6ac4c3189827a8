import type { Page } from '@playwright/test';
import type { Chamber } from '../chamber/server';
import { kuyumcuOturumu } from './world';

/** No card has this colour of its own. */
export const LOGO_RGB = [18, 110, 130];

const LOGO = `<svg xmlns="http://www.w3.org/2000/svg" width="64" height="64"><rect width="64" height="64" fill="rgb(${LOGO_RGB})"/><path d="M32 14 50 30 32 52 14 30Z" fill="white"/></svg>`;

/** Logs in a jeweler whose shop has a logo. */
export async function logoluKuyumcu(page: Page, chamber: Chamber) {
  for (const jeweler of chamber.world.members.jewelers.all())
    jeweler.logo = `data:image/svg+xml;base64,${btoa(LOGO)}`;
  await kuyumcuOturumu(page, chamber);
}
