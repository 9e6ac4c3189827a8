import { parseArgs } from 'node:util';
import { startChamber } from './server';

const { values } = parseArgs({
  options: {
    port: { type: 'string', default: process.env.PORT ?? '8787' },
    host: { type: 'string', default: '127.0.0.1' },
    web: { type: 'string' },
  },
});

startChamber({ port: Number(values.port), host: values.host, webDir: values.web, tick: true }).then(
  (chamber) => {
    console.log(`Yerel oda: ${chamber.url}`);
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
