// Before the browser journeys: they never run on an old build. With DIST, the folder of a build, that one is taken.
import { buildWeb } from './builds.mjs';

export default async function freshWeb() {
  if (process.env.DIST) return;
  const { code, output } = await buildWeb();
  if (code !== 0) throw new Error(output);
}
