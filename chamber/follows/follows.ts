import type { Ground } from '../base/ground';
import { ChamberInfo } from '../info/info';
import { Members } from '../members/members';

/** Followers that the demo shops start with. Two are too few to be shown: the next one makes a count appear. */
const DEMO_COUNTS = { 1: 128, 2: 214, 3: 57, 4: 36, 5: 12, 6: 2, 7: 41, 8: 9, 10: 23, 18: 7, 23: 18, 24: 5 };

/** Counts the phones' `takipler` documents, for `app/takipci` and for the order by followers. */
export class Follows {
  counts: Record<string, number> = { ...DEMO_COUNTS };
  readonly #ground: Ground;
  /** The shops that each document follows. */
  readonly #followed = new Map<string, Set<number>>();

  constructor(ground: Ground) {
    this.#ground = ground;
    this.#publish();
    ground.documents.watch((path) => {
      if (path.startsWith('takipler/')) this.#follow(path);
    });
  }

  /** Counts what changed: a write costs the same with ten phones and with ten thousand. */
  #follow(path: string) {
    const { documents, use } = this.#ground;
    const { jewelers } = use(Members);
    const listed = documents.get(path)?.kuyumcular;
    // A phone counts once for a shop, however it spells or repeats the id.
    const ids = (Array.isArray(listed) ? listed : []).flatMap((id) => jewelers.get(id)?.id ?? []);
    const [before, after] = [this.#followed.get(path) ?? new Set<number>(), new Set(ids)];
    if (after.size > 0) this.#followed.set(path, after);
    else this.#followed.delete(path);
    const changes = [
      ...[...after].filter((id) => !before.has(id)).map((id) => [id, 1] as const),
      ...[...before].filter((id) => !after.has(id)).map((id) => [id, -1] as const),
    ];
    if (changes.length === 0) return;
    const counts = { ...this.counts };
    for (const [id, change] of changes) {
      counts[id] = (counts[id] ?? 0) + change;
      if (counts[id] === 0) delete counts[id];
    }
    this.counts = counts;
    this.#publish();
  }

  #publish() {
    this.#ground.documents.set('app/takipci', { sayilar: this.counts });
    this.#ground.use(ChamberInfo).change('paketOzet', { takipciSira: this.counts });
  }
}
