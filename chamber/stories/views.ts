// Who gets what of the stories: the public feed, and the counters and statistics of their authors.
import { DAY_MS, trTakvimGunu, turkishDayNumber } from '@/core/base/clock';
import type { Hikaye, HikayeAkisi, HikayeGrubu, HikayeSayaci } from '@/core/stories/feed';
import type { HikayeIstatistigi } from '@/core/stories/lists';
import type { Call } from '../http/call';
import { Members } from '../members/members';
import type { JewelerRecord } from '../members/record';
import { type StoryEvent, type StoryRecord, statusOf } from './record';
import { Stories } from './stories';
import { daySummary } from './summary';

const publicStory = (story: StoryRecord): Hikaye => ({
  id: String(story.id),
  tur: story.tur,
  baslik: story.baslik,
  aciklama: story.aciklama,
  gorsel: story.gorsel,
  dugmeler: story.dugmeler,
  etiket: story.etiket,
  kampanya: story.kampanya,
  tarih: new Date(story.publishedAt).toISOString(),
  baglanti: story.baglanti,
});

const OWN_GROUPS = [
  { anahtar: 'oda', ad: 'Oda', tur: 'oda' },
  { anahtar: 'yenilik', ad: 'Yenilikler', tur: 'yenilik' },
] as const;

/** The chamber's own rings, then the premium members', then the others'; among equals the newest first. */
export function publicFeed({ use, now }: Pick<Call, 'use' | 'now'>): HikayeAkisi {
  const stories = use(Stories);
  if (stories.empty) return { ozet: null, gruplar: [] };
  const live = stories.live();
  const newest = (id: number) => live.findLastIndex(({ jewelerId }) => jewelerId === id);
  const premium = (jeweler: JewelerRecord) => Number(use(Members).tierOf(jeweler) === 'premium');
  const shops = use(Members)
    .listed()
    .sort((a, b) => premium(b) - premium(a) || newest(b.id) - newest(a.id));
  const groups: HikayeGrubu[] = [
    ...OWN_GROUPS.map((group) => ({
      ...group,
      hikayeler: live.filter(({ tur }) => tur === group.tur).map(publicStory),
    })),
    ...shops.map(({ id, name, logo, whatsapp, phone }) => ({
      anahtar: `kuyumcu-${id}`,
      ad: name,
      tur: 'kuyumcu' as const,
      logo: logo || undefined,
      jewelerId: id,
      whatsapp,
      tel: phone,
      hikayeler: live.filter(({ jewelerId }) => jewelerId === id).map(publicStory),
    })),
  ];
  const { kapali, gizli } = stories.summaryState();
  return {
    ozet: kapali || gizli ? null : daySummary({ use, now }),
    gruplar: groups.filter(({ hikayeler }) => hikayeler.length > 0),
  };
}

function counters(events: StoryEvent[]): HikayeSayaci {
  const sayac = { gor: 0, begen: 0, wa: 0, ara: 0, magaza: 0 };
  for (const { olay } of events) sayac[olay]++;
  return sayac;
}

export const listedStory = (story: StoryRecord, now: number) => ({
  ...publicStory(story),
  durum: statusOf(story, now),
  redNedeni: story.redNedeni,
  sayac: counters(story.events),
});

export const newestFirst = (stories: StoryRecord[]) =>
  stories.toSorted((a, b) => b.publishedAt - a.publishedAt || b.id - a.id);

/** By Turkish calendar days, today included. */
export function statistics(stories: StoryRecord[], now: number): HikayeIstatistigi {
  const daysAgo = (time: number) => turkishDayNumber(now) - turkishDayNumber(time);
  const events = stories.flatMap((story) => story.events);
  const views = events.filter(({ olay }) => olay === 'gor');
  const period = (days: number) => ({
    ...counters(events.filter(({ at }) => daysAgo(at) < days)),
    hikaye: stories.filter(({ publishedAt }) => daysAgo(publishedAt) < days).length,
    kisi: new Set(views.filter(({ at }) => daysAgo(at) < days).map(({ cihaz }) => cihaz)).size,
  });
  return {
    hafta: period(7),
    ay: period(30),
    gunler: [6, 5, 4, 3, 2, 1, 0].map((ago) => ({
      gun: trTakvimGunu(now - ago * DAY_MS),
      gor: views.filter(({ at }) => daysAgo(at) === ago).length,
    })),
  };
}
