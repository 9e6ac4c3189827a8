import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from '@playwright/test';
import type { Chamber } from '../chamber/server';

export interface Scene {
  page: Page;
  chamber: Chamber;
}

/** One picture of the app: where it is, what the chamber does meanwhile, and what is pressed first. */
export interface Screen {
  name: string;
  path: string;
  /** The text that shows when the screen stands. */
  shows: string;
  /** Storage of the phone beyond that of somebody who knows the app; null leaves a key out. */
  storage?: Record<string, string | null>;
  /** Before the page loads. */
  before?: (scene: Scene) => unknown;
  /** Once it stands. */
  after?: (scene: Scene) => Promise<unknown>;
}

const FOLDER = join(__dirname, 'screens');

/** What the files under screens/ export as `screens`: a new area is a new file there. */
export const SCREENS = readdirSync(FOLDER, { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.ts'))
  .sort()
  .flatMap((file): Screen[] => require(join(FOLDER, file)).screens ?? []);
