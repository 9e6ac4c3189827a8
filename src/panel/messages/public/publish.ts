// A publication and its push, in order: no push goes out for an announcement that is not known to stand.
import { createPublicAnnouncement } from '@/core/api/admin/messages';
import { herkeseBildirimGonder } from '@/core/api/admin/operations';
import { yanitBelirsizMi } from '@/core/api/client';
import { type DuyuruKaydi, sunucuBicimi } from '@/core/tv/band';
import { tvKanaliMi } from '@/core/tv/tv';
import { hataMesaji } from '@/panel/kit/errors';
import { BILDIRIM_BELIRSIZ, basarili, basarisiz, duyuruBelirsiz, type Sonuc } from '../outcome';
import { bildirimKisalt, sonBantGunu, type Taslak } from './rules';

const PANO = 'TV panosu en geç birkaç dakikada (5 dakikalık yenilemesinde) bandı günceller.';

export function kayitOlustuMu(
  liste: readonly DuyuruKaydi[],
  title: string,
  content: string,
  endDate: string,
) {
  const stored = sunucuBicimi(title, content);
  return liste.some(
    (kayit) =>
      !tvKanaliMi(kayit) &&
      kayit.audience === 'public' &&
      kayit.active !== false &&
      kayit.title === stored.title &&
      kayit.content === stored.content &&
      kayit.endDate === endDate,
  );
}

async function bildirimle(token: string, title: string, content: string, prefix: string): Promise<Sonuc> {
  try {
    await herkeseBildirimGonder(token, bildirimKisalt(title, 80), bildirimKisalt(content, 300));
    return basarili(`${prefix}Bildirim tüm telefonlara gönderildi. ${PANO}`);
  } catch (error) {
    return basarisiz(
      yanitBelirsizMi(error)
        ? prefix + BILDIRIM_BELIRSIZ
        : `${prefix}Bildirim gönderilemedi: ${hataMesaji(error)} Gerekirse aşağıdaki "Bildirim Gönder" kartından ayrıca gönder.`,
    );
  }
}

/**
 * `onceki` is the card's list at the press: what stood in it is an earlier publication, however alike.
 * `yenile` reloads that list and gives it, or null when that fails.
 */
export async function yayinla(
  token: string,
  taslak: Taslak,
  onceki: readonly DuyuruKaydi[],
  yenile: () => Promise<DuyuruKaydi[] | null>,
): Promise<{ yayinlandi: boolean; sonuc: Sonuc }> {
  const title = taslak.baslik.trim();
  const content = taslak.metin.trim();
  const endDate = sonBantGunu(taslak, Date.now());
  let prefix = 'Yayınlandı. ';
  try {
    await createPublicAnnouncement(token, { title, content, endDate });
  } catch (error) {
    const liste = await yenile();
    const yeniler = liste?.filter(({ id }) => !onceki.some((kayit) => kayit.id === id)) ?? [];
    if (!kayitOlustuMu(yeniler, title, content, endDate)) {
      const renewed = (await yenile()) !== null || liste !== null;
      const metin = yanitBelirsizMi(error) ? duyuruBelirsiz(renewed) : `Yayınlanamadı: ${hataMesaji(error)}`;
      return { yayinlandi: false, sonuc: basarisiz(metin) };
    }
    prefix = 'Sunucu geç yanıt verdi ama duyuru kaydedilmiş (aşağıdaki listede). ';
  }
  const sonuc = taslak.bildirim ? await bildirimle(token, title, content, prefix) : basarili(prefix + PANO);
  await yenile();
  return { yayinlandi: true, sonuc };
}
