// The app with its local chamber, for trying and developing: one command, nothing else to install.
import { spawn } from 'node:child_process';
import { createRequire } from 'node:module';
import { createServer } from 'node:net';
import { networkInterfaces } from 'node:os';
import { installMissing, KOK, ORTAM } from './tools.mjs';

installMissing();

/** This machine's address on the local network, so that a phone reaches the chamber too. */
const agAdresi = () =>
  Object.values(networkInterfaces())
    .flat()
    .find((a) => a && a.family === 'IPv4' && !a.internal)?.address ?? '127.0.0.1';

const bosMu = (port) =>
  new Promise((sonuc) => {
    const deneme = createServer()
      .once('error', () => sonuc(false))
      .once('listening', () => deneme.close(() => sonuc(true)))
      .listen(port);
  });

async function bosPort(ilk) {
  for (let port = ilk; ; port++) if (await bosMu(port)) return port;
}

const odaPortu = await bosPort(8787);
const uygulamaPortu = await bosPort(8081);
const oda = `http://${agAdresi()}:${odaPortu}`;

const surecler = [];
/** Runs a package's command without npx or a shell between, which would end alone and leave it running. */
const baslat = (komut, argumanlar, env = ORTAM) => {
  const dosya = createRequire(import.meta.url).resolve(komut);
  const surec = spawn(process.execPath, [dosya, ...argumanlar], { cwd: KOK, env, stdio: 'inherit' });
  surecler.push(surec);
  surec.on('exit', (kod) => bitir(kod ?? 0));
};
let bitiyor = false;
function bitir(kod) {
  if (bitiyor) return;
  bitiyor = true;
  for (const surec of surecler) surec.kill();
  process.exitCode = kod;
}
process.on('SIGINT', () => bitir(0));
process.on('SIGTERM', () => bitir(0));

baslat('tsx/cli', ['chamber/main.ts', '--port', String(odaPortu), '--host', '0.0.0.0']);
for (let i = 0; i < 100; i++) {
  if (await fetch(`${oda}/api/prices`).catch(() => null)) break;
  await new Promise((r) => setTimeout(r, 100));
  if (bitiyor) process.exit();
}

console.log(`
  The app, in a browser:   http://localhost:${uygulamaPortu}
  Switches of the chamber: http://localhost:${odaPortu}/kumanda
  On a phone in this network: scan the QR code below with the Expo Go app.
`);
baslat('expo/bin/cli', ['start', '--port', String(uygulamaPortu)], { ...ORTAM, EXPO_PUBLIC_API_BASE: oda });
