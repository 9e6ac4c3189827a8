import type { AppPart } from './app-provider';
import type { AppEylemleri, AppStore } from './app-state';

export function priceFeed(_store: AppStore): AppPart<Pick<AppEylemleri, 'refresh'>> {
  return { eylemler: { refresh: async () => undefined }, start: () => () => undefined };
}
