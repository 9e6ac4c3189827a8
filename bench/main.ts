// Measures the figures under figures/, each named by its file. Started by `npm run bench`.
import { readdirSync } from 'node:fs';
import { join, sep } from 'node:path';
import { onBench } from './bench';
import { type Figure, printFigure, printTable } from './table';

const FOLDER = join(__dirname, 'figures');

const NAMES = readdirSync(FOLDER, { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.ts'))
  .map((file) => file.slice(0, -'.ts'.length).replaceAll(sep, '/'))
  .sort();

async function main() {
  const wanted = process.argv.slice(2);
  const unknown = wanted.find((start) => !NAMES.some((name) => name.startsWith(start)));
  if (unknown) {
    console.error(`No figure begins with "${unknown}". There are: ${NAMES.join(', ')}`);
    process.exit(1);
  }
  console.log('Other work on this machine spoils the figures.');
  const figures: Figure[] = [];
  for (const name of NAMES) {
    if (wanted.length && !wanted.some((start) => name.startsWith(start))) continue;
    console.log(name);
    const measured = await onBench(require(join(FOLDER, name)).measure);
    measured.forEach(printFigure);
    figures.push(...measured);
  }
  printTable(figures);
}

main().catch((error) => {
  console.error(error);
  process.exit(1);
});
