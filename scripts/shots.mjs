// Takes every screen at phone size, light, dark and in large text, into shots/.
import { ENV, findChromium, installMissing, NO_CHROMIUM, run } from './tools.mjs';

installMissing();
const chromium = findChromium();
if (!chromium) {
  console.error(NO_CHROMIUM);
  process.exit(1);
}
if (!process.env.DIST) {
  console.log('Building the browser app…');
  const { code, output } = await run('expo', ['export', '-p', 'web', '--output-dir', 'dist']);
  if (code !== 0) {
    console.error(output);
    process.exit(code);
  }
}
const { code } = await run('tsx', ['e2e/shots.ts', ...process.argv.slice(2)], {
  env: { ...ENV, CHROMIUM: chromium },
  live: true,
});
process.exit(code);
