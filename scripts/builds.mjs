// The builds that the tests run on, each made anew when a source has changed since.
import { readdirSync, statSync, utimesSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { ENV, ROOT, run } from './tools.mjs';

export const SYSTEMS = ['android', 'ios'];

const SOURCES = [
  'src',
  'assets',
  'index.ts',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
];

/** Only the native project reads the file itself; the played phone asks whether the build names one. */
const SETTINGS = { GOOGLE_SERVICES_JSON: 'google-services.json' };

function lastChange(path) {
  const stats = statSync(path, { throwIfNoEntry: false });
  if (!stats || /\.test\.tsx?$/.test(path)) return 0;
  const inside = stats.isDirectory() ? readdirSync(path).map((name) => lastChange(join(path, name))) : [];
  return Math.max(stats.mtimeMs, ...inside);
}

const isFresh = (file) => lastChange(file) > Math.max(...SOURCES.map((name) => lastChange(join(ROOT, name))));

/** The browser app in dist/, for journeys and shots. */
export async function buildWeb() {
  const page = join(ROOT, 'dist', 'index.html');
  if (isFresh(page)) return { code: 0, output: '' };
  const began = new Date();
  const built = await run('expo', ['export', '-p', 'web', '--output-dir', 'dist']);
  // What was edited during the build is not in it.
  if (built.code === 0) utimesSync(page, began, began);
  return built;
}

/**
 * The phones' bundles as the runs of e2e/phone/ need them: built for release, but as readable JavaScript. Gives the exit
 * code and the output.
 */
export async function buildForRuns(os, options = []) {
  const folder = join(ROOT, 'dist-phone', os);
  const config = join(folder, 'config.json');
  if (isFresh(config)) return { code: 0, output: '' };

  const began = new Date();
  const env = { ...ENV, ...SETTINGS };
  const built = await run(
    'expo',
    ['export', '-p', os, '--no-bytecode', '--no-minify', '--output-dir', folder, ...options],
    { env },
  );
  if (built.code !== 0) return built;
  const read = await run('expo', ['config', '--json', '--type', 'public'], { env });
  if (read.code !== 0) return read;
  writeFileSync(config, read.output.slice(read.output.indexOf('{')));
  // What was edited during the build is not in it.
  utimesSync(config, began, began);
  return built;
}
