// Takes every screen at phone size, light, dark and in large text, into shots/.
import { CHROMIUM_YOK, findChromium, installMissing, ORTAM, run } from './tools.mjs';

installMissing();
const chromium = findChromium();
if (!chromium) {
  console.error(CHROMIUM_YOK);
  process.exit(1);
}
if (!process.env.DIST) {
  console.log('Building the browser app…');
  const { kod, cikti } = await run('expo', ['export', '-p', 'web', '--output-dir', 'dist']);
  if (kod !== 0) {
    console.error(cikti);
    process.exit(kod);
  }
}
const { kod } = await run('tsx', ['e2e/shots.ts', ...process.argv.slice(2)], {
  env: { ...ORTAM, CHROMIUM: chromium },
  canli: true,
});
process.exit(kod);
