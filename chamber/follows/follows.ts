import { esit } from '@/core/base/equal';
import type { Ground } from '../base/ground';
import { ChamberInfo } from '../info/info';
import { Members } from '../members/members';

/** Followers that the demo shops start with. Two are too few to be shown: the next one makes a count appear. */
const DEMO_COUNTS = { 1: 128, 2: 214, 3: 57, 4: 36, 5: 12, 6: 2, 7: 41, 8: 9, 10: 23, 18: 7, 23: 18, 24: 5 };

/** Counts the phones' `takipler` documents, for `app/takipci` and for the order by followers. */
export class Follows {
  counts: Record<string, number> = {};
  readonly #ground: Ground;

  constructor(ground: Ground) {
    this.#ground = ground;
    this.#count();
    ground.documents.watch((path) => {
      if (path.startsWith('takipler/')) this.#count();
    });
  }

  #count() {
    const { documents, use } = this.#ground;
    const { jewelers } = use(Members);
    const counts: Record<string, number> = { ...DEMO_COUNTS };
    for (const path of documents.paths().filter((each) => each.startsWith('takipler/'))) {
      const followed = documents.get(path)?.kuyumcular;
      // A phone counts once for a shop, however it spells or repeats the id.
      for (const jeweler of new Set(Array.isArray(followed) ? followed.map((id) => jewelers.get(id)) : []))
        if (jeweler) counts[jeweler.id] = (counts[jeweler.id] ?? 0) + 1;
    }
    if (esit(counts, this.counts)) return;
    this.counts = counts;
    documents.set('app/takipci', { sayilar: counts });
    use(ChamberInfo).change('paketOzet', { takipciSira: counts });
  }
}
