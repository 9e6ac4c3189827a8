// Everything that can be tested on this machine. `--bundles` builds the phones' bundles too.
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { ENV, findChromium, installMissing, NO_CHROMIUM, run } from './tools.mjs';

installMissing();
const folder = mkdtempSync(join(tmpdir(), 'tolvaz-'));
const platforms = process.argv.includes('--bundles') ? ['web', 'android', 'ios'] : ['web'];
let passed = 0;
let failed = 0;

/** One check that passes or fails as a whole. */
async function check(name, command, args) {
  const start = Date.now();
  const { code, output } = await run(command, args);
  if (code === 0) passed++;
  else failed++;
  console.log(`${code === 0 ? '✓' : '✗'} ${name} (${Math.round((Date.now() - start) / 1000)} s)`);
  if (code !== 0) console.log(output);
  return code === 0;
}

function readJson(file) {
  try {
    return JSON.parse(readFileSync(file, 'utf8'));
  } catch {
    return null;
  }
}

async function unitTests() {
  const file = join(folder, 'jest.json');
  const { code, output } = await run('jest', ['--json', `--outputFile=${file}`, '--silent']);
  const result = readJson(file);
  passed += result?.numPassedTests ?? 0;
  const failures = (result?.numFailedTests ?? 0) + (result?.numRuntimeErrorTestSuites ?? 0);
  failed += failures || (code === 0 ? 0 : 1);
  console.log(`${code === 0 ? '✓' : '✗'} rules and screens: ${result?.numPassedTests ?? 0} passed`);
  if (code !== 0) console.log(output.replace(/^\{"numFailed.*$/m, ''));
}

async function journeys() {
  const chromium = findChromium();
  if (!chromium) {
    failed++;
    console.log(`✗ browser journeys and screens\n${NO_CHROMIUM}`);
    return;
  }
  const file = join(folder, 'playwright.json');
  const env = { ...ENV, CHROMIUM: chromium, PLAYWRIGHT_JSON_OUTPUT_NAME: file };
  const { code } = await run('playwright', ['test', '--reporter=dot,json'], { env, live: true });
  const stats = readJson(file)?.stats;
  passed += (stats?.expected ?? 0) + (stats?.flaky ?? 0);
  failed += stats?.unexpected || (code === 0 ? 0 : 1);
}

const [, , , bundled] = await Promise.all([
  check('types', 'tsc', ['--noEmit']),
  check('lint', 'biome', ['check', '.']),
  unitTests(),
  check(`bundles: ${platforms.join(', ')}`, 'expo', [
    'export',
    ...platforms.flatMap((p) => ['-p', p]),
    '--output-dir',
    'dist',
  ]),
]);
if (bundled) await journeys();

rmSync(folder, { recursive: true, force: true });
console.log(`\n${passed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);
