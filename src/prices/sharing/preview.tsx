import { useEffect, useRef, useState } from 'react';
import type { ViewInstance } from 'react-native';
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
export type Preview = { state: 'waiting' | 'failed' } | { state: 'ready'; uri: string };

export const WAITING: Preview = { state: 'waiting' };
/** Width over height of a usual card. */
export const FIRST_RATIO = KART_W / 620;

interface Props {
  sablon: string | null;
  onPreview: (preview: Preview) => void;
  onRatio: (ratio: number) => void;
}

/** Draws the card out of sight and takes its picture anew whenever something on it changes. */
export function PreviewedCard({ sablon, onPreview, onRatio }: Props) {
  const fonts = useKartFontlari();
  const dun = useDunkuKapanis();
  const pano = useBoardCard();
  const card = useRef<ViewInstance>(null);
  // A picture taken before the shop's logo was drawn lacks it.
  const [logo, setLogo] = useState(0);

  useEffect(() => {
    onPreview(WAITING);
    if (!fonts) return;
    let current = true;
    const capture = async () => {
      const uri = await withTimeLimit(captureView(card.current), CAPTURE_LIMIT_MS).catch(() => null);
      if (!current) return;
      if (uri === null || uri === TIMED_OUT) return onPreview({ state: 'failed' });
      onPreview({ state: 'ready', uri });
      const { width, height } = await pictureSize(uri);
      if (current && width > 0 && height > 0) onRatio(width / height);
    };
    const timer = setTimeout(() => quietly(capture()), LAYOUT_MS);
    return () => {
      current = false;
      clearTimeout(timer);
    };
  }, [
    fonts,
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
    <HiddenCard ref={card}>
      <FiyatKarti {...pano} sablon={sablon} dun={dun} logoYuklendi={() => setLogo((n) => n + 1)} />
    </HiddenCard>
  );
}
