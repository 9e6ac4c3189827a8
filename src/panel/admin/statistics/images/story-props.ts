import { positiveNumber } from '@/core/base/readers';
import type { FiyatUrunu } from '@/core/feed/types';
import type { YayinEtiketi } from '@/core/text/times';
import { guzelYuvarla, type StoryRakamlari } from '@/ui/picture/canvas';

/** All that a story template is drawn from. */
export interface StoryProps extends StoryRakamlari {
  gramSatis: number | null;
  tarih: Date;
}

export function storyPropsKur(input: Omit<StoryProps, 'anaSayi' | 'yuvarlandi'>): StoryProps {
  const count = input.kip === 'aktif' ? input.aktif30g : input.toplam;
  const { sayi, yuvarlandi } = input.yuvarla ? guzelYuvarla(count) : { sayi: count, yuvarlandi: false };
  return { ...input, anaSayi: sayi, yuvarlandi, gramSatis: positiveNumber(input.gramSatis) };
}

/** A story calls it today's price: that of a current board, or of one that closed today. `etiket` says which it is. */
export function gramSatisi(products: readonly FiyatUrunu[], etiket: YayinEtiketi | null): number | null {
  if (etiket && !etiket.bugun) return null;
  const find = (wanted: string) => products.find(({ code }) => code === wanted);
  return (find('24_AYAR') ?? find('GRAM_24'))?.satis ?? null;
}
