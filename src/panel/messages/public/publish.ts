// A publication and its push, in order: no push goes out for an announcement that is not known to stand.

import type { DuyuruKaydi } from '@/core/announcements/record';
import { createPublicAnnouncement } from '@/core/api/admin/messages';
import { herkeseBildirimGonder } from '@/core/api/admin/operations';
import { certain } from '@/core/api/certain';
import { yanitBelirsizMi } from '@/core/api/client';
import { withReason, withStop } from '@/core/text/joined';
import { hataMesaji } from '@/panel/kit/errors';
import { BILDIRIM_BELIRSIZ, basarili, basarisiz, duyuruBelirsiz, type Sonuc } from '../outcome';
import { geldiMi } from '../records';
import { bildirimKisalt, sonBantGunu, type Taslak } from './rules';

const PANO = 'TV panosu en geç birkaç dakikada (5 dakikalık yenilemesinde) bandı günceller.';

async function bildirimle(token: string, title: string, content: string, prefix: string): Promise<Sonuc> {
  try {
    await herkeseBildirimGonder(token, bildirimKisalt(title, 80), bildirimKisalt(content, 300));
    return basarili(`${prefix}Bildirim tüm telefonlara gönderildi. ${PANO}`);
  } catch (error) {
    return basarisiz(
      yanitBelirsizMi(error)
        ? prefix + BILDIRIM_BELIRSIZ
        : `${prefix}Bildirim gönderilemedi: ${withStop(hataMesaji(error))} Gerekirse aşağıdaki "Bildirim Gönder" kartından ayrıca gönder.`,
    );
  }
}

/**
 * `onceki` is the card's list at the press: what stood in it is an earlier publication, however alike.
 * `reread` renews that list and gives it, or null when that fails.
 */
export async function yayinla(
  token: string,
  taslak: Taslak,
  onceki: readonly DuyuruKaydi[] | undefined,
  reread: () => Promise<DuyuruKaydi[] | null>,
): Promise<{ yayinlandi: boolean; sonuc: Sonuc }> {
  const duyuru = {
    title: taslak.baslik.trim(),
    content: taslak.metin.trim(),
    endDate: sonBantGunu(taslak, Date.now()),
  };
  const before = onceki ?? (await reread());
  const holds = before
    ? (now: DuyuruKaydi[]) => geldiMi(before, now, { ...duyuru, audience: 'public' })
    : undefined;
  let outcome = await certain({
    send: () => createPublicAnnouncement(token, duyuru),
    read: reread,
    holds,
  });
  // A server that says it has failed may have stored it first: then its push is due, and a second press makes a twin.
  if (outcome.kind === 'refused' && outcome.now === null) {
    const now = await reread();
    if (now && holds?.(now)) outcome = { kind: 'done', reply: null, now };
  }
  if (outcome.kind === 'refused')
    return {
      yayinlandi: false,
      sonuc: basarisiz(withReason('Yayınlanamadı', hataMesaji(outcome.error), ': ')),
    };
  if (outcome.kind === 'unknown') {
    const push = taslak.bildirim ? ' Telefonlara bildirim gitmedi.' : '';
    return { yayinlandi: false, sonuc: basarisiz(duyuruBelirsiz(outcome.now !== null) + push) };
  }
  const prefix = outcome.now
    ? 'Sunucu geç yanıt verdi ama duyuru kaydedilmiş (aşağıdaki listede). '
    : 'Yayınlandı. ';
  const sonuc = taslak.bildirim
    ? await bildirimle(token, duyuru.title, duyuru.content, prefix)
    : basarili(prefix + PANO);
  return { yayinlandi: true, sonuc };
}
