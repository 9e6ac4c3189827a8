import { useContext, useState } from 'react';
import type { Animated } from 'react-native';
import { paylasiliyor } from '@/platform/one-share';
import { degerliEylem } from '@/shell/device/review-prompt';
import { AppContext, useApp, useAppValue } from '@/shell/state/use-app';
import { HiddenCard } from '@/ui/picture/hidden-card';
import { shareImage } from '@/ui/picture/share-image';
import { useCardShot } from '@/ui/picture/use-card-shot';
import { BoardCard } from './board-card';
import { ShareButton } from './button';
import { TemplateSheet } from './sheet';
import type { TemplateChoice } from './template';
import { altinMetni } from './texts';

const TITLE = 'Fiyat listesini paylaş';
/** A phone opens no share sheet while another sheet is still closing. */
const CLOSING_MS = 700;

interface Props {
  unfolded: Animated.Value;
  sablon: TemplateChoice;
}

/** Customers share the chamber's card at once; jewelers and the admin choose a template first. */
export function GoldSharing({ unfolded, sablon }: Props) {
  const { role, yayin } = useApp();
  const hasPrices = useAppValue(({ products }) => products.length > 0);
  const { store } = useContext(AppContext)!;
  const { card, drawing, capture } = useCardShot();
  const [sheetOpen, setSheetOpen] = useState(false);
  const stopped = yayin.durum === 'durduruldu';
  if (sheetOpen && (stopped || role === null)) setSheetOpen(false);

  const share = (picture: () => Promise<string>, delayMs?: number) =>
    shareImage({
      capture: picture,
      delayMs,
      title: TITLE,
      // The state of that moment, not of this drawing: publication may stop while the picture is made.
      izinli: () => store.get().yayin.durum !== 'durduruldu',
      metin: () => altinMetni(store.get()),
      paylasildi: degerliEylem,
    });
  const press = () => {
    if (role === null) share(capture);
    else if (!paylasiliyor.get()) setSheetOpen(true);
  };
  const shareFromSheet = (picture: () => Promise<string>) => {
    share(picture, CLOSING_MS);
    setSheetOpen(false);
  };
  return (
    <>
      {!stopped && hasPrices && <ShareButton unfolded={unfolded} spoken={TITLE} onPress={press} />}
      {drawing && (
        <HiddenCard ref={card}>
          <BoardCard sablon={null} dun={null} />
        </HiddenCard>
      )}
      <TemplateSheet
        open={sheetOpen}
        onClose={() => setSheetOpen(false)}
        sablon={sablon}
        onShare={shareFromSheet}
      />
    </>
  );
}
