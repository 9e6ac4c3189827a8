// Measures how fast the app is, beside the least that the same tools can do, and prints one table.
// `npm run bench -- start changes bundles rules` measures only what is named.
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { CHROMIUM_YOK, findChromium, installMissing, KOK, ORTAM, run } from './tools.mjs';

installMissing();
const chromium = findChromium();
if (!chromium) {
  console.error(CHROMIUM_YOK);
  process.exit(1);
}
const klasor = mkdtempSync(join(tmpdir(), 'tolvaz-bench-'));
process.on('exit', () => rmSync(klasor, { recursive: true, force: true }));

/** Builds a project folder the way a release is built. */
async function derle(ad, cwd, ...platformlar) {
  const secenekler = ['--source-maps', '--output-dir', join(klasor, ad)];
  const { kod, cikti } = await run(
    'expo',
    ['export', ...platformlar.flatMap((p) => ['-p', p]), ...secenekler],
    { cwd },
  );
  if (kod === 0) return;
  console.error(cikti);
  process.exit(kod);
}

console.log('Building the app, an empty app and a bare page…');
await derle('app', KOK, 'web', 'android');
await derle('empty-app', join(KOK, 'bench/empty-app'), 'web', 'android');
await derle('bare-page', join(KOK, 'bench/bare-page'), 'web');
console.log('Measuring, for some minutes. Other work on this machine spoils the figures.');
const { kod } = await run('tsx', ['bench/main.ts', ...process.argv.slice(2)], {
  env: { ...ORTAM, CHROMIUM: chromium, BUILDS: klasor },
  canli: true,
});
process.exit(kod);
