import { readdirSync } from 'node:fs';
import { join } from 'node:path';

/** What stands for a route's parameter. */
export const EXAMPLES: Record<string, string> = { code: 'ATA', kod: 'USDTRY', id: '1' };

/** Every route of the app as the router names it: "(tabs)/rehber", "urun/[code]". */
export const ROUTES = readdirSync(join(__dirname, '../src/app'), { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.tsx') && !/(^|\/)[_+]/.test(file))
  .map((file) => file.slice(0, -'.tsx'.length));

export const linkTo = (route: string) =>
  `/${route}`.replace(/\/\(\w+\)|index$/g, '').replace(/\[(\w+)\]/g, (_, name: string) => EXAMPLES[name]!);
