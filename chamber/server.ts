import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { DocumentExchange } from './document-exchange';
import { sendWith } from './faults';
import { makeCall, plain, type Reply, toRefusal, toReply } from './http';
import { Router } from './router';
import { families } from './routes/all';
import { startTicking } from './ticking';
import { serveWeb } from './web-files';
import { World, type WorldOptions } from './world';

export interface ChamberOptions extends WorldOptions {
  /** 0, the default, takes a free one. */
  port?: number;
  /** The loopback address unless told otherwise. */
  host?: string;
  /** Folder of the built browser app. */
  webDir?: string;
  /** Lets the prices move every few seconds. */
  tick?: boolean;
}

export interface Chamber {
  url: string;
  world: World;
  close(): Promise<void>;
}

export async function startChamber(options: ChamberOptions = {}): Promise<Chamber> {
  const { port = 0, host = '127.0.0.1', webDir, tick = false } = options;
  const world = new World(options);
  const router = new Router(families);
  const exchange = new DocumentExchange(world.documents);

  const answer = async (request: IncomingMessage, url: URL): Promise<Reply> => {
    const match = router.find(request.method ?? 'GET', url.pathname);
    if (!match) return plain({ status: false }, 404);
    try {
      return toReply(await match.handler(makeCall(world, request, url, match.params)));
    } catch (error) {
      return toRefusal(error);
    }
  };

  const handle = async (request: IncomingMessage, response: ServerResponse) => {
    const url = new URL(`http://chamber${request.url ?? '/'}`);
    if (await exchange.handle(request, response, url)) return;
    if (/^\/(api|yonetim)(\/|$)/.test(url.pathname)) {
      response.setHeader('Access-Control-Allow-Origin', '*');
      if (request.method === 'OPTIONS') {
        response.writeHead(204, {
          'Access-Control-Allow-Methods': 'GET, POST, PUT, DELETE',
          'Access-Control-Allow-Headers': 'authorization, content-type',
          'Access-Control-Max-Age': '600',
        });
        return void response.end();
      }
      const fault = world.faultOf(url.pathname);
      const isLost = fault && ['html', 'durum', 'kopuk'].includes(fault.tur); // never reaches the endpoint
      return sendWith(fault, response, isLost ? plain(null) : await answer(request, url));
    }
    if (webDir && (request.method === 'GET' || request.method === 'HEAD'))
      return serveWeb(webDir, url.pathname, request, response);
    response.writeHead(404, { 'Content-Type': 'text/plain; charset=utf-8' });
    response.end('Bulunamadı');
  };

  const server = createServer((request, response) => {
    handle(request, response).catch((error) => {
      if (!response.headersSent) response.writeHead(error?.status ?? 500);
      response.end();
    });
  });
  await new Promise<void>((ready, fail) => {
    server.once('error', fail);
    server.listen(port, host, () => {
      server.off('error', fail);
      ready();
    });
  });
  const stopTicking = startTicking(world, tick);

  return {
    url: `http://${host === '0.0.0.0' || host === '::' ? '127.0.0.1' : host}:${(server.address() as AddressInfo).port}`,
    world,
    async close() {
      stopTicking();
      exchange.close();
      const closed = new Promise<void>((done) => server.close(() => done()));
      server.closeAllConnections();
      await closed;
    },
  };
}
