import { readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import type { Measure } from '../bench';

// What the phones' bundles hold, read from the source map that Hermes writes beside its bytecode.

const DIGITS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';

/** The numbers of one segment of a source map. */
function decode(segment: string): number[] {
  const numbers: number[] = [];
  let value = 0;
  let shift = 0;
  for (const letter of segment) {
    const digit = DIGITS.indexOf(letter);
    value |= (digit & 31) << shift;
    shift += 5;
    if (digit & 32) continue;
    numbers.push(value & 1 ? -(value >> 1) : value >> 1);
    value = shift = 0;
  }
  return numbers;
}

/** Bytes of code by source file. Bytecode is one long line, and each segment reaches up to the next. */
function bytesByFile(map: { sources: string[]; mappings: string }): Map<string, number> {
  const bytes = new Map<string, number>();
  let file = 0;
  let owner: string | undefined;
  for (const segment of map.mappings.split(/[,;]/)) {
    const [length = 0, step = 0] = decode(segment);
    if (owner) bytes.set(owner, (bytes.get(owner) ?? 0) + length);
    file += step;
    owner = map.sources[file];
  }
  return bytes;
}

/** "/node_modules/a/node_modules/@b/c/d.js" lies in "/node_modules/a/node_modules/@b/c"; the app's own code in "src". */
const folderOf = (file: string) => /^.*\/node_modules\/(?:@[^/]+\/)?[^/]+/.exec(file)?.[0] ?? 'src';
const nameOf = (folder: string) => folder.split('/node_modules/').at(-1)!;

function read(build: string) {
  const folder = join(build, '_expo/static/js/android');
  const files = readdirSync(folder);
  const size = files
    .filter((file) => file.endsWith('.hbc'))
    .reduce((sum, file) => sum + statSync(join(folder, file)).size, 0);
  const folders = new Map<string, number>();
  for (const map of files.filter((file) => file.endsWith('.map')))
    for (const [file, bytes] of bytesByFile(JSON.parse(readFileSync(join(folder, map), 'utf8'))))
      folders.set(folderOf(file), (folders.get(folderOf(file)) ?? 0) + bytes);
  return { size, folders };
}

const mb = (bytes: number) => `${(bytes / 1e6).toFixed(2)} MB`;

export const measure: Measure = ({ build }) => {
  const { size, folders } = read(build('app', 'android'));
  const floor = read(build('empty-app', 'android')).size;
  const packages = new Map<string, { bytes: number; places: string[] }>();
  for (const [folder, bytes] of folders) {
    const { bytes: sum = 0, places = [] } = packages.get(nameOf(folder)) ?? {};
    packages.set(nameOf(folder), { bytes: sum + bytes, places: [...places, folder] });
  }
  const heaviest = [...packages].sort(([, a], [, b]) => b.bytes - a.bytes);
  const twice = heaviest.filter(([, { places }]) => places.length > 1);
  const reporter = heaviest.reduce(
    (sum, [name, { bytes }]) => sum + (name.startsWith('@sentry') ? bytes : 0),
    0,
  );
  return [
    { name: 'Hermes bundle for Android', app: mb(size), floor: mb(floor), ratio: (size / floor).toFixed(2) },
    ...heaviest.slice(0, 5).map(([name, { bytes }]) => ({ name: `  ${name}`, app: `${mb(bytes)} of code` })),
    {
      name: 'the crash reporter in it, with no address named',
      app: mb(reporter),
      goal: 'none',
      reached: reporter === 0,
    },
    {
      name: 'packages in it twice',
      app: twice.map(([name]) => name).join(', ') || 'none',
      goal: 'none',
      reached: twice.length === 0,
    },
  ];
};
