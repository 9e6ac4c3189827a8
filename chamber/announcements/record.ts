export interface AnnouncementRecord {
  id: number;
  /** Both texts are stored escaped. */
  title: string;
  content: string;
  audience: 'public' | 'jeweler' | 'all';
  active: boolean;
  displayType: 'list' | 'popup';
  annType: 'bilgi' | 'uyari';
  /** Turkish days, YYYY-MM-DD; both are in force. */
  startDate?: string;
  endDate?: string;
  createdAt: string;
  /** A jeweler's own record for the TV band. */
  kanal?: 'tv';
  /** The jeweler who wrote it. */
  olusturan?: number;
  updatedAt?: string;
}

export type NewAnnouncement = Pick<AnnouncementRecord, 'title' | 'content'> &
  Partial<Omit<AnnouncementRecord, 'id'>>;
