import { artiSayi } from '@/core/base/readers';
import type { FiyatUrunu, YayinDurumu } from '@/core/feed/types';
import { guzelYuvarla, type StoryRakamlari } from '@/core/stories/canvas';

/** All that a story template is drawn from. */
export interface StoryProps extends StoryRakamlari {
  gramSatis: number | null;
  tarih: Date;
}

export function storyPropsKur(input: Omit<StoryProps, 'anaSayi' | 'yuvarlandi'>): StoryProps {
  const count = input.kip === 'aktif' ? input.aktif30g : input.toplam;
  const { sayi, yuvarlandi } = input.yuvarla ? guzelYuvarla(count) : { sayi: count, yuvarlandi: false };
  return { ...input, anaSayi: sayi, yuvarlandi, gramSatis: artiSayi(input.gramSatis) };
}

/** A story calls it today's price, which a stopped board does not have, nor an open one that is `stale` on this phone. */
export function gramSatisi(
  products: readonly FiyatUrunu[],
  yayin: YayinDurumu,
  stale = false,
): number | null {
  if (yayin.durum === 'durduruldu' || (yayin.durum === 'acik' && stale)) return null;
  const find = (wanted: string) => products.find(({ code }) => code === wanted);
  return (find('24_AYAR') ?? find('GRAM_24'))?.satis ?? null;
}
