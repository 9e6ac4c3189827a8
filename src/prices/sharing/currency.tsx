import type { Animated } from 'react-native';
import { dovizPaylasimSatirlari } from '@/core/rates/currencies';
import { dovizDurumu } from '@/core/rates/document';
import { DovizKarti } from '@/prices/cards/currency-card';
import { degerliEylem } from '@/shell/device/review-prompt';
import { dovizBelgesi, useDoviz } from '@/shell/live/rates-store';
import { useApp } from '@/shell/state/use-app';
import { HiddenCard } from '@/ui/picture/hidden-card';
import { shareImage } from '@/ui/picture/share-image';
import { useCardShot } from '@/ui/picture/use-card-shot';
import { useNow } from '@/ui/use-now';
import { ShareButton } from './button';
import { dovizMetni } from './texts';

const TITLE = 'Döviz fiyatlarını paylaş';

export function CurrencySharing({ unfolded }: { unfolded: Animated.Value }) {
  const { role } = useApp();
  const doviz = useDoviz();
  const { card, drawing, capture } = useCardShot();
  const share = () =>
    shareImage({
      capture,
      title: TITLE,
      // Judged at that moment: rates that were fresh when the button was drawn may have grown stale.
      metin: () => dovizMetni(dovizDurumu(dovizBelgesi.get(), Date.now()), role),
      paylasildi: degerliEylem,
    });
  const hasRows = dovizPaylasimSatirlari(doviz.kurlar, doviz.elle, useNow()).length > 0;
  return (
    <>
      {hasRows && <ShareButton unfolded={unfolded} spoken={TITLE} onPress={share} />}
      {drawing && (
        <HiddenCard ref={card}>
          <DovizKarti {...doviz} />
        </HiddenCard>
      )}
    </>
  );
}
