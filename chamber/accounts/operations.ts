import { readText } from '@/core/base/readers';
import type { Operations, Routes } from '../http/call';
import { refuse } from '../http/reply';
import { adminCaller } from './callers';

/** `POST /yonetim`: one door, with the admin's token checked, to the operations of all subjects. */
export function operationRoutes(tables: Operations[]): Routes {
  const operations = new Map<string, Operations[string]>();
  for (const [islem, operation] of tables.flatMap((table) => Object.entries(table))) {
    if (operations.has(islem)) throw new Error(`Two operations are named ${islem}`);
    operations.set(islem, operation);
  }
  return {
    'POST /yonetim': async (call) => {
      const body = await call.json();
      adminCaller(call);
      const operation = operations.get(readText(body.islem)) ?? refuse(400, 'Bilinmeyen işlem');
      return operation(call, body);
    },
  };
}
