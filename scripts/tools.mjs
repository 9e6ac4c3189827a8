// What the start and test commands share. Runs before anything is installed, so it needs Node.js alone.
import { spawn, spawnSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';
import { delimiter, dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const ROOT = dirname(dirname(fileURLToPath(import.meta.url)));

const [major, minor] = process.versions.node.split('.').map(Number);

/** Whether this Node.js is older than the tools ask for. From 20.19.4 on it does the work all the same. */
export const OLD_NODE = major < 22 || (major === 22 && minor < 13);

/** Installs the packages when they are missing or older than the lock file. */
export function installMissing() {
  if (OLD_NODE)
    console.log(
      `Node.js ${process.versions.node} still does the work, but gets no more mends: 24 is better.`,
    );
  const installed = join(ROOT, 'node_modules', '.package-lock.json');
  const lock = join(ROOT, 'package-lock.json');
  if (existsSync(installed) && statSync(installed).mtimeMs >= statSync(lock).mtimeMs) return;
  console.log('Installing packages (once, about a minute)…');
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    cwd: ROOT,
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  if (status !== 0) process.exit(status ?? 1);
}

// The first one has no windows, and is a fifth quicker.
const NAMES = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome',
];
const MAC = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
];

/** The browser for the journeys: the setting CHROMIUM, else what the PATH has, else null. */
export function findChromium() {
  if (process.env.CHROMIUM) return existsSync(process.env.CHROMIUM) ? process.env.CHROMIUM : null;
  const paths = (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder) => NAMES.map((name) => join(folder, name)));
  return [...paths, ...MAC].find((path) => existsSync(path)) ?? null;
}

export const NO_CHROMIUM = `No Chromium was found, and the browser journeys need one.
  Debian, Ubuntu:  sudo apt-get install chromium-headless-shell fonts-liberation fonts-dejavu-core fonts-noto-color-emoji fonts-droid-fallback
  macOS:           brew install --cask chromium
  Elsewhere:       install Chromium or Chrome, and name it: CHROMIUM=/path/to/chrome npm test`;

/** The same for a command that can do nothing without one. */
export function needChromium() {
  const chromium = findChromium();
  if (chromium) return chromium;
  console.error(NO_CHROMIUM);
  process.exit(1);
}

export const ENV = { ...process.env, EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' };

/** Runs a command of the installed packages; gives its exit code and all that it printed. */
export function run(command, args, { cwd = ROOT, env = ENV, live = false } = {}) {
  return new Promise((done) => {
    const child = spawn('npx', ['--no-install', command, ...args], {
      cwd,
      env,
      shell: process.platform === 'win32',
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    let output = '';
    const take = (chunk) => {
      output += chunk;
      if (live) process.stdout.write(chunk);
    };
    child.stdout.on('data', take);
    child.stderr.on('data', take);
    child.on('close', (code) => done({ code: code ?? 1, output }));
  });
}
