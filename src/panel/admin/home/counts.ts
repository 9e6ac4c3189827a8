import { sayiYaz } from '@/core/text/numbers';
import { acanlarYazi, eskiOlcumGunu } from '../statistics/history';
import type { AdminOzet } from '../summary/summary';

interface SayiKutusu {
  sayi: string;
  etiket: string;
  /** Measured on an earlier Turkish day. */
  soluk: boolean;
  spoken: string;
}

function kutu(sayi: number | null, etiket: string, eskiGun: string | null = null): SayiKutusu {
  const yazi = sayi === null ? null : sayiYaz(sayi);
  return {
    sayi: yazi ?? '—',
    etiket,
    soluk: eskiGun !== null,
    spoken: `${etiket.replace('\n', ', ')}: ${yazi ?? 'yok'}${eskiGun === null || etiket.includes('ölçümü') ? '' : `, ${eskiGun} ölçümü`}`,
  };
}

/** The header's four boxes. */
export function sayiKutulari(
  { cihaz, bugun, v2, olcum, uye, hikaye }: AdminOzet,
  now = Date.now(),
): SayiKutusu[] {
  const eskiGun = eskiOlcumGunu(olcum ?? now, now);
  const gunluk = v2 ? `son 24 saat${eskiGun === null ? '' : `\n${eskiGun} ölçümü`}` : acanlarYazi(eskiGun);
  return [
    ...[kutu(cihaz, v2 ? 'aylık aktif' : 'kurulum', eskiGun), kutu(bugun, gunluk, eskiGun)].map((box) =>
      olcum === null ? { ...box, etiket: `${box.etiket}\nölçülmedi` } : box,
    ),
    kutu(uye, 'üye'),
    kutu(hikaye, 'hikâye'),
  ];
}
