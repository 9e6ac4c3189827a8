import { subject } from '../base/subject';
import { plain } from '../http/reply';
import { adminRoutes } from './admin-routes';
import { Prices } from './prices';
import { switches } from './switches';

export const prices = subject({
  state: Prices,
  routes: { 'GET /api/prices': ({ use }) => plain(use(Prices).board.document()), ...adminRoutes },
  switches,
  reset: (state) => state.duzelt(),
  followClock: (state) => state.followClock(),
  tick: (state) => state.move(),
});
