import { type ReactNode, useRef, useState } from 'react';
import type { ViewInstance } from 'react-native';
import { quietly, sleep, withTimeLimit } from '@/core/base/async';
import type { RehberKuyumcusu } from '@/core/members/types';
import { showAlert } from '@/platform/alert';
import { captureView } from '@/platform/media/capture';
import { shareText } from '@/platform/one-share';
import { useKartFontlari } from '@/ui/picture/fonts';
import { HiddenCard } from '@/ui/picture/hidden-card';
import { shareImage } from '@/ui/picture/share-image';
import { LAYOUT_MS } from '@/ui/picture/use-card-shot';
import { ProfilKarti } from './card';
import { magazaSayfasiBul } from './page-finder';
import { profilMetni } from './text';

const LOGO_WAIT_MS = 3000;

/** Shares a shop's business card. The caller draws `kart` anywhere; without it the text goes instead of the picture. */
export function useProfilPaylas(): { paylas(shop: RehberKuyumcusu): void; kart: ReactNode } {
  const fontsReady = useKartFontlari();
  const [shown, setShown] = useState<RehberKuyumcusu | null>(null);
  const card = useRef<ViewInstance>(null);
  const loadedLogo = useRef<string | undefined>(undefined);
  const endLogoWait = useRef<(() => void) | null>(null);

  async function capture(shop: RehberKuyumcusu) {
    setShown(shop);
    if (shop.logo && shop.logo !== loadedLogo.current) {
      const loaded = new Promise<void>((resolve) => {
        endLogoWait.current = resolve;
      });
      await withTimeLimit(loaded, LOGO_WAIT_MS);
    }
    await sleep(LAYOUT_MS);
    return captureView(card.current);
  }

  function logoYuklendi() {
    loadedLogo.current = shown?.logo;
    endLogoWait.current?.();
  }

  function paylas(shop: RehberKuyumcusu) {
    // Looked for while the user decides.
    const sayfa = magazaSayfasiBul(shop);
    const metin = async () => profilMetni(shop, await sayfa);
    showAlert(
      'Nasıl paylaşılsın?',
      'Kart görsel olarak gider; bilgiler ise tıklanabilir telefon ve yol tarifiyle.',
      [
        { text: 'Vazgeç', style: 'cancel' },
        { text: 'Bilgileri paylaş', onPress: () => quietly(metin().then(shareText)) },
        {
          text: 'Kartı paylaş',
          onPress: () => shareImage({ capture: () => capture(shop), title: 'Kuyumcu kartını paylaş', metin }),
        },
      ],
    );
  }

  const kart =
    shown && fontsReady ? (
      <HiddenCard ref={card}>
        <ProfilKarti shop={shown} logoYuklendi={logoYuklendi} />
      </HiddenCard>
    ) : null;
  return { paylas, kart };
}
