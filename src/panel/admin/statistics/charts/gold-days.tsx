import type { PlainRecord } from '@/core/base/readers';
import { sayiYaz } from '@/core/text/numbers';
import { adet } from '../history';
import { IstatistikSatir } from '../pieces';

export function AltinGunuSatirlari({ ag }: { ag: PlainRecord }) {
  // A day joined through a link was set up on another phone, and is counted there.
  const setUp = adet(ag.gun) - adet(ag.katilinan);
  return (
    <>
      <IstatistikSatir etiket="👥 Kullanan cihaz" deger={String(adet(ag.cihaz))} />
      <IstatistikSatir etiket="📅 Kurulan gün (toplam)" deger={String(setUp)} />
      <IstatistikSatir etiket="🔗 Ortak grup" deger={String(adet(ag.kurulan))} />
      <IstatistikSatir etiket="✋ Bağlantıyla katılan" deger={String(adet(ag.katilinan))} />
      <IstatistikSatir etiket="🎲 Kura ile kurulan" deger={String(adet(ag.kura))} />
      <IstatistikSatir
        etiket="Ortalama kişi / gün"
        deger={setUp > 0 ? sayiYaz(adet(ag.uye) / setUp, { enAz: 1, binlik: false }) : '—'}
      />
    </>
  );
}
