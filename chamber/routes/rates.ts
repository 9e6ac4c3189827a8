import { plain, type Routes } from '../http';

export const rates: Routes = {
  'GET /api/doviz': ({ world }) => plain(world.rates.document()),
  /** The day that the caller names only keeps caches apart; yesterday is the chamber's own. */
  'GET /api/doviz/dunku': ({ world }) => plain(world.rates.yesterday()),
};
