import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import type { Browser } from '@playwright/test';
import { type Chamber, startChamber } from '../chamber/server';
import { launch } from './phone';
import type { Figure } from './table';

/** What a figure measures with. A project is "app", or a folder beside this file that serves as a floor. */
export interface Bench {
  browser: Browser;
  /** The folder of a project, built the way a release is. A readable one can be run in Node.js. */
  build(project: string, platform: 'web' | 'android', form?: 'readable'): string;
  /** A fresh chamber that serves the project's browser build. */
  serve(project: string): Promise<Chamber>;
}

/** What each file under figures/ exports as `measure`. */
export type Measure = (bench: Bench) => Figure[] | Promise<Figure[]>;

/** Once in a run, and nothing is measured meanwhile. */
const build: Bench['build'] = (project, platform, form) => {
  if (project === 'app' && platform === 'web' && process.env.DIST) return process.env.DIST;
  const folder = join(process.env.BUILDS!, [project, platform, form].filter(Boolean).join('-'));
  if (existsSync(folder)) return folder;
  console.log(`  building ${project} for ${platform}`);
  const options = ['--source-maps', ...(form ? ['--no-bytecode', '--no-minify'] : [])];
  const { status, stdout, stderr } = spawnSync(
    process.execPath,
    [require.resolve('expo/bin/cli'), 'export', '-p', platform, ...options, '--output-dir', folder],
    { cwd: join(__dirname, project === 'app' ? '..' : project), encoding: 'utf8' },
  );
  if (status !== 0) throw new Error(stdout + stderr);
  return folder;
};

/** Gives a figure a browser and chambers of its own, so that it comes out the same alone as among the others. */
export async function onBench(measure: Measure): Promise<Figure[]> {
  const browser = await launch();
  const chambers: Chamber[] = [];
  const serve = async (project: string) => {
    const chamber = await startChamber({ webDir: build(project, 'web'), stranger: false });
    chambers.push(chamber);
    return chamber;
  };
  try {
    return await measure({ browser, build, serve });
  } finally {
    await browser.close();
    for (const chamber of chambers) await chamber.close();
  }
}
