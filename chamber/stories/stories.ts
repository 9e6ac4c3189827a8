import { randomUUID } from 'node:crypto';
import type { HikayeOlayi } from '@/core/api/public';
import { DAY_MS, trTakvimGunu } from '@/core/base/clock';
import type { Sinir } from '@/core/members/packages';
import type { OzetDurumu } from '@/core/stories/lists';
import type { Ground } from '../base/ground';
import { Table } from '../base/table';
import { Members } from '../members/members';
import { type Push, PushService } from '../pushes/service';
import { demoStories } from './demo';
import { type NewStory, type StoryRecord, statusOf, storyRecord } from './record';

const REPORTS_TO_SUSPEND = 3;

/** Every story that was ever published, and the switches of the day's summary. */
export class Stories {
  readonly all = new Table<StoryRecord>();
  /** What followers' phones were sent, oldest first. */
  readonly pushes: Push[] = [];
  summaryOff = false;
  /** The day whose summary the admin took off the rings. */
  hiddenDay: string | null = null;

  // Switches for trying things out.
  empty = false;
  quotaUsed = false;
  notInPackage = false;

  readonly #ground: Ground;

  constructor(ground: Ground) {
    this.#ground = ground;
    for (const story of demoStories(ground.now(), ground.address))
      this.all.add(storyRecord(story, ground.now()));
  }

  /** Oldest first. */
  live(): StoryRecord[] {
    const now = this.#ground.now();
    return this.all
      .filter((story) => statusOf(story, now) === 'yayinda')
      .sort((a, b) => a.publishedAt - b.publishedAt);
  }

  of(jewelerId: number): StoryRecord[] {
    return this.all.filter((story) => story.jewelerId === jewelerId);
  }

  publish(fields: NewStory): StoryRecord {
    const story = this.all.add(storyRecord(fields, this.#ground.now()));
    this.#tellFollowers(story);
    return story;
  }

  /** A story uses one right for 24 hours, even when it is taken down earlier. */
  quota(jewelerId: number, limit: Sinir): { kalanHikaye: Sinir; sonrakiHikaye: string | null } {
    if (limit === 'sinirsiz' || limit === 0) return { kalanHikaye: limit, sonrakiHikaye: null };
    const now = this.#ground.now();
    const times = this.of(jewelerId)
      .map(({ publishedAt }) => publishedAt)
      .filter((time) => now - time < DAY_MS)
      .sort((a, b) => b - a);
    const left = this.quotaUsed ? 0 : Math.max(0, limit - times.length);
    const opens = (times[limit - 1] ?? now) + DAY_MS;
    return { kalanHikaye: left, sonrakiHikaye: left > 0 ? null : new Date(opens).toISOString() };
  }

  /** A device counts once for a story's views and likes; every contact tap counts. */
  count(story: StoryRecord, olay: HikayeOlayi, cihaz: string) {
    if (olay === 'begen_geri') {
      story.events = story.events.filter((event) => event.olay !== 'begen' || event.cihaz !== cihaz);
      return;
    }
    const once = olay === 'gor' || olay === 'begen';
    if (once && story.events.some((event) => event.olay === olay && event.cihaz === cihaz)) return;
    story.events.push({ olay, cihaz, at: this.#ground.now() });
  }

  /** A device counts once. Every third report sends a jeweler's story to the admin; the chamber's own stay on air. */
  report(story: StoryRecord, cihaz: string, neden: string) {
    if (story.reports.has(cihaz)) return;
    story.reports.set(cihaz, neden);
    story.sikayet += 1;
    if (story.tur === 'kuyumcu' && story.sikayet % REPORTS_TO_SUSPEND === 0) story.durum = 'askida';
  }

  /** As complaints would. */
  suspend(story: StoryRecord) {
    story.durum = 'askida';
    story.sikayet += REPORTS_TO_SUSPEND;
  }

  summaryState(): Required<OzetDurumu> {
    const tarih = trTakvimGunu(this.#ground.now());
    return { kapali: this.summaryOff, tarih, gizli: this.hiddenDay === tarih };
  }

  #tellFollowers({ jewelerId, baslik, publishedAt }: StoryRecord) {
    const { use } = this.#ground;
    const jeweler = use(Members).jewelers.get(jewelerId);
    if (!jeweler) return;
    const follows = (takip: unknown) =>
      Array.isArray(takip) && takip.map(String).includes(String(jeweler.id));
    for (const [, { token, hikaye, takip, kanallar }] of use(PushService).registrations()) {
      if (hikaye !== true || !follows(takip)) continue;
      this.pushes.push({
        token,
        identifier: randomUUID(),
        date: publishedAt,
        title: `${jeweler.name} yeni bir hikâye paylaştı`,
        body: baslik,
        channelId: kanallar === true ? 'takip' : 'duyuru',
        data: { yol: `/hikaye?bas=kuyumcu-${jeweler.id}` },
      });
    }
  }
}
