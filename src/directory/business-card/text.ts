import { haftalikCoz, saatSatirlari } from '@/core/hours/week';
import type { RehberKuyumcusu } from '@/core/members/types';
import { UYGULAMA_ADI } from '@/core/settings';
import { instagramUrl, yolTarifiUrl } from '@/core/text/addresses';
import { telBicimle, telVarMi } from '@/core/text/phone';
import { paylasimImzasi } from '@/shell/invites/sharing';

/** The business card as a text, with links that can be tapped. `sayfa` is the shop's page on the chamber's site. */
export function profilMetni(shop: RehberKuyumcusu, sayfa: string | null): string {
  const saatler = saatSatirlari(haftalikCoz(shop.hours, shop.workHours, shop.closedDays));
  const facts = [
    `💎 ${shop.name}`,
    shop.semt ? `📍 ${shop.semt}, Tolvaz` : '📍 Tolvaz',
    telVarMi(shop.tel) && `📞 ${telBicimle(shop.tel)}`,
    saatler.length > 0 && '🕘 Çalışma saatleri',
    ...saatler.map(({ gunler, saat }) => `${gunler}: ${saat}`),
  ];
  const links = [
    sayfa && `Mağaza sayfası: ${sayfa}`,
    `Yol tarifi: ${yolTarifiUrl(shop.mapUrl, `${shop.name} Tolvaz`)}`,
    shop.instagram && `Instagram: ${instagramUrl(shop.instagram)}`,
  ];
  const foot = [`${UYGULAMA_ADI} uygulamasında kayıtlı kuyumcu.`, paylasimImzasi(false)];
  return [facts, links, foot].map((lines) => lines.filter(Boolean).join('\n')).join('\n\n');
}
