// What the chamber tells, and what it is told: announcements and the inbox.

import { type DuyuruKaydi, yenidenEskiye } from '@/core/announcements/record';
import { api, yol } from '@/core/api/client';
import type { IletisimMesaji, Kimlik } from '@/core/api/records';
import { newestFirst } from '@/core/base/clock';
import { isRecord, readRecords } from '@/core/base/readers';

/** Newest first, as the TV band takes them. */
export async function getAdminAnnouncements(token: string): Promise<DuyuruKaydi[]> {
  const reply = await api('/api/admin/announcements', 'Duyurular alınamadı', { token, sekil: {} });
  return yenidenEskiye(readRecords(reply.announcements) ?? []);
}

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

/** Newest first. */
export async function getInquiries(token: string): Promise<IletisimMesaji[]> {
  const { inquiries } = await api('/api/admin/inquiries', 'Gelen kutusu alınamadı', { token, sekil: {} });
  const messages = (readRecords(inquiries) ?? []) as IletisimMesaji[];
  return newestFirst(messages, ({ createdAt }) => createdAt);
}

export const markInquiryRead = async (token: string, id: Kimlik) =>
  api(yol`/api/admin/inquiries/${id}/read`, 'Okundu işaretlenemedi', { token, method: 'PUT' });

export const deleteInquiry = async (token: string, id: Kimlik) =>
  api(yol`/api/admin/inquiries/${id}`, 'Talep silinemedi', { token, method: 'DELETE' });
