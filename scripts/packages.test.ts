import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const ROOT = join(__dirname, '..');
const IMPORTED = /(?:\bfrom |^import |\bimport\(|\brequire\()'((?:@[\w-]+\/)?\w[\w.-]*)(?:\/[^']*)?'/gm;

const { dependencies, devDependencies } = JSON.parse(readFileSync(join(ROOT, 'package.json'), 'utf8'));

// What only happens to be installed goes away with the package that brought it.
test('package.json names every package that is imported', () => {
  const files = ['src', 'chamber', 'e2e', 'scripts', 'bench']
    .flatMap((room) => readdirSync(join(ROOT, room), { recursive: true }).map((file) => `${room}/${file}`))
    .concat(readdirSync(ROOT))
    .filter((file) => /\.(tsx?|m?js)$/.test(file) && !/node_modules|\/dist\//.test(file));
  const unnamed = files.flatMap((file) =>
    [...readFileSync(join(ROOT, file), 'utf8').matchAll(IMPORTED)]
      .filter(([, name]) => !(name! in dependencies || name! in devDependencies))
      .map(([, name]) => `${name} in ${file}`),
  );
  expect(unnamed).toEqual([]);
});
