// Draws every picture of the app from the one seal in assets/seal.svg, and the two notification sounds.
// The results are committed; run this again only after changing the drawing: npx tsx scripts/make-art.ts

import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from '@playwright/test';
import { gong, zil } from './sounds';
import { needChromium } from './tools.mjs';

const ASSETS = join(__dirname, '../assets');
const BURGUNDY = '#5a1520';
const DEEP = `radial-gradient(circle at 40% 32%, #7f2434, ${BURGUNDY} 55%, #3a0c14)`;

/** file, side in pixels, part of the drawing, its share of the side, background */
const PICTURES: [string, number, 'tam' | 'kucuk' | 'tas' | 'iz' | 'damga', number, string?][] = [
  ['seal.png', 44, 'kucuk', 1],
  ['seal@2x.png', 88, 'kucuk', 1],
  ['seal@3x.png', 132, 'kucuk', 1],
  ['seal-full.png', 1024, 'tam', 1],
  ['icon.png', 1024, 'tas', 0.72, DEEP],
  ['adaptive-foreground.png', 1024, 'tas', 0.5],
  ['adaptive-background.png', 1024, 'tas', 0, DEEP],
  ['adaptive-monochrome.png', 1024, 'iz', 0.5],
  ['notification-icon.png', 96, 'damga', 0.92],
  ['favicon.png', 96, 'kucuk', 1],
];

const cinzel = readFileSync(
  join(__dirname, '../node_modules/@expo-google-fonts/cinzel/700Bold/Cinzel_700Bold.ttf'),
).toString('base64');

async function draw() {
  const svg = readFileSync(join(ASSETS, 'seal.svg'), 'utf8');
  const browser = await chromium.launch({ executablePath: needChromium() });
  const page = await browser.newPage();
  for (const [file, side, part, share, ground = 'transparent'] of PICTURES) {
    await page.setViewportSize({ width: side, height: side });
    await page.setContent(`<style>
      @font-face { font-family: Cinzel; font-weight: 700; src: url(data:font/ttf;base64,${cinzel}) }
      body { margin: 0; height: 100vh; display: grid; place-items: center; background: ${ground} }
      svg { width: ${share * 100}vw; height: ${share * 100}vw }
    </style>${svg.replace('<svg ', `<svg class="${part}" `)}`);
    await page.evaluate('document.fonts.ready');
    await page.screenshot({ path: join(ASSETS, file), omitBackground: true });
  }
  await browser.close();
}

writeFileSync(join(ASSETS, 'sounds/gong.wav'), gong());
writeFileSync(join(ASSETS, 'sounds/zil.wav'), zil());
void draw();
