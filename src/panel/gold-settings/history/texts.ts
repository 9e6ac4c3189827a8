import { kendi } from '@/core/base/readers';
import type { AltinAyarGecmisKaydi } from '@/core/gold/replies/history';
import { type AltinAyarDurumu, hemenYayinlanir } from '@/core/gold/replies/status';
import { saatYaz, tl } from '@/core/gold/texts';
import type { FiyatCifti } from '@/core/gold/types';
import { dotted } from '@/core/text/joined';
import { gecmisTurAdi } from '../view/main/history';

const RESULTS = { yapildi: 'eşitlendi', 'degisiklik-yok': 'değişiklik yok', atlandi: 'atlandı' };

/** A mode that a newer server has added shows as it came. */
const named = (table: Record<string, string>) => (mod: string) => kendi(table, mod) ?? mod;

export const modeLine = named({
  oda: 'oda yayında',
  kendi: 'kendi kaynağımız yayında',
  manuel: 'manuel fiyat yayında',
});
const sourceName = named({ oda: 'Oda', kendi: 'Kendi kaynağımız', manuel: 'Manuel' });
const modeName = named({ oda: 'oda', kendi: 'kendi kaynağımız', manuel: 'manuel fiyat' });

export function badgeText({ tur, sonuc = '' }: AltinAyarGecmisKaydi): string {
  const result = tur === 'oto' ? kendi(RESULTS, sonuc) : undefined;
  return result ? `${gecmisTurAdi(tur)} · ${result}` : gecmisTurAdi(tur);
}

export const caption = ({ zaman, kim }: AltinAyarGecmisKaydi, rol: string, now: number): string =>
  dotted(saatYaz(zaman, now), kim?.ad, rol === 'super' && kim?.tur === 'kuyumcu' && 'kuyumcu');

export const switchLine = ({
  once = '—',
  sonra = '—',
  gerekce,
}: NonNullable<AltinAyarGecmisKaydi['kaynak']>): string =>
  `${sourceName(once)} → ${sourceName(sonra)}${gerekce ? ` · ${gerekce}` : ''}`;

export const pairText = ({ alis, satis }: FiyatCifti): string =>
  alis === null ? tl(satis) : `${tl(alis)} / ${tl(satis)}`;

export function undoQuestion({ mod: then }: AltinAyarGecmisKaydi, durum: AltinAyarDurumu | null): string {
  const mod = durum?.mod ?? 'oda';
  if (mod === 'oda')
    return 'Önceki liste yeniden geçerli olur. Oda yayında olduğu için müşteri fiyatı değişmez.';
  const since =
    then && then !== mod
      ? `Bu değişiklik ${modeName(then)} yayındayken yapılmıştı; şimdi ${modeLine(mod)}. `
      : '';
  const when = durum && !hemenYayinlanir(durum) ? 'piyasa açılınca' : '1 dk içinde';
  return `${since}Önceki liste ${when} bütün kullanıcılara yayınlanır.`;
}

export const replaceDraftQuestion = (changedProducts: number): string =>
  `Henüz kaydetmediğiniz değişiklikler var (${changedProducts > 0 ? `${changedProducts} ürün` : 'sabit farklar / yuvarlama'}). Bu kaydın listesi taslağa alınırsa onlar silinir.`;
