// Everything that can be tested on this machine. `--bundles` also builds the phones' bundles as they are shipped, and
// reads their native projects; `--quick` stops after types, lint, rules and screens.
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { buildForRuns, SYSTEMS } from './builds.mjs';
import { ENV, findChromium, installMissing, NO_CHROMIUM, run } from './tools.mjs';

installMissing();
const folder = mkdtempSync(join(tmpdir(), 'tolvaz-'));
const whole = process.argv.includes('--bundles');
const quick = process.argv.includes('--quick');
const platforms = whole ? ['web', ...SYSTEMS] : ['web'];
let passed = 0;
let failed = 0;

/** One check that passes or fails as a whole. */
async function check(name, work) {
  const start = Date.now();
  const { code, output } = await work();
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

async function playwright(name, args, settings = {}) {
  console.log(name);
  const file = join(folder, 'playwright.json');
  rmSync(file, { force: true });
  const env = { ...ENV, ...settings, PLAYWRIGHT_JSON_OUTPUT_NAME: file };
  const { code } = await run('playwright', ['test', '--reporter=dot,json', ...args], { env, live: true });
  const stats = readJson(file)?.stats;
  passed += (stats?.expected ?? 0) + (stats?.flaky ?? 0);
  failed += stats?.unexpected || (code === 0 ? 0 : 1);
}

async function journeys() {
  const chromium = findChromium();
  if (!chromium) {
    failed++;
    console.log(`✗ browser journeys and screens\n${NO_CHROMIUM}`);
    return;
  }
  await playwright('browser journeys and screens', [], { CHROMIUM: chromium });
}

async function phoneRuns() {
  for (const os of SYSTEMS) if (!(await check(`readable bundle: ${os}`, () => buildForRuns(os)))) return;
  const projects = [...SYSTEMS, ...(whole ? ['prebuilt'] : [])];
  await playwright(`phones: ${projects.join(', ')}`, [
    '--config=e2e/phone/config.ts',
    ...projects.map((name) => `--project=${name}`),
  ]);
}

const bundles =
  quick ||
  check(`bundles: ${platforms.join(', ')}`, () =>
    run('expo', ['export', ...platforms.flatMap((p) => ['-p', p]), '--output-dir', 'dist']),
  );
await Promise.all([
  check('types', () => run('tsc', ['--noEmit'])),
  check('lint', () => run('biome', ['check', '.'])),
  unitTests(),
]);
if (!quick) {
  // The bytecode's compiler keeps one processor busy: the phones' runs have the others meanwhile.
  const [bundled] = await Promise.all([bundles, phoneRuns()]);
  if (bundled) await journeys();
}

rmSync(folder, { recursive: true, force: true });
console.log(`\n${passed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);
