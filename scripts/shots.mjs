// Takes every screen at phone size, light, dark and in large text, into shots/, and writes shots/index.html.
// `npm run shots -- fiyatlar doviz --width 320 --looks acik,buyuk` takes the screens whose names begin so, and only so.
// With DIST, the folder of a built browser app, nothing is built.
import { mkdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { buildWeb } from './builds.mjs';
import { ENV, installMissing, needChromium, ROOT, run } from './tools.mjs';

const { values, positionals: names } = parseArgs({
  allowPositionals: true,
  options: { width: { type: 'string' }, looks: { type: 'string' } },
});

installMissing();
const chromium = needChromium();
if (!process.env.DIST) {
  const { code, output } = await buildWeb();
  if (code !== 0) {
    console.error(output);
    process.exit(code);
  }
}

const folder = join(ROOT, 'shots');
if (process.argv.length === 2) rmSync(folder, { recursive: true, force: true });
mkdirSync(folder, { recursive: true });
const env = {
  ...ENV,
  CHROMIUM: chromium,
  SHOT_NAMES: names.join(),
  SHOT_LOOKS: values.looks,
  SHOT_WIDTH: values.width,
};
// A few pictures are taken beside other work, and leave it the machine.
const workers = names.length ? ['--workers=2'] : [];
const { code } = await run('playwright', ['test', '--config=e2e/shots.config.ts', ...workers], {
  env,
  live: true,
});
console.log('The pictures are in shots/, all on one page in shots/index.html');
process.exit(code);
