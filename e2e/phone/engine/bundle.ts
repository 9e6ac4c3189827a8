import { readdirSync, readFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { Script } from 'node:vm';

export type System = 'android' | 'ios';

/** Where a build that names no server looks for one. The played network leads it to the run's own chamber. */
export const BUILT_FOR = 'http://127.0.0.1:8787';

export interface Bundle {
  script: Script;
  /** The app's public settings, as the native project carries them. */
  config: { scheme: string; [key: string]: unknown };
  /** The numbers of the modules that export this name. */
  exporting(name: string): number[];
}

const bundles = new Map<System, Bundle>();

function read(os: System): Bundle {
  const built = resolve(__dirname, '../../../dist-phone', os);
  const folder = join(built, '_expo/static/js', os);
  const filename = join(folder, readdirSync(folder).find((name) => name.endsWith('.js'))!);
  const source = readFileSync(filename, 'utf8');
  return {
    script: new Script(source, { filename }),
    config: JSON.parse(readFileSync(join(built, 'config.json'), 'utf8')),
    exporting: (name) =>
      source
        .split(/^__d\(/m)
        .filter((code) => code.includes(`exports.${name} =`) || code.includes(`exports, "${name}"`))
        .map((code) => Number(/^\},(\d+),/m.exec(code.slice(code.lastIndexOf('\n},')))?.[1])),
  };
}

/** Compiled once for all the runs of a worker. */
export function bundleFor(os: System): Bundle {
  if (!bundles.has(os)) bundles.set(os, read(os));
  return bundles.get(os)!;
}
