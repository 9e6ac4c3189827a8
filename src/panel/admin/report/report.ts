// The week of each member's store page, and the message that tells the jeweler of it.

import { gizliHesapMi } from '@/core/api/admin/accounts';
import type { AdminKuyumcuKaydi } from '@/core/api/records';
import { filledText, readCount, readRecord, readRecords } from '@/core/base/readers';
import { UYGULAMA_ADI } from '@/core/settings';
import { sayiYaz } from '@/core/text/numbers';
import { duzAd } from '@/core/text/server-text';
import { paketOf } from '@/panel/kit/membership';

export interface HaftalikRaporSatiri {
  id: string;
  ad: string;
  tel: string | null;
  wa: string | null;
  /** The member's package has a showcase. */
  vitrin: boolean;
  view: number;
  ulasan: number;
}

const vitriniVar = (kayit: AdminKuyumcuKaydi) =>
  kayit.paketDurum ? kayit.paketDurum.sinir?.vitrin !== 0 : paketOf(kayit) === 'premium';

/** The active members, the most viewed first. Without any record, nobody can be told from a member. */
export function haftalikRaporSatirlari(items: unknown, kayitlar: AdminKuyumcuKaydi[]): HaftalikRaporSatiri[] {
  const byId = new Map(kayitlar.map((kayit) => [Number(kayit.id), kayit]));
  return (readRecords(items) ?? [])
    .flatMap((item) => {
      const kayit = byId.get(Number(item.id));
      if (item.active === false || gizliHesapMi(item) || gizliHesapMi(kayit)) return [];
      if (kayitlar.length > 0 && (!kayit || kayit.membership === 'yok')) return [];
      const { view, call, wa, web, ig } = readRecord(item.week);
      return {
        id: String(item.id),
        ad: duzAd(item.name) ?? '',
        tel: filledText(kayit?.phone),
        wa: filledText(kayit?.whatsapp),
        vitrin: kayit !== undefined && vitriniVar(kayit),
        view: readCount(view),
        ulasan: readCount(call) + readCount(wa) + readCount(web) + readCount(ig),
      };
    })
    .sort((a, b) => b.view - a.view);
}

export function haftalikRaporMetni({ ad, vitrin, view, ulasan }: HaftalikRaporSatiri): string {
  const lines =
    view === 0
      ? [
          `${UYGULAMA_ADI} rehberinde yer alıyorsunuz. Bu hafta mağaza sayfanız henüz görüntülenmedi.`,
          '',
          vitrin
            ? 'Vitrininize ürün eklemek ve çalışma saatlerinizi güncellemek görünürlüğünüzü belirgin şekilde artırıyor. İsterseniz birlikte bakalım.'
            : 'Çalışma saatlerinizi ve konumunuzu güncel tutmak görünürlüğünüzü belirgin şekilde artırıyor. İsterseniz birlikte bakalım.',
        ]
      : [
          'Bu haftanın özeti:',
          `• ${sayiYaz(view)} kişi mağaza sayfanızı görüntüledi`,
          `• ${sayiYaz(ulasan)} kişi size ulaştı (arama / WhatsApp / web sitesi / Instagram)`,
          '',
          `${UYGULAMA_ADI} rehberinde yer aldığınız için teşekkürler. ${
            vitrin
              ? 'Vitrininizi güncel tutarsanız bu sayılar artıyor.'
              : 'Bilgilerinizi güncel tutarsanız bu sayılar artıyor.'
          }`,
        ];
  return [`Merhaba ${ad},`, '', ...lines].join('\n');
}
