import { PURE_GRAM } from './demo/prices';
import type { World } from './world';

const TICK_MS = 4000;
/** How far the demo market may wander from where it started. */
const RANGE = 0.015;

/** Keeps the chamber's clock-bound states true and, when asked, lets the whole board move. Returns the stop. */
export function startTicking(world: World, prices: boolean): () => void {
  const clock = setInterval(() => world.followClock(), 1000).unref();
  const market = prices
    ? setInterval(() => {
        world.rates.move();
        world.market.move();
        if (world.board.publication.durum !== 'acik' || world.board.stale) return;
        const distance = world.board.pureGram / PURE_GRAM - 1;
        const step = (Math.random() - 0.5) * 0.0016 - distance * 0.03;
        world.board.moveTo(PURE_GRAM * (1 + Math.max(-RANGE, Math.min(RANGE, distance + step))));
        world.publishPrices();
      }, TICK_MS).unref()
    : undefined;
  return () => {
    clearInterval(clock);
    clearInterval(market);
  };
}
