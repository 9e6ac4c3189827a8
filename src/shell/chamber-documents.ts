import type { AppPart } from './app-provider';
import type { AppEylemleri, AppStore } from './app-state';

export function chamberDocuments(
  _store: AppStore,
): AppPart<Pick<AppEylemleri, 'temaAyarla' | 'buyukYaziAyarla' | 'rehberYenile'>> {
  return {
    eylemler: {
      temaAyarla: () => undefined,
      buyukYaziAyarla: () => undefined,
      rehberYenile: async () => undefined,
    },
    start: () => () => undefined,
  };
}
