// Everything that can be tested on this machine. `--bundles` builds the phones' bundles too.
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { CHROMIUM_YOK, findChromium, installMissing, ORTAM, run } from './tools.mjs';

installMissing();
const klasor = mkdtempSync(join(tmpdir(), 'tolvaz-'));
const platformlar = process.argv.includes('--bundles') ? ['web', 'android', 'ios'] : ['web'];
let gecen = 0;
let kalan = 0;

/** One check that passes or fails as a whole. */
async function denetim(ad, komut, argumanlar) {
  const bas = Date.now();
  const { kod, cikti } = await run(komut, argumanlar);
  if (kod === 0) gecen++;
  else kalan++;
  console.log(`${kod === 0 ? '✓' : '✗'} ${ad} (${Math.round((Date.now() - bas) / 1000)} s)`);
  if (kod !== 0) console.log(cikti);
  return kod === 0;
}

function oku(dosya) {
  try {
    return JSON.parse(readFileSync(dosya, 'utf8'));
  } catch {
    return null;
  }
}

async function kurallar() {
  const dosya = join(klasor, 'jest.json');
  const { kod, cikti } = await run('jest', ['--json', `--outputFile=${dosya}`, '--silent']);
  const sonuc = oku(dosya);
  gecen += sonuc?.numPassedTests ?? 0;
  const basarisiz = (sonuc?.numFailedTests ?? 0) + (sonuc?.numRuntimeErrorTestSuites ?? 0);
  kalan += basarisiz || (kod === 0 ? 0 : 1);
  console.log(`${kod === 0 ? '✓' : '✗'} rules and screens: ${sonuc?.numPassedTests ?? 0} passed`);
  if (kod !== 0) console.log(cikti.replace(/^\{"numFailed.*$/m, ''));
}

async function yolculuklar() {
  const chromium = findChromium();
  if (!chromium) {
    kalan++;
    console.log(`✗ browser journeys\n${CHROMIUM_YOK}`);
    return;
  }
  const dosya = join(klasor, 'playwright.json');
  const env = { ...ORTAM, CHROMIUM: chromium, PLAYWRIGHT_JSON_OUTPUT_NAME: dosya };
  const { kod } = await run('playwright', ['test', '--reporter=list,json'], { env, canli: true });
  const sayim = oku(dosya)?.stats;
  gecen += (sayim?.expected ?? 0) + (sayim?.flaky ?? 0);
  kalan += sayim?.unexpected || (kod === 0 ? 0 : 1);
}

const [, , , paket] = await Promise.all([
  denetim('types', 'tsc', ['--noEmit']),
  denetim('lint', 'biome', ['check', '.']),
  kurallar(),
  denetim(`bundles: ${platformlar.join(', ')}`, 'expo', [
    'export',
    ...platformlar.flatMap((p) => ['-p', p]),
    '--output-dir',
    'dist',
  ]),
]);
if (paket) await yolculuklar();

rmSync(klasor, { recursive: true, force: true });
console.log(`\n${gecen} passed, ${kalan} failed`);
process.exit(kalan ? 1 : 0);
