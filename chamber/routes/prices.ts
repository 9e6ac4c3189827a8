import { plain, type Routes } from '../http';

export const prices: Routes = {
  'GET /api/prices': ({ world }) => plain(world.board.document()),
};
