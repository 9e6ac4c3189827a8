// Measures how fast the app is, beside the least that the same tools can do, and prints one table.
// `npm run bench -- start changes bundles rules` measures only what is named.
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { ENV, findChromium, installMissing, NO_CHROMIUM, ROOT, run } from './tools.mjs';

installMissing();
const chromium = findChromium();
if (!chromium) {
  console.error(NO_CHROMIUM);
  process.exit(1);
}
const folder = mkdtempSync(join(tmpdir(), 'tolvaz-bench-'));
process.on('exit', () => rmSync(folder, { recursive: true, force: true }));

/** Builds a project folder the way a release is built. */
async function build(name, cwd, ...platforms) {
  const options = ['--source-maps', '--output-dir', join(folder, name)];
  const { code, output } = await run('expo', ['export', ...platforms.flatMap((p) => ['-p', p]), ...options], {
    cwd,
  });
  if (code === 0) return;
  console.error(output);
  process.exit(code);
}

console.log('Building the app, an empty app and a bare page…');
await build('app', ROOT, 'web', 'android');
await build('empty-app', join(ROOT, 'bench/empty-app'), 'web', 'android');
await build('bare-page', join(ROOT, 'bench/bare-page'), 'web');
console.log('Measuring, for some minutes. Other work on this machine spoils the figures.');
const { code } = await run('tsx', ['bench/main.ts', ...process.argv.slice(2)], {
  env: { ...ENV, CHROMIUM: chromium, BUILDS: folder },
  live: true,
});
process.exit(code);
