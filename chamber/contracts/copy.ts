/*
 * Turns one stored approval into a complete HTML page. `approvedCopy` reads only what was kept
 * with the approval, so later changes to price, package or version don't show in it; `line`
 * escapes the values on their way into the markup.
 */
import { sozlesmeTutar } from '@/core/api/jeweler';
import { TR_OFFSET_MS } from '@/core/base/clock';
import { escapeHtml, page } from '../site/page';
import type { Approval } from './contracts';

const line = (name: string, value: unknown) => `<p><b>${name}:</b> ${escapeHtml(value)}</p>`;

/** The contract as it was approved, in a page that needs nothing beside itself. */
export function approvedCopy({ at, ip, text: { uyeAd, surum, ek, maddeler, firmaUnvan } }: Approval) {
  // `toISOString` prints UTC, so the instant is first moved by the Turkish offset; the pattern
  // then drops seconds and zone: 2026-12-10T18:40:00.000Z becomes 10.12.2026 18:40.
  const time = new Date(Date.parse(at) + TR_OFFSET_MS)
    .toISOString()
    .replace(/^(\d+)-(\d+)-(\d+)T(\d+:\d+).*/, '$3.$2.$1 $4');
  const articles = maddeler.map(
    ({ baslik, fikralar }, index) =>
      `<h2>MADDE ${index + 1} · ${escapeHtml(baslik)}</h2><ol>${fikralar.map((fikra) => `<li>${escapeHtml(fikra)}</li>`).join('')}</ol>`,
  );
  const body = [
    line('Üye', uyeAd),
    line('Düzenleyen', firmaUnvan),
    line('Onay', `${time} · sürüm ${surum} · IP ${ip}`),
    '<h2>EK-1 · PAKET VE BEDEL</h2>',
    line('Paket', ek.paket === 'premium' ? 'Premium' : 'Standart'),
    line('Liste fiyatı', sozlesmeTutar(ek.listeFiyat)),
    ek.indirim ? line('İndirim', `%${ek.indirim}`) : '',
    line(
      'Yıllık bedel',
      ek.bedelTanimsiz ? '—' : `${sozlesmeTutar(ek.bedel)} (KDV ${ek.kdvDahil ? 'dahil' : 'hariç'})`,
    ),
    line('Ödeme', ek.odeme),
    line('Fiyat sabitleme', ek.fiyatKilidi),
    ...articles,
  ];
  return page('Kuyumcu Üyelik Sözleşmesi', body.join('\n'), { style: 'h2{margin-top:1.6rem}' });
}
