import type { Routes } from '../http';

export const jewelers: Routes = {
  'GET /api/jewelers': ({ world }) => ({ jewelers: world.publicJewelers() }),
};
