/*
 * Starts the chamber server from command-line options, prints the addresses where it can be
 * reached, and closes it on an interrupt or terminate signal. A failed start prints its reason and
 * ends the process with code 1.
 */
import { networkInterfaces } from 'node:os';
import { parseArgs } from 'node:util';
import { startChamber } from './server';

/**
 * Options arrive as text, so the port becomes a number only at the call below.
 */
const { values } = parseArgs({
  options: {
    port: { type: 'string', default: process.env.PORT ?? '8787' },
    host: { type: 'string', default: '127.0.0.1' },
    address: { type: 'string' },
    app: { type: 'string' },
    web: { type: 'string' },
  },
});

const networkAddresses = () =>
  Object.values(networkInterfaces())
    .flatMap((addresses) => addresses ?? [])
    .filter(({ family, internal }) => family === 'IPv4' && !internal)
    .map(({ address }) => address);

const { port, host, address, app, web } = values;

startChamber({ port: Number(port), host, address, appAddress: app, webDir: web, tick: true }).then(
  (chamber) => {
    console.log(`Yerel oda:  ${chamber.url}`);
    // Other devices can connect only when the server listens on every interface, so their
    // addresses are listed for that host alone.
    for (const ip of host === '0.0.0.0' ? networkAddresses() : [])
      console.log(`Telefondan: http://${ip}:${new URL(chamber.url).port}`);
    console.log(`Kumanda:    ${chamber.url}/kumanda`);
    for (const line of chamber.world.greeting()) console.log(line);
    // Each signal is handled once: a second one of the same kind meets Node's default and ends the
    // process even if closing hangs.
    const stop = () => chamber.close().then(() => process.exit(0));
    process.once('SIGINT', stop);
    process.once('SIGTERM', stop);
  },
  (error) => {
    console.error(
      error?.code === 'EADDRINUSE'
        ? `${values.port} numaralı port kullanımda; --port ile başkasını verin.`
        : error,
    );
    process.exit(1);
  },
);
