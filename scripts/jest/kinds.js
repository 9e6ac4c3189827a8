// A test gets the phone's preset only when it needs it: when it reaches React, Expo or an asset through its imports,
// however far round. All others run in plain Node.js.
const { existsSync, readdirSync, readFileSync } = require('node:fs');
const { dirname, join } = require('node:path');

const IMPORT = /(?:\bfrom |\bimport |\b(?:import|require|requireActual|mock|doMock)\()'([^']+)'/g;
const TYPE_IMPORT = /^(?:import|export) type [^;=]+;/gm;
const PHONE_PACKAGE = /react|expo/;

function testsByKind(root, folders) {
  const known = new Map();

  /** The project's files that a file imports; null when it needs the phone itself. */
  function importsOf(file) {
    if (!existsSync(file) || !file.endsWith('.ts')) return null;
    const source = readFileSync(file, 'utf8').replace(TYPE_IMPORT, '');
    const files = [];
    for (const [, name] of source.matchAll(IMPORT)) {
      const path = name.replace(/(\.ts)?$/, '.ts');
      if (name.startsWith('@/')) files.push(join(root, 'src', path.slice(2)));
      else if (/^\.(?!.*node_modules)/.test(name)) files.push(join(dirname(file), path));
      else if (PHONE_PACKAGE.test(name)) return null;
    }
    return files;
  }

  function needsPhone(test) {
    const reached = new Set([test]);
    for (const file of reached) {
      if (!known.has(file)) known.set(file, importsOf(file));
      const imports = known.get(file);
      if (!imports) return true;
      for (const each of imports) reached.add(each);
    }
    return false;
  }

  const tests = folders
    .flatMap((folder) =>
      readdirSync(join(root, folder), { recursive: true }).map((file) => join(root, folder, file)),
    )
    .filter((file) => /\.test\.tsx?$/.test(file));
  const exactly = (file) => new RegExp(`^${file.replace(/[^\w/]/g, '\\$&')}$`).source;
  return {
    plain: tests.filter((test) => !needsPhone(test)).map(exactly),
    phone: tests.filter(needsPhone).map(exactly),
  };
}

module.exports = { testsByKind };
