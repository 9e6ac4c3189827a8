// What a gold day sends to other people.
import { kalanGun, tarihMetni } from '@/core/goldday/dates';
import { miktarYaz } from '@/core/goldday/units';
import { SITE_URL, UYGULAMA_ADI } from '@/core/settings';
import { encodeText, whatsappUrl } from '@/core/text/addresses';
import type { AltinGunuGrubu, AltinGunuUyesi } from './group';
import { type AltinGunuTuru, turlar } from './turns';

/** A number of the phone's contacts as WhatsApp takes it; it may be a foreign one. */
export function waNumara(tel?: string | null): string | null {
  // "+90 (0532) …": the country code takes the place of the 0.
  const digits = (tel ?? '')
    .replace(/\D/g, '')
    .replace(/^00/, '')
    .replace(/^900(?=\d{10}$)/, '90');
  const whole = /^0\d{10}$/.test(digits) ? `9${digits}` : /^5\d{9}$/.test(digits) ? `90${digits}` : digits;
  return whole.length >= 11 ? whole : null;
}

/** The chat that reminds a member of his share. Without a number WhatsApp asks whom to write to. */
export function hatirlatmaAdresi(g: AltinGunuGrubu, t: AltinGunuTuru, uye: AltinGunuUyesi, now = Date.now()) {
  const past = t.durum === 'gecti';
  const day = kalanGun(t.tarih, now) === 0 ? 'bugün' : tarihMetni(t.tarih, true, now);
  const lines = [
    `Merhaba ${uye.ad} 🙂`,
    past
      ? `${g.ad} altın günü: ${tarihMetni(t.tarih, false, now)} günüydü, ${t.alan.ad} topladı.`
      : `${g.ad} altın günü: ${day}, ${t.alan.ad} topluyor.`,
    `Kişi başı ${miktarYaz(g.miktar, g.birim)}. ${past ? 'Henüz getirmediysen unutma lütfen!' : 'Unutma lütfen!'}`,
  ];
  return whatsappUrl(waNumara(uye.tel), lines.join('\n'));
}

export const katilimBaglantisi = (kod: string): string => `${SITE_URL}/gun/${encodeText(kod)}`;

export const davetMetni = (ad: string, kod: string): string =>
  `${ad} altın günü takvimi: ${katilimBaglantisi(kod)}\nUygulamada açıp katılırsan sırayı canlı görürsün ve günden bir gün önce hatırlatma alırsın.`;

/** The calendar in words, for when its picture can't be shared. */
export const takvimMetni = (grup: AltinGunuGrubu, now = Date.now()): string =>
  [
    `Altın günü · ${grup.ad}\nKişi başı ${miktarYaz(grup.miktar, grup.birim)}`,
    turlar(grup, now)
      .map(({ tarih, alan }) => `${tarihMetni(tarih, false, now)} · ${alan.ad}`)
      .join('\n'),
    `${UYGULAMA_ADI} uygulamasıyla hazırlandı.`,
  ].join('\n\n');
