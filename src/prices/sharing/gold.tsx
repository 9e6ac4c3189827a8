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

const BASLIK = 'Fiyat listesini paylaş';
/** A phone opens no share sheet while another sheet is still closing. */
const KAPANMA_MS = 700;

interface Props {
  acilim: Animated.Value;
  sablon: TemplateChoice;
}

/** Customers share the chamber's card at once; jewelers and the admin choose a template first. */
export function GoldSharing({ acilim, sablon }: Props) {
  const { role, yayin } = useApp();
  const fiyatVar = useAppValue(({ products }) => products.length > 0);
  const { store } = useContext(AppContext)!;
  const { card, drawing, capture } = useCardShot();
  const [sayfaAcik, setSayfaAcik] = useState(false);
  const durdu = yayin.durum === 'durduruldu';
  if (sayfaAcik && (durdu || role === null)) setSayfaAcik(false);

  const paylas = (resim: () => Promise<string>, delayMs?: number) =>
    shareImage({
      capture: resim,
      delayMs,
      title: BASLIK,
      // The state of that moment, not of this drawing: publication may stop while the picture is made.
      izinli: () => store.get().yayin.durum !== 'durduruldu',
      metin: () => altinMetni(store.get()),
      paylasildi: degerliEylem,
    });
  const bas = () => {
    if (role === null) paylas(capture);
    else if (!paylasiliyor.get()) setSayfaAcik(true);
  };
  const sablonluPaylas = (resim: () => Promise<string>) => {
    paylas(resim, KAPANMA_MS);
    setSayfaAcik(false);
  };
  return (
    <>
      {!durdu && fiyatVar && <ShareButton acilim={acilim} okunan={BASLIK} bas={bas} />}
      {drawing && (
        <HiddenCard ref={card}>
          <BoardCard sablon={null} dun={null} />
        </HiddenCard>
      )}
      <TemplateSheet
        acik={sayfaAcik}
        kapat={() => setSayfaAcik(false)}
        sablon={sablon}
        paylas={sablonluPaylas}
      />
    </>
  );
}
