import type { DuyuruKaydi } from '@/core/announcements/record';
import { yerelIso } from '@/core/base/calendar';
import { duyuruZamani } from '../records';

export const DUYURU_TURLERI = [
  { k: 'bilgi', ad: 'Bilgi' },
  { k: 'uyari', ad: 'Önemli' },
] as const;

export const sonKuyumcuDuyurulari = (liste: readonly DuyuruKaydi[]): DuyuruKaydi[] =>
  liste.filter(({ audience }) => audience === 'jeweler').slice(0, 10);

/** Past its last day no jeweler sees it, though nobody has taken it down. */
export const bittiMi = ({ endDate }: DuyuruKaydi, now = Date.now()): boolean =>
  !!endDate && endDate < yerelIso(now);

export const ayrinti = (kayit: DuyuruKaydi): string =>
  [
    duyuruZamani(kayit),
    kayit.annType === 'uyari' && 'önemli',
    kayit.auto && 'otomatik',
    kayit.active !== true ? 'kaldırıldı' : bittiMi(kayit) ? 'süresi bitti' : 'yayında',
    kayit.endDate && `son gün ${String(kayit.endDate).split('-').reverse().join('.')}`,
  ]
    .filter(Boolean)
    .join(' · ');
