import type { HikayeOlayi } from '@/core/api/public';
import { DAY_MS } from '@/core/base/clock';
import type { Hikaye } from '@/core/stories/feed';
import type { HikayeDurumu } from '@/core/stories/lists';

export interface StoryEvent {
  olay: Exclude<HikayeOlayi, 'begen_geri'>;
  cihaz: string;
  at: number;
}

/** A story as the chamber keeps it. */
export interface StoryRecord
  extends Pick<
    Hikaye,
    'tur' | 'baslik' | 'aciklama' | 'gorsel' | 'dugmeler' | 'etiket' | 'kampanya' | 'baglanti'
  > {
  id: number;
  /** Null for the chamber's own. */
  jewelerId: number | null;
  publishedAt: number;
  days: number;
  /** Without regard to the clock: see `statusOf`. */
  durum: Exclude<HikayeDurumu, 'bitti'>;
  redNedeni: string;
  sikayet: number;
  /** The reason that each reporting device gave. */
  reports: Map<string, string>;
  events: StoryEvent[];
}

export type NewStory = Pick<StoryRecord, 'tur' | 'baslik'> & Partial<Omit<StoryRecord, 'id'>>;

export const storyRecord = (fields: NewStory, now: number): Omit<StoryRecord, 'id'> => ({
  aciklama: '',
  gorsel: '',
  dugmeler: [],
  etiket: null,
  kampanya: '',
  jewelerId: null,
  publishedAt: now,
  days: 1,
  durum: 'yayinda',
  redNedeni: '',
  sikayet: 0,
  reports: new Map(),
  events: [],
  ...fields,
});

export const statusOf = ({ durum, publishedAt, days }: StoryRecord, now: number): HikayeDurumu =>
  (durum === 'yayinda' || durum === 'askida') && now - publishedAt >= days * DAY_MS ? 'bitti' : durum;
