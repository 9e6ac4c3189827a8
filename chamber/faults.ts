import type { ServerResponse } from 'node:http';
import { plain, Reply, send } from './http';

/** What can go wrong on the way of an HTTP answer. */
export type Fault =
  /** The body stops half-way and the connection stays open. */
  | { tur: 'yarim' }
  /** The body breaks off and the connection closes. */
  | { tur: 'kesik' }
  /** A web page with status 200, as a hotel's login page sends it. */
  | { tur: 'html' }
  | { tur: 'durum'; durum: number; mesaj?: string; kod?: string; basliklar?: Record<string, string> }
  | { tur: 'gecikme'; ms: number }
  /** The connection closes without an answer. */
  | { tur: 'kopuk' };

/** Sends the reply the way the fault wants it. */
export async function sendWith(fault: Fault | undefined, response: ServerResponse, reply: Reply) {
  if (!fault) return send(response, reply);
  if (fault.tur === 'kopuk') return void response.destroy();
  if (fault.tur === 'html') {
    response.writeHead(200, { 'Content-Type': 'text/html; charset=utf-8' });
    return void response.end('<!doctype html><title>Giriş</title><p>Ağa bağlanmak için giriş yapın.</p>');
  }
  if (fault.tur === 'durum') {
    const { durum, mesaj, kod, basliklar } = fault;
    const { body, type } = plain({ status: false, ...(mesaj && { message: mesaj }), code: kod });
    return send(response, new Reply(body, type, durum, basliklar));
  }
  if (fault.tur === 'gecikme') {
    await new Promise((done) => setTimeout(done, fault.ms).unref());
    return send(response, reply);
  }
  const body = Buffer.from(reply.body);
  response.writeHead(reply.status, {
    'Content-Type': reply.type,
    'Content-Length': body.length,
  });
  response.write(body.subarray(0, Math.floor(body.length / 2)), () => {
    if (fault.tur === 'kesik') response.destroy();
  });
}
