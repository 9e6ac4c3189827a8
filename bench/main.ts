// Measures the built app beside the least that the same tools can do. Started by `npm run bench`, which builds both.
import { join } from 'node:path';
import { startChamber } from '../chamber/server';
import { measureBundles } from './bundle';
import { measureChanges } from './changes';
import { type Figure, printTable } from './figures';
import { launch } from './phone';
import { measureRules } from './rules';
import { measureStarts } from './start';

const folder = (name: string) => join(process.env.BUILDS!, name);
const serve = (name: string) => startChamber({ webDir: folder(name) });

async function main() {
  const wanted = process.argv.slice(2);
  const browser = await launch();
  const [app, empty, bare] = await Promise.all(['app', 'empty-app', 'bare-page'].map(serve));
  const groups: Record<string, () => Figure[] | Promise<Figure[]>> = {
    start: () => measureStarts(browser, app!, empty!),
    changes: () => measureChanges(browser, app!, bare!),
    bundles: () => measureBundles(folder('app'), folder('empty-app')),
    rules: measureRules,
  };
  const figures: Figure[] = [];
  for (const [name, measure] of Object.entries(groups))
    if (!wanted.length || wanted.includes(name)) figures.push(...(await measure()));
  await browser.close();
  for (const chamber of [app, empty, bare]) await chamber!.close();
  printTable(figures);
}

main().catch((error) => {
  console.error(error);
  process.exit(1);
});
