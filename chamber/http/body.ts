import type { IncomingMessage } from 'node:http';
import { isRecord, type PlainRecord } from '@/core/base/readers';
import { refuse } from './reply';

const JSON_LIMIT = 1_000_000;

export async function readBody(request: IncomingMessage, limit = JSON_LIMIT): Promise<Buffer> {
  const parts: Buffer[] = [];
  let size = 0;
  for await (const part of request) {
    size += (part as Buffer).length;
    if (size > limit) refuse(413, 'İstek çok büyük');
    parts.push(part as Buffer);
  }
  return Buffer.concat(parts);
}

/** The JSON record of a body; refuses anything else with 400. */
export function bodyRecord(bytes: Buffer): PlainRecord {
  if (bytes.length === 0) return {};
  let body: unknown;
  try {
    body = JSON.parse(bytes.toString('utf8'));
  } catch {
    refuse(400, 'Geçersiz istek');
  }
  return isRecord(body) ? body : refuse(400, 'Geçersiz istek');
}
