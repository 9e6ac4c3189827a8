import { execFileSync } from 'node:child_process';

/** For tests: what a script prints in a Node.js of its own, whose clock stands in that zone. */
export const printedIn = (TZ: string, folder: string, script: string): string =>
  execFileSync(process.execPath, ['--require', 'tsx/cjs', '-e', script], {
    cwd: folder,
    env: { ...process.env, TZ, TSX_TSCONFIG_PATH: `${process.cwd()}/tsconfig.json` },
    encoding: 'utf8',
  });
