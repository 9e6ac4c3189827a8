import type { Animated } from 'react-native';
import { dovizPaylasimSatirlari } from '@/core/currencies';
import { dovizDurumu } from '@/core/rates-document';
import { degerliEylem } from '@/shell/review-prompt';
import { useApp } from '@/shell/use-app';
import { shareImage } from '@/ui/share-image';
import { DovizKarti } from './cards/currency-card';
import { HiddenCard } from './cards/hidden-card';
import { dovizBelgesi, useDoviz } from './rates-store';
import { ShareButton } from './sharing-button';
import { dovizMetni } from './sharing-texts';
import { useCardShot } from './use-card-shot';

const BASLIK = 'Döviz fiyatlarını paylaş';

export function CurrencySharing({ acilim }: { acilim: Animated.Value }) {
  'use no memo'; // which manual rates still count depends on the moment of drawing
  const { role } = useApp();
  const doviz = useDoviz();
  const { kart, ciziliyor, cek } = useCardShot();
  const paylas = () =>
    shareImage({
      resim: cek,
      baslik: BASLIK,
      // Judged at that moment: rates that were fresh when the button was drawn may have grown stale.
      metin: () => dovizMetni(dovizDurumu(dovizBelgesi.get(), Date.now()), role),
      paylasildi: degerliEylem,
    });
  const satirVar = dovizPaylasimSatirlari(doviz.kurlar, doviz.elle, Date.now()).length > 0;
  return (
    <>
      {satirVar && <ShareButton acilim={acilim} okunan={BASLIK} bas={paylas} />}
      {ciziliyor && (
        <HiddenCard ref={kart}>
          <DovizKarti {...doviz} />
        </HiddenCard>
      )}
    </>
  );
}
