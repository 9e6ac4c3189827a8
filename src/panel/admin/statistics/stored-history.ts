import { parseJson } from '@/core/base/readers';
import { ISTATISTIK_KEY } from '@/panel/kit/changes/summary-events';
import { createStored } from '@/platform/stored';
import { gecmisOku } from './history';

/** The measurements on this phone, newest first. */
export const storedHistory = createStored({
  keys: [ISTATISTIK_KEY],
  parse: (texts) => gecmisOku(parseJson(texts[ISTATISTIK_KEY])),
  print: (gecmis) => ({ [ISTATISTIK_KEY]: JSON.stringify({ gecmis }) }),
});
