import { randomBytes } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Ground } from '../base/ground';

/** Drawn by `scripts/make-demo-pictures.ts`. */
const DEMO = join(__dirname, 'demo');

const FORMATS = [
  { type: 'image/jpeg', ending: 'jpg', start: Buffer.from('ffd8ff', 'hex') },
  { type: 'image/png', ending: 'png', start: Buffer.from('89504e470d0a1a0a', 'hex') },
];

const formatOf = (bytes: Buffer) =>
  FORMATS.find(({ start }) => start.equals(bytes.subarray(0, start.length)));

export interface Picture {
  bytes: Buffer;
  type: string;
}

/** The whole address of an uploaded or a demo picture. */
export const pictureUrl = (address: string, file: string) => `${address}/uploads/${file}`;

/** More than any phone's photo. A small file can hold a picture that takes the decoder half a minute. */
const MAX_PIXELS = 40_000_000;

/** Width times height, as the file's head says; 0 where it says nothing. */
function pixelsOf(bytes: Buffer): number {
  if (formatOf(bytes)?.type === 'image/png')
    return bytes.length < 24 ? 0 : bytes.readUInt32BE(16) * bytes.readUInt32BE(20);
  // A JPEG is a row of segments; one of the kinds C0 to CF, but for three, has the size.
  for (let at = 2; at + 9 < bytes.length && bytes[at] === 0xff; at += 2 + bytes.readUInt16BE(at + 2)) {
    const kind = bytes[at + 1] ?? 0;
    if (kind >= 0xc0 && kind <= 0xcf && ![0xc4, 0xc8, 0xcc].includes(kind))
      return bytes.readUInt16BE(at + 5) * bytes.readUInt16BE(at + 7);
  }
  return 0;
}

export const isTooLarge = (bytes: Buffer): boolean => pixelsOf(bytes) > MAX_PIXELS;

/** The decoder is large, and most runs never need it. */
const decode = (bytes: Buffer) => (require('jimp-compact') as typeof import('jimp-compact')).read(bytes);

/** A picture is never made larger. */
async function shrink({ bytes, type }: Picture, width: number): Promise<Picture> {
  const image = await decode(bytes);
  if (image.bitmap.width <= width) return { bytes, type };
  const height = Math.max(1, Math.round((image.bitmap.height * width) / image.bitmap.width));
  return { bytes: await image.resize(width, height).quality(85).getBufferAsync(type), type };
}

/** The demo pictures, what members have uploaded, and the smaller copies of both. */
export class Pictures {
  readonly #address: string;
  readonly #uploads = new Map<string, Picture>();
  readonly #copies = new Map<string, Promise<Picture>>();

  constructor({ address }: Ground) {
    this.#address = address;
  }

  /** Keeps a JPEG or PNG under a name of the chamber's own and gives its address; null for anything else. */
  async add(bytes: Buffer): Promise<string | null> {
    const format = formatOf(bytes);
    if (!format || isTooLarge(bytes) || !(await decode(bytes).catch(() => null))) return null;
    const file = `${randomBytes(8).toString('hex')}.${format.ending}`;
    this.#uploads.set(file, { bytes, type: format.type });
    return pictureUrl(this.#address, file);
  }

  get(file: string): Picture | undefined {
    // Only a name that the folder lists is ever joined to its path.
    if (!readdirSync(DEMO).includes(file)) return this.#uploads.get(file);
    const bytes = readFileSync(join(DEMO, file));
    const format = formatOf(bytes);
    return format && { bytes, type: format.type };
  }

  /** True for the address of a picture that lies here. */
  holds(url: string): boolean {
    const start = pictureUrl(this.#address, '');
    return url.startsWith(start) && this.get(url.slice(start.length)) !== undefined;
  }

  resized(file: string, width: number): Promise<Picture> | undefined {
    const picture = this.get(file);
    if (!picture) return undefined;
    const key = `${width}/${file}`;
    if (!this.#copies.has(key)) this.#copies.set(key, shrink(picture, width));
    return this.#copies.get(key);
  }
}
