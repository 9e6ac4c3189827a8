import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { defineConfig } from '@playwright/test';

// The journeys count days as the browser does, which is in Istanbul.
process.env.TZ = 'Europe/Istanbul';

const BROWSERS = ['/usr/bin/chromium-headless-shell', '/usr/bin/chromium'];

const UNUSED_FEATURES = [
  // The address bar's popups are web pages, loaded anew for every phone: they cost about as much as the app's start.
  'WebUIOmniboxPopup',
  'WebUIOmniboxAimPopup',
  'WebUIOmniboxFullPopup',
  // Chromium reads only the last such list, so what Playwright turns off is named again.
  'AimEnabled',
  'AvoidCorsURLLoaderRestartOnRedirect',
  'AvoidUnnecessaryBeforeUnloadCheckSync',
  'DestroyProfileOnBrowserClose',
  'HttpsFirstBalancedModeAutoEnable',
  'HttpsUpgrades',
  'LensOverlay',
  'MediaRouter',
  'NetworkTimeServiceQuerying',
  'OptimizationHints',
  'PaintHolding',
  'PreconnectToSearch',
  'SuppressFullscreenFromUnfocusedView',
  'ThirdPartyStoragePartitioning',
];

export default defineConfig({
  testDir: 'e2e',
  testMatch: '*.spec.ts',
  globalSetup: join(__dirname, 'scripts/fresh-web.mjs'),
  fullyParallel: true,
  // Each worker is a chamber and a browser of several processes.
  workers: '75%',
  // Both only guard against hanging: they fit the longest journey and the slowest start on a busy machine.
  timeout: 150_000,
  expect: { timeout: 25_000 },
  use: {
    viewport: { width: 390, height: 844 },
    locale: 'tr-TR',
    timezoneId: 'Europe/Istanbul',
    hasTouch: true,
    launchOptions: {
      executablePath: process.env.CHROMIUM ?? BROWSERS.find(existsSync),
      args: [
        '--disable-background-networking',
        '--disable-component-update',
        '--no-first-run',
        `--disable-features=${UNUSED_FEATURES.join()}`,
      ],
    },
  },
});
