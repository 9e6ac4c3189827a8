import { readdirSync, readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';
import { join } from 'node:path';
import { Script } from 'node:vm';
import { PANO } from '@/shell/state/first-keys';
import { type Chamber, startChamber } from '../../../chamber/server';
import { BUILT_FOR } from '../../../e2e/phone/engine/bundle';
import { Phone } from '../../../e2e/phone/phone';
import { FAMILIAR } from '../../../e2e/phone/test';
import type { Measure } from '../../bench';
import { OWN_RECORDS } from '../../used-phone';

const TOO_EARLY =
  /src\/(panel|calculator|stories\/viewer)\/|react-native-(gesture-handler|reanimated|worklets)|@sentry/;

/** The open bill is there before the counter, and small. */
const MAY_BE_EARLY = /src\/calculator\/account\//;

/** Runs ahead of a bundle: keeps the lines of the modules that have run when the first price, or the greeting, is drawn. */
const WATCH = `{
  const views = nativeFabricUIManager, { createNode, completeRoot } = views;
  let made = false;
  globalThis.ran = [];
  views.createNode = (...args) => ((made ||= /₺|Merhaba/.test(args[3]?.text)), createNode(...args));
  views.completeRoot = (...args) => (made && (globalThis.ranFirst ??= [...ran]), completeRoot(...args));
}`.replaceAll('\n', '');

function phoneWith(build: string, chamber: Chamber) {
  const folder = join(build, '_expo/static/js/android');
  const file = join(folder, readdirSync(folder).find((name) => name.endsWith('.js'))!);
  const lines = readFileSync(file, 'utf8').split('\n');
  const code = lines.map((line, i) =>
    line.startsWith('__d(') ? line.replace('{', `{ran.push(${i});`) : line,
  );
  const script = new Script(WATCH + code.join('\n'));
  const phone = new Phone('android', chamber, { script, config: { scheme: 'app' }, exporting: () => [] });
  const map = new SourceMap(JSON.parse(readFileSync(`${file}.map`, 'utf8')));
  /** Many a module's first lines are the compiler's own, and belong to no file. */
  function fileAt(line: number): string {
    for (let i = line; i === line || (i < lines.length && !lines[i]!.startsWith('__d(')); i++) {
      const found = map.findEntry(i, 999) as { generatedLine?: number; originalSource?: string };
      if (found.generatedLine === i && found.originalSource) return found.originalSource;
    }
    return '?';
  }

  /** Starts the app, and gives the files of those modules. */
  async function start() {
    phone.launch();
    const first: number[] = await phone.until(() => phone.app.realm.context.ranFirst);
    await phone.settle(3000);
    phone.kill();
    return first.map(fileAt);
  }
  return { phone, start };
}

export const measure: Measure = async ({ build }) => {
  const chamber = await startChamber({ address: BUILT_FOR, stranger: false });
  const app = phoneWith(build('app', 'android', 'readable'), chamber);
  Object.assign(app.phone.storage, FAMILIAR, OWN_RECORDS);
  await app.phone.asJeweler();
  await app.start();
  if (!app.phone.storage[PANO]) throw new Error('The first start has kept no board');
  const files = await app.start();
  const floor = await phoneWith(build('empty-app', 'android', 'readable'), chamber).start();
  await chamber.close();
  const early = files.filter((file) => TOO_EARLY.test(file) && !MAY_BE_EARLY.test(file));
  return [
    {
      name: 'modules run before the first price, on Android',
      app: `${files.length}`,
      floor: `${floor.length}`,
      ratio: (files.length / floor.length).toFixed(2),
    },
    {
      name: '  of a panel, the viewer, the calculator, gestures, the reporter',
      app: early.join(', ') || 'none',
      goal: 'none',
      reached: early.length === 0,
    },
  ];
};
