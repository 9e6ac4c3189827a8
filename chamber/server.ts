import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { kendi } from '@/core/base/readers';
import { controlPanel } from './control-panel';
import { DocumentExchange } from './document-exchange';
import { sendWith } from './faults';
import { makeCall, plain, type Reply, send, toRefusal, toReply } from './http';
import { sitePages, welcome } from './pages';
import { Router } from './router';
import { families } from './routes/all';
import { startTicking } from './ticking';
import { notFound, serveWeb } from './web-files';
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
      response.setHeader('Access-Control-Expose-Headers', 'retry-after, ratelimit, ratelimit-reset');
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
    if (url.pathname === '/kumanda') return send(response, await controlPanel(world, request));
    const sitePage = kendi(sitePages, url.pathname) ?? (!webDir && url.pathname === '/' ? welcome : null);
    if (sitePage) return send(response, sitePage(request));
    if (webDir && (request.method === 'GET' || request.method === 'HEAD'))
      return serveWeb(webDir, url.pathname, request, response);
    notFound(response);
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

  const { port: taken } = server.address() as AddressInfo;
  const reachedAs = host === '0.0.0.0' || host === '::' ? '127.0.0.1' : host;

  return {
    url: `http://${reachedAs.includes(':') ? `[${reachedAs}]` : reachedAs}:${taken}`,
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
