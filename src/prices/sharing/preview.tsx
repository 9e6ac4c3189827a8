import { useEffect, useRef, useState } from 'react';
import type { View } from 'react-native';
import { quietly, TIMED_OUT, withTimeLimit } from '@/core/base/async';
import { captureView, pictureSize } from '@/platform/media/capture';
import { FiyatKarti } from '@/prices/cards/price-card';
import { useDunkuKapanis } from '@/shell/live/yesterday-closings';
import { useKartFontlari } from '@/ui/picture/fonts';
import { HiddenCard } from '@/ui/picture/hidden-card';
import { CAPTURE_LIMIT_MS } from '@/ui/picture/share-image';
import { KART_W } from '@/ui/picture/text';
import { LAYOUT_MS } from '@/ui/picture/use-card-shot';
import { useBoardCard } from './board-card';

/** The picture of the card as it is now: on its way, there, or not to be had. */
export type Preview = { durum: 'bekliyor' | 'olmadi' } | { durum: 'hazir'; adres: string };

export const BEKLIYOR: Preview = { durum: 'bekliyor' };
/** Width over height of a usual card. */
export const ILK_ORAN = KART_W / 620;

interface Props {
  sablon: string | null;
  onPreview: (onizleme: Preview) => void;
  onRatio: (oran: number) => void;
}

/** Draws the card out of sight and takes its picture anew whenever something on it changes. */
export function PreviewedCard({ sablon, onPreview, onRatio }: Props) {
  const fontlar = useKartFontlari();
  const dun = useDunkuKapanis();
  const pano = useBoardCard();
  const kart = useRef<View>(null);
  // A picture taken before the shop's logo was drawn lacks it.
  const [logo, setLogo] = useState(0);

  useEffect(() => {
    onPreview(BEKLIYOR);
    if (!fontlar) return;
    let guncel = true;
    const cek = async () => {
      const adres = await withTimeLimit(captureView(kart.current), CAPTURE_LIMIT_MS).catch(() => null);
      if (!guncel) return;
      if (adres === null || adres === TIMED_OUT) return onPreview({ durum: 'olmadi' });
      onPreview({ durum: 'hazir', adres });
      const { width, height } = await pictureSize(adres);
      if (guncel && width > 0 && height > 0) onRatio(width / height);
    };
    const sayac = setTimeout(() => quietly(cek()), LAYOUT_MS);
    return () => {
      guncel = false;
      clearTimeout(sayac);
    };
  }, [
    fontlar,
    sablon,
    dun,
    logo,
    pano.products,
    pano.lastUpdate,
    pano.updatedAtIso,
    pano.durumEtiketi,
    pano.jeweler,
    pano.odaKaynakli,
  ]);

  return (
    <HiddenCard ref={kart}>
      <FiyatKarti {...pano} sablon={sablon} dun={dun} logoYuklendi={() => setLogo((n) => n + 1)} />
    </HiddenCard>
  );
}
