// Measures how fast the app is, beside the least that the same tools can do, and prints one table.
// `npm run bench -- start/cached rules` measures only the figures whose names, under bench/figures/, begin so.
// With DIST, the folder of a built browser app, that one is measured.
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { ENV, installMissing, needChromium, run } from './tools.mjs';

installMissing();
const chromium = needChromium();
const folder = mkdtempSync(join(tmpdir(), 'tolvaz-bench-'));
process.on('exit', () => rmSync(folder, { recursive: true, force: true }));

const { code } = await run('tsx', ['bench/main.ts', ...process.argv.slice(2)], {
  env: { ...ENV, CHROMIUM: chromium, BUILDS: folder },
  live: true,
});
process.exit(code);
