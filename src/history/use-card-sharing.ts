import { useContext, useRef } from 'react';
import type { ViewInstance } from 'react-native';
import { captureView } from '@/platform/media/capture';
import { paylasiliyor } from '@/platform/one-share';
import { imzali, paylasabilirMi } from '@/prices/sharing/texts';
import { degerliEylem } from '@/shell/device/review-prompt';
import type { AppDegerleri } from '@/shell/state/app-state';
import { AppContext, useAppValue } from '@/shell/state/use-app';
import { shareImage } from '@/ui/picture/share-image';
import { useStore } from '@/ui/use-store';

const durdu = ({ yayin }: AppDegerleri) => yayin.durum === 'durduruldu';

/** Shares a card that lies ready for as long as sharing is offered: a jeweler's logo has arrived by then. */
export function useCardSharing() {
  const { store } = useContext(AppContext)!;
  const card = useRef<ViewInstance>(null);
  const offered = useAppValue((app) => paylasabilirMi(app) && !durdu(app));
  const busy = useStore(paylasiliyor);
  /** `lines` are sent when the picture can't be. */
  const share = (title: string, lines: string[]) => {
    shareImage({
      capture: () => captureView(card.current),
      title,
      // The state of that moment, not of this drawing: publication may stop while the picture is made.
      izinli: () => !durdu(store.get()),
      metin: () => imzali(lines, store.get().role),
      paylasildi: degerliEylem,
    });
  };
  return { card, offered, busy, share };
}
