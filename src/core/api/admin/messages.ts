// The chamber admin's announcements and stories.

import { api, yol } from '@/core/api/client';
import type { Kimlik } from '@/core/api/records';
import { isRecord, readRecords } from '@/core/base/readers';
import {
  type OdaHikayesiIstegi,
  type OzetDegisikligi,
  readAdminStories,
  readSummaryState,
} from '@/core/stories/lists';
import type { DuyuruKaydi } from '@/core/tv/band';

export const getAdminAnnouncements = async (token: string): Promise<DuyuruKaydi[]> =>
  readRecords(
    (await api('/api/admin/announcements', 'Duyurular alınamadı', { token, sekil: {} })).announcements,
  ) ?? [];

async function duyuruEkle(token: string, duyuru: DuyuruKaydi): Promise<DuyuruKaydi | null> {
  const { announcement } = await api('/api/admin/announcements', 'Duyuru yayınlanamadı', {
    token,
    method: 'POST',
    body: { ...duyuru, active: true },
  });
  return isRecord(announcement) ? announcement : null;
}

/** For the jewelers' panels, as a window. */
export const createJewelerAnnouncement = (
  token: string,
  { title, content, annType }: { title: string; content: string; annType: 'bilgi' | 'uyari' },
) => duyuruEkle(token, { title, content, annType, audience: 'jeweler', displayType: 'popup' });

/** For everybody: the web site and the TV band. */
export const createPublicAnnouncement = (
  token: string,
  { title, content, endDate }: { title: string; content: string; endDate?: string },
) =>
  duyuruEkle(token, { title, content, audience: 'public', displayType: 'list', annType: 'bilgi', endDate });

export const setAnnouncementActive = async (token: string, id: Kimlik, active: boolean) =>
  api(yol`/api/admin/announcements/${id}`, 'Duyuru güncellenemedi', {
    token,
    method: 'PUT',
    body: { active },
  });

export const adminHikayeler = async (token: string) =>
  readAdminStories(
    await api('/api/admin/stories', 'Hikâyeler alınamadı', { token, sekil: { hikayeler: Array.isArray } }),
  );

/** The switches of the day's summary story. */
export const adminHikayeOzet = async (token: string, body: OzetDegisikligi) =>
  readSummaryState(
    (
      await api('/api/admin/stories/ozet', 'Günün Özeti güncellenemedi', {
        token,
        method: 'POST',
        body,
        sekil: {},
      })
    ).ozet,
  );

export const adminHikayeKarar = async (token: string, storyId: Kimlik, onay: boolean, neden = '') =>
  api(yol`/api/admin/stories/${storyId}/karar`, 'Karar kaydedilemedi', {
    token,
    method: 'POST',
    body: { onay, neden },
  });

export const adminHikayeEkle = (token: string, body: OdaHikayesiIstegi) =>
  api('/api/admin/stories', 'Hikâye eklenemedi', { token, method: 'POST', body });

export const adminHikayeSil = async (token: string, storyId: Kimlik) =>
  api(yol`/api/admin/stories/${storyId}`, 'Hikâye kaldırılamadı', { token, method: 'DELETE' });
