// The chamber admin's stories.

import { api, isList, yol } from '@/core/api/client';
import type { Kimlik } from '@/core/api/records';
import {
  type OdaHikayesiIstegi,
  type OzetDegisikligi,
  readAdminStories,
  readSummaryState,
} from '@/core/stories/lists';

export const adminHikayeler = async (token: string) =>
  readAdminStories(
    await api('/api/admin/stories', 'Hikâyeler alınamadı', { token, sekil: { hikayeler: isList } }),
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
