// What the tables of calls stand on: one running chamber, and its people.

import { tokenOf } from '../../chamber/test-tokens';
import type { World } from '../../chamber/world';

/** For each function of a module: the arguments of one sound call, or null when it makes no request of its own. */
export type Calls<Module> = {
  [Name in keyof Module as Module[Name] extends (...args: never) => unknown
    ? Name
    : never]: Module[Name] extends (...args: infer Args) => unknown
    ? (() => Args | Promise<Args>) | null
    : never;
};

export const PASSWORDS = { kuyumcu: 'altin-gun', yonetici: 'oda-baskani' };

/** Set by the test when the chamber runs. */
export const stage = {} as { world: World };

export const token = (username: string) => tokenOf(stage.world, username);
export const admin = () => token('yonetici');
/** Shop 1: premium, with every permission but the gold prices, and the sponsor of the demo campaigns. */
export const owner = () => token('isiklar');

export const asAdmin = (): [string] => [admin()];
export const asOwner = (): [string] => [owner()];
export const bare = (): [] => [];

export const productId = () => stage.world.members.jewelers.get(1)!.products[0]!.id;
export const storyId = () => stage.world.stories.publish({ tur: 'kuyumcu', baslik: 'Yeni', jewelerId: 1 }).id;
export const picture = () => `${stage.world.address}/uploads/hikaye-kupe.jpg`;
