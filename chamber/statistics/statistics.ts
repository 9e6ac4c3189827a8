import type { MagazaOlayi } from '@/core/api/public';
import { DAY_MS, trTakvimGunu } from '@/core/base/clock';
import { type MagazaIstatistigi, sum } from '@/core/members/statistics';
import type { Ground } from '../base/ground';
import { Members } from '../members/members';
import { Showcases } from '../showcases/showcases';
import { type VisitCount, Visits } from '../visits/visits';
import { demoVisits } from './demo';

const total = (rows: VisitCount[]) => sum(rows.map(({ count }) => count));

/** What a shop is told of its visitors: the customers' real counts, on top of a made-up past. */
export class Statistics {
  /** Only real counts. */
  noDemo = false;
  readonly #demo: Map<number, () => VisitCount[]>;
  readonly #ground: Ground;

  constructor(ground: Ground) {
    this.#ground = ground;
    // It gives the demo shops their products. One that is added later has no past.
    ground.use(Showcases);
    const start = ground.now();
    const shops = structuredClone(ground.use(Members).jewelers.filter(({ rehberdeGizli }) => !rehberdeGizli));
    this.#demo = new Map(shops.map((shop) => [shop.id, () => demoVisits(shop, start)]));
  }

  of(jewelerId: number): MagazaIstatistigi {
    const { use, now } = this.#ground;
    const past = this.noDemo ? [] : (this.#demo.get(jewelerId)?.() ?? []);
    const days = Array.from({ length: 30 }, (_, i) => trTakvimGunu(now() - (29 - i) * DAY_MS));
    const month = [...past, ...use(Visits).of(jewelerId)].filter(({ day }) => days.includes(day));
    const week = month.filter(({ day }) => days.slice(-7).includes(day));
    const pair = (counts: (row: VisitCount) => boolean) => ({
      week: total(week.filter(counts)),
      month: total(month.filter(counts)),
    });
    const period = (rows: VisitCount[]) => {
      const n = (wanted: MagazaOlayi) => total(rows.filter(({ action }) => action === wanted));
      return { view: n('view'), call: n('call'), wa: n('wa'), web: n('web'), ig: n('ig'), yol: n('yol') };
    };
    const products = new Set(
      month.flatMap(({ productId, count }) => (productId !== null && count > 0 ? productId : [])),
    );
    return {
      week: period(week),
      month: period(month),
      gunluk30: days.map((date) => ({ date, view: period(month.filter(({ day }) => day === date)).view })),
      urunBakilma: Object.fromEntries(
        [...products].map((id) => [id, pair(({ productId }) => productId === id)]),
      ),
      webEskiSayim: pair(({ mixed }) => mixed),
    };
  }
}
