import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { GroundOptions } from './base/ground';
import { DocumentExchange } from './documents/exchange';
import { makeCall } from './http/call';
import { sendWith } from './http/faults';
import { Repeats } from './http/repeats';
import { plain, send, toRefusal, toReply } from './http/reply';
import { Router } from './http/router';
import { controlPanel } from './site/control-panel';
import { welcome } from './site/page';
import { notFound, serveWeb } from './site/web-files';
import { createWorld, type World } from './world';

export interface ChamberOptions extends GroundOptions {
  /** 0, the default, takes a free one. */
  port?: number;
  /** The loopback address unless told otherwise. */
  host?: string;
  /** Where the app reaches it, when that is not `url`: the machine's network address, say. */
  address?: string;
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

const TICK_MS = 4000;

/** Under `npm start` the app has another origin. Nothing here goes by cookies, so every origin may ask. */
function allowOtherOrigins({ method, headers }: IncomingMessage, response: ServerResponse) {
  response.setHeader('Access-Control-Allow-Origin', '*');
  response.setHeader('Access-Control-Expose-Headers', 'retry-after, ratelimit, ratelimit-reset');
  if (method !== 'OPTIONS') return;
  response.setHeader('Access-Control-Allow-Methods', 'GET, POST, PUT, DELETE');
  response.setHeader('Access-Control-Allow-Headers', headers['access-control-request-headers'] ?? '');
  response.setHeader('Access-Control-Max-Age', '600');
}

function handlerOf(world: World, exchange: DocumentExchange, webDir?: string) {
  const router = new Router(world.routes());

  return async (request: IncomingMessage, response: ServerResponse) => {
    const url = new URL(`http://chamber${request.url ?? '/'}`);
    const path = url.pathname;
    if (await exchange.handle(request, response, url)) return;
    if (path === '/kumanda') return send(response, await controlPanel(() => world.switches(), request));

    const method = request.method === 'HEAD' ? 'GET' : (request.method ?? 'GET');
    const match = router.find(method, path);
    if (match || method === 'OPTIONS' || /^\/(api|yonetim)(\/|$)/.test(path)) {
      allowOtherOrigins(request, response);
      if (method === 'OPTIONS') return void response.writeHead(204).end();
      const call = makeCall(world, request, url, match?.params ?? {});
      if (method === 'GET') world.use(Repeats).read(call.token);
      // A body that can't be read names no operation; the endpoint refuses it.
      const body = path === '/yonetim' ? await call.json().catch(() => null) : null;
      const other = match && world.stranger.otherAnswer(match.route, call.token);
      const fault = world.faults.meet(method, path, body?.islem) ?? other ?? undefined;
      return sendWith(fault, response, async () => {
        if (!match) return plain({ status: false }, 404);
        const reply = await Promise.resolve(call).then(match.handler).then(toReply, toRefusal);
        return world.stranger.reply(match.route, reply, body);
      });
    }
    if (webDir && method === 'GET') return serveWeb(webDir, path, request, response);
    return !webDir && path === '/' ? send(response, welcome()) : notFound(response);
  };
}

export async function startChamber(options: ChamberOptions = {}): Promise<Chamber> {
  const { port = 0, host = '127.0.0.1', webDir, tick = false } = options;
  // It listens first: the demo data may name the chamber's address, and a free port is known only then.
  const server = createServer();
  await new Promise<void>((ready, fail) => {
    server.once('error', fail);
    server.listen(port, host, () => {
      server.off('error', fail);
      ready();
    });
  });
  const { port: taken } = server.address() as AddressInfo;
  const reachedAs = host === '0.0.0.0' || host === '::' ? '127.0.0.1' : host;
  const url = `http://${reachedAs.includes(':') ? `[${reachedAs}]` : reachedAs}:${taken}`;

  try {
    const world = createWorld(options.address ?? url, options);
    const exchange = new DocumentExchange(world.documents, world.stranger);
    const handle = handlerOf(world, exchange, webDir);
    server.on('request', (request, response) => {
      handle(request, response).catch((error) => {
        if (!response.headersSent) response.writeHead(error?.status ?? 500);
        response.end();
      });
    });
    const clock = setInterval(() => world.followClock(), 1000).unref();
    const market = tick ? setInterval(() => world.tick(), TICK_MS).unref() : undefined;

    return {
      url,
      world,
      async close() {
        clearInterval(clock);
        clearInterval(market);
        exchange.close();
        const closed = new Promise<void>((done) => server.close(() => done()));
        server.closeAllConnections();
        await closed;
      },
    };
  } catch (error) {
    server.close();
    throw error;
  }
}
