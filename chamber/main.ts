import { networkInterfaces } from 'node:os';
import { parseArgs } from 'node:util';
import { startChamber } from './server';

const { values } = parseArgs({
  options: {
    port: { type: 'string', default: process.env.PORT ?? '8787' },
    host: { type: 'string', default: '127.0.0.1' },
    web: { type: 'string' },
  },
});

const networkAddresses = () =>
  Object.values(networkInterfaces())
    .flatMap((addresses) => addresses ?? [])
    .filter(({ family, internal }) => family === 'IPv4' && !internal)
    .map(({ address }) => address);

startChamber({ port: Number(values.port), host: values.host, webDir: values.web, tick: true }).then(
  (chamber) => {
    const { passwords, jewelerUsers, admins } = chamber.world;
    const names = (users: { username: string }[]) => users.map(({ username }) => username).join(', ');
    console.log(`Yerel oda:  ${chamber.url}`);
    for (const address of values.host === '0.0.0.0' ? networkAddresses() : [])
      console.log(`Telefondan: http://${address}:${new URL(chamber.url).port}`);
    console.log(`Kumanda:    ${chamber.url}/kumanda`);
    console.log(`Kuyumcu:    ${names(jewelerUsers.all())} · şifre ${passwords.kuyumcu}`);
    console.log(`Yönetici:   ${names(admins.all())} · şifre ${passwords.yonetici}`);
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
