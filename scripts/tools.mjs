// What the start and test commands share. Runs before anything is installed, so it needs Node.js alone.
import { spawn, spawnSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';
import { delimiter, dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const KOK = dirname(dirname(fileURLToPath(import.meta.url)));

/** Installs the packages when they are missing or older than the lock file. */
export function installMissing() {
  const kurulu = join(KOK, 'node_modules', '.package-lock.json');
  const kilit = join(KOK, 'package-lock.json');
  if (existsSync(kurulu) && statSync(kurulu).mtimeMs >= statSync(kilit).mtimeMs) return;
  console.log('Installing packages (once, about a minute)…');
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    cwd: KOK,
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  if (status !== 0) process.exit(status ?? 1);
}

const ADLAR = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];
const MAC = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
];

/** The browser for the journeys: the setting CHROMIUM, else what the PATH has, else null. */
export function findChromium() {
  if (process.env.CHROMIUM) return existsSync(process.env.CHROMIUM) ? process.env.CHROMIUM : null;
  const yollar = (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((klasor) => ADLAR.map((ad) => join(klasor, ad)));
  return [...yollar, ...MAC].find((yol) => existsSync(yol)) ?? null;
}

export const CHROMIUM_YOK = `No Chromium was found, and the browser journeys need one.
  Debian, Ubuntu:  sudo apt-get install chromium
  macOS:           brew install --cask chromium
  Elsewhere:       install Chromium or Chrome, and name it: CHROMIUM=/path/to/chrome npm test`;

export const ORTAM = { ...process.env, EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' };

/** Runs a command of the installed packages; gives its exit code and all that it printed. */
export function run(komut, argumanlar, { cwd = KOK, env = ORTAM, canli = false } = {}) {
  return new Promise((bitti) => {
    const surec = spawn('npx', ['--no-install', komut, ...argumanlar], {
      cwd,
      env,
      shell: process.platform === 'win32',
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    let cikti = '';
    const al = (parca) => {
      cikti += parca;
      if (canli) process.stdout.write(parca);
    };
    surec.stdout.on('data', al);
    surec.stderr.on('data', al);
    surec.on('close', (kod) => bitti({ kod: kod ?? 1, cikti }));
  });
}
