import { trTakvimGunu } from '@/core/base/clock';
import { sunucuBicimi } from '@/core/tv/band';
import type { Ground } from '../base/ground';
import { Table } from '../base/table';
import { demoAnnouncements } from './demo';
import type { AnnouncementRecord, NewAnnouncement } from './record';

/** What the chamber announces, to the public or to its jewelers. */
export class Announcements {
  readonly all = new Table<AnnouncementRecord>();
  readonly #now: () => number;

  constructor({ now }: Ground) {
    this.#now = now;
    for (const announcement of demoAnnouncements(now())) this.publish(announcement);
  }

  /** Takes plain texts and stores them escaped. Unless told otherwise, it is for the jewelers' panels. */
  publish({ title, content, ...fields }: NewAnnouncement): AnnouncementRecord {
    return this.all.add({
      audience: 'jeweler',
      active: true,
      displayType: 'popup',
      annType: 'bilgi',
      createdAt: new Date(this.#now()).toISOString(),
      ...fields,
      ...sunucuBicimi(title, content),
    });
  }

  /** Those in force, newest first. */
  forJewelers(): AnnouncementRecord[] {
    const today = trTakvimGunu(this.#now());
    return this.all
      .filter(({ active, audience }) => active && audience !== 'public')
      .filter(({ startDate, endDate }) => (startDate || today) <= today && (endDate || today) >= today)
      .reverse();
  }
}
