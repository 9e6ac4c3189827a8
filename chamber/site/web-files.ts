import { readFile, stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, resolve, sep } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.webmanifest': 'application/manifest+json; charset=utf-8',
  '.svg': 'image/svg+xml; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.ico': 'image/x-icon',
  '.webp': 'image/webp',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
  '.mp3': 'audio/mpeg',
  '.wav': 'audio/wav',
  '.mp4': 'video/mp4',
};

const COMPRESS = {
  br: (data: Buffer) => promisify(brotliCompress)(data, { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } }),
  gzip: (data: Buffer) => promisify(gzip)(data),
};

/** Compressed once in a process, however many chambers serve the same build. */
const compressed = new Map<string, Promise<Buffer>>();

const encodingFor = (accepted: string) =>
  /\bbr\b/.test(accepted) ? 'br' : /\bgzip\b/.test(accepted) ? 'gzip' : null;

/** Names that carry a hash of their content never change it. */
const isHashed = (path: string) => path.startsWith('/_expo/static/') || /[.-][0-9a-f]{32}\.\w+$/.test(path);

/** Serves the built browser app: its files, and its first page for every address of a screen. */
export async function serveWeb(
  folder: string,
  path: string,
  request: IncomingMessage,
  response: ServerResponse,
) {
  const root = resolve(folder);
  let wanted: string;
  try {
    wanted = resolve(root, `.${decodeURIComponent(path)}`);
  } catch {
    wanted = '';
  }
  if (wanted.includes('\0') || (wanted !== root && !wanted.startsWith(root + sep))) return notFound(response);
  let file = wanted;
  let info = await stat(file).catch(() => null);
  if (!info?.isFile()) {
    if (extname(path)) return notFound(response);
    file = resolve(root, 'index.html');
    info = await stat(file).catch(() => null);
    if (!info) return notFound(response);
  }

  const type = TYPES[extname(file).toLowerCase()] ?? 'application/octet-stream';
  const isPage = file.endsWith('.html');
  response.setHeader('Content-Type', type);
  response.setHeader('X-Content-Type-Options', 'nosniff');
  response.setHeader('Vary', 'Accept-Encoding');
  response.setHeader(
    'Cache-Control',
    !isPage && isHashed(path) ? 'public, max-age=31536000, immutable' : 'no-cache',
  );
  let data: Buffer;
  const encoding =
    /charset/.test(type) && info.size > 1024
      ? encodingFor(String(request.headers['accept-encoding'] ?? ''))
      : null;
  if (encoding) {
    const key = `${encoding} ${info.mtimeMs} ${info.size} ${file}`;
    let ready = compressed.get(key);
    if (!ready) {
      ready = readFile(file).then(COMPRESS[encoding]);
      ready.catch(() => compressed.delete(key));
      compressed.set(key, ready);
    }
    data = await ready;
    response.setHeader('Content-Encoding', encoding);
  } else data = await readFile(file);
  response.setHeader('Content-Length', data.length);
  response.end(request.method === 'HEAD' ? undefined : data);
}

export function notFound(response: ServerResponse) {
  response.writeHead(404, { 'Content-Type': 'text/plain; charset=utf-8' });
  response.end('Bulunamadı');
}
