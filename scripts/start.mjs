// The app with its local chamber, for trying and developing: one command, nothing else to install.
import { spawn } from 'node:child_process';
import { createRequire } from 'node:module';
import { createServer } from 'node:net';
import { networkInterfaces } from 'node:os';
import { ENV, installMissing, OLD_NODE, ROOT } from './tools.mjs';

installMissing();

/** This machine's address on the local network, so that a phone reaches the chamber too. */
const networkAddress = () =>
  Object.values(networkInterfaces())
    .flat()
    .find((a) => a && a.family === 'IPv4' && !a.internal)?.address ?? '127.0.0.1';

const isFree = (port) =>
  new Promise((result) => {
    const probe = createServer()
      .once('error', () => result(false))
      .once('listening', () => probe.close(() => result(true)))
      .listen(port);
  });

async function freePort(first) {
  for (let port = first; ; port++) if (await isFree(port)) return port;
}

const chamberPort = await freePort(8787);
const appPort = await freePort(8081);
const chamber = `http://${networkAddress()}:${chamberPort}`;

const children = [];
/** Runs a package's command without npx or a shell between, which would end alone and leave it running. */
const launch = (command, args, env = ENV) => {
  const file = createRequire(import.meta.url).resolve(command);
  const child = spawn(process.execPath, [file, ...args], {
    cwd: ROOT,
    env,
    stdio: ['inherit', 'inherit', OLD_NODE ? 'pipe' : 'inherit'],
  });
  // What Expo says of an old Node.js has been said.
  child.stderr?.on('data', (text) => {
    if (!/outdated and unsupported/.test(text)) process.stderr.write(text);
  });
  children.push(child);
  child.on('exit', (code) => finish(code ?? 0));
};
let finishing = false;
function finish(code) {
  if (finishing) return;
  finishing = true;
  for (const child of children) child.kill();
  process.exitCode = code;
}
process.on('SIGINT', () => finish(0));
process.on('SIGTERM', () => finish(0));

launch('tsx/cli', [
  'chamber/main.ts',
  '--port',
  String(chamberPort),
  '--host',
  '0.0.0.0',
  '--address',
  chamber,
  '--app',
  `http://${networkAddress()}:${appPort}`,
]);
for (let i = 0; i < 100; i++) {
  if (await fetch(`${chamber}/api/prices`).catch(() => null)) break;
  await new Promise((r) => setTimeout(r, 100));
  if (finishing) process.exit();
}

console.log(`
  The app, in a browser:   http://localhost:${appPort}
  Switches of the chamber: http://localhost:${chamberPort}/kumanda
  On a phone in this network: scan the QR code below with the Expo Go app.
`);
launch('expo/bin/cli', ['start', '--port', String(appPort)], { ...ENV, EXPO_PUBLIC_API_BASE: chamber });
