// Runs the phones' own bundles against the local chamber, building them first when the sources have changed.
// `npm run phone -- android alarms -g token` takes one system, the files of that name, and the runs of that title.
// `npm run phone -- prebuilt` writes the native projects into a temporary folder and reads them.
import { buildForRuns, SYSTEMS } from './builds.mjs';
import { installMissing, run } from './tools.mjs';

const args = process.argv.slice(2);
const named = args.filter((arg) => [...SYSTEMS, 'prebuilt'].includes(arg));
const projects = named.length ? named : SYSTEMS;
const rest = args.filter((arg) => !named.includes(arg));
// A few runs are made beside other work, and leave it the machine.
const few = args.length > 0;

installMissing();
for (const os of SYSTEMS.filter((os) => projects.includes(os))) {
  const { code, output } = await buildForRuns(os, few ? ['--max-workers=2'] : []);
  if (code !== 0) {
    console.error(output);
    process.exit(code);
  }
}
const options = [...projects.map((name) => `--project=${name}`), ...(few ? ['--workers=2'] : [])];
const { code } = await run('playwright', ['test', '--config=e2e/phone/config.ts', ...options, ...rest], {
  live: true,
});
process.exit(code);
