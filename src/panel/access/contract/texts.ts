import { onayKonusu, sozlesmeTutar } from '@/core/api/jeweler';
import type { UyelikSozlesmesi } from '@/core/api/records';
import { esit } from '@/core/base/equal';
import { unbroken } from '@/core/text/unbroken';

export type Satir = [ad: string, deger: string];

const paketAdi = ({ ek }: UyelikSozlesmesi) => (ek?.paket === 'premium' ? 'Premium' : 'Standart');

/** The yearly fee as it follows a button's label; nothing while there is no text or no fee. */
export const bedelEki = (metin: UyelikSozlesmesi | null | undefined): string =>
  metin && !metin.ek?.bedelTanimsiz ? `  ${unbroken(`·  ${sozlesmeTutar(metin.ek?.bedel)} / yıl`)}` : '';

/** Whether an approval of the one is an approval of the other. */
export const ayniSozlesme = (a: UyelikSozlesmesi, b: UyelikSozlesmesi): boolean =>
  esit(onayKonusu(a), onayKonusu(b));

/** The annex on package and fee. */
export function ekSatirlari(metin: UyelikSozlesmesi): Satir[] {
  const ek = metin.ek ?? {};
  const indirim: Satir[] = ek.indirim ? [['İndirim', `%${String(ek.indirim).replace('.', ',')}`]] : [];
  return [
    ['Paket', paketAdi(metin)],
    ['Liste fiyatı', ek.listeFiyatTanimsiz ? '—' : `${sozlesmeTutar(ek.listeFiyat)} / yıl`],
    ...indirim,
    [
      'Ödenecek',
      ek.bedelTanimsiz ? '—' : `${sozlesmeTutar(ek.bedel)}  (KDV ${ek.kdvDahil ? 'dahil' : 'hariç'})`,
    ],
    ['Ödeme', ek.odeme ?? '—'],
    ['Fiyat sabitleme', ek.fiyatKilidi ?? '—'],
  ];
}

export const ozetSatirlari = (metin: UyelikSozlesmesi): Satir[] => [
  ['Paket', paketAdi(metin)],
  ['Yıllık bedel', sozlesmeTutar(metin.ek?.bedel, metin.ek?.bedelTanimsiz)],
  ['Metin sürümü', String(metin.surum ?? '—')],
];

/** Why the owner is asked again. It says more once the text has come. */
export function nedenMetni(neden: string, metin: UyelikSozlesmesi | undefined): string {
  if (neden === 'paket')
    return `${metin?.ek?.paket === 'premium' ? 'Üyeliğin Premium’a geçti.' : 'Üyelik paketin değişti.'} Yeni paket ve bedel (EK-1) için sözleşmeyi okuyup onaylaman gerekiyor.`;
  if (neden === 'surum')
    return `Üyelik sözleşmesinin metni güncellendi${metin ? ` (sürüm ${metin.surum ?? '—'})` : ''}. Yeni metni okuyup onaylaman gerekiyor.`;
  return 'Kayıtlarımızda üyelik sözleşmesi onayın görünmüyor. Sözleşmeyi okuyup onaylaman gerekiyor.';
}

/** The same, told to an admin who looks on by proxy. */
export function vekilNedenMetni(neden: string): string {
  const sebep =
    neden === 'paket'
      ? 'Üyelik paketi değiştiği için'
      : neden === 'surum'
        ? 'Sözleşme metni güncellendiği için'
        : 'Kayıtta sözleşme onayı olmadığı için';
  return `${sebep} kuyumcudan yeniden onay isteniyor. Onayı kuyumcu kendi hesabıyla verir; vekaleten verilemez.`;
}
