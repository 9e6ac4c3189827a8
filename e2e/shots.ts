import { mkdirSync, rmSync } from 'node:fs';
import { type Browser, chromium } from '@playwright/test';
import { startChamber } from '../chamber/server';
import { EKRANLAR, type Ekran } from './screens';
import { TANIDIK } from './world';

const KLASOR = 'shots';
const GORUNUMLER = [
  { ad: 'acik', colorScheme: 'light', buyuk: '0' },
  { ad: 'koyu', colorScheme: 'dark', buyuk: '0' },
  { ad: 'buyuk', colorScheme: 'light', buyuk: '1' },
] as const;

async function cek(tarayici: Browser, ekran: Ekran, { ad, colorScheme, buyuk }: (typeof GORUNUMLER)[number]) {
  const oda = await startChamber({ webDir: process.env.DIST ?? 'dist' });
  const baglam = await tarayici.newContext({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    hasTouch: true,
    colorScheme,
    locale: 'tr-TR',
    timezoneId: 'Europe/Istanbul',
    reducedMotion: 'reduce',
  });
  try {
    const sayfa = await baglam.newPage();
    const depo = { ...TANIDIK, tavu_buyuk_yazi: buyuk, ...ekran.telefon };
    await sayfa.addInitScript((degerler) => {
      for (const [anahtar, deger] of Object.entries(degerler)) {
        if (deger !== null) localStorage.setItem(anahtar, deger);
      }
    }, depo);
    await ekran.hazirla?.(oda, sayfa);
    await sayfa.goto(oda.url + ekran.yol);
    await sayfa.getByText(ekran.hazir).filter({ visible: true }).first().waitFor({ timeout: 20_000 });
    await sayfa.waitForTimeout(500);
    await ekran.sonra?.(sayfa, oda);
    await sayfa.waitForTimeout(500);
    await sayfa.screenshot({ path: `${KLASOR}/${ekran.ad}-${ad}.png` });
  } catch (hata) {
    console.error(`✗ ${ekran.ad}-${ad}: ${(hata as Error).message.split('\n')[0]}`);
    process.exitCode = 1;
  } finally {
    await baglam.close();
    await oda.close();
  }
}

async function hepsi() {
  const secim = process.argv.slice(2);
  const ekranlar = EKRANLAR.filter(({ ad }) => !secim.length || secim.some((s) => ad.startsWith(s)));
  if (!secim.length) rmSync(KLASOR, { recursive: true, force: true });
  mkdirSync(KLASOR, { recursive: true });
  const tarayici = await chromium.launch({ executablePath: process.env.CHROMIUM });
  const isler = ekranlar.flatMap((ekran) => GORUNUMLER.map((gorunum) => [ekran, gorunum] as const));
  await Promise.all(
    Array.from({ length: 6 }, async () => {
      for (let is = isler.shift(); is; is = isler.shift()) await cek(tarayici, ...is);
    }),
  );
  await tarayici.close();
  console.log(`${ekranlar.length} screens in ${KLASOR}/`);
}

hepsi();
