import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { KuyumcuProfili } from '@/core/members/types';
import { UYGULAMA_ADI } from '@/core/settings';
import { faded, fixed, serif } from '@/core/theme';
import { SharePill } from '@/history/share-pill';
import { useCardSharing } from '@/history/use-card-sharing';
import { ClassicCard } from '@/prices/cards/classic-frame';
import { FiyatKarti } from '@/prices/cards/price-card';
import { urunMetni } from '@/prices/sharing/texts';
import { useApp } from '@/shell/state/use-app';
import { HiddenCard } from '@/ui/picture/hidden-card';
import { FittingYazi } from '@/ui/picture/text';
import { type GecmisTahtasi, tahtaAdi, tahtaDamgasi } from './board';

export interface GecmisPaylasimi {
  goster: boolean;
  paylasiliyor: boolean;
  paylas(): void;
  /** The button's spoken label. */
  etiket: string;
  /** The hidden card, for the screen to place among its views. */
  kart: ReactNode;
}

export function useGecmisPaylas(tahta: GecmisTahtasi | null): GecmisPaylasimi {
  const { jeweler, kuyumcuMu } = useApp();
  const { card, offered, busy, share } = useCardSharing();
  const goster = offered && tahta !== null && tahta.products.length > 0;
  return {
    goster,
    paylasiliyor: busy,
    paylas: () => {
      if (!goster) return;
      share('Geçmiş fiyatları paylaş', [
        `${UYGULAMA_ADI} — ${tahtaAdi(tahta)} fiyatları (${tahtaDamgasi(tahta)})`,
        ...tahta.products.map(urunMetni),
      ]);
    },
    etiket: tahta ? `${tahtaAdi(tahta)} fiyatlarını paylaş` : '',
    kart: goster ? (
      <HiddenCard ref={card}>
        <GecmisKarti tahta={tahta} jeweler={kuyumcuMu ? jeweler : null} />
      </HiddenCard>
    ) : null,
  };
}

export function GecmisPaylasDugmesi({ pay }: { pay: GecmisPaylasimi }) {
  if (!pay.goster) return null;
  return (
    <SharePill spoken={pay.etiket} busy={pay.paylasiliyor} dim={{ pressed: 0.6 }} onPress={pay.paylas} />
  );
}

/** The usual price card under a band that says whose day it is, so that nobody takes it for today's. */
export function GecmisKarti({ tahta, jeweler }: { tahta: GecmisTahtasi; jeweler: KuyumcuProfili | null }) {
  return (
    <ClassicCard>
      <View style={styles.band}>
        <FittingYazi minScale={0.7} style={styles.title}>{`${tahtaAdi(tahta)} fiyatları`}</FittingYazi>
      </View>
      <FiyatKarti
        sablon="orijinal"
        products={tahta.products}
        lastUpdate={tahtaDamgasi(tahta)}
        jeweler={jeweler}
        durumEtiketi={null}
      />
    </ClassicCard>
  );
}

const styles = StyleSheet.create({
  band: {
    paddingVertical: 14,
    paddingHorizontal: 20,
    backgroundColor: fixed.bordo2,
    borderBottomWidth: 1,
    borderBottomColor: faded(fixed.gold, 0.45),
  },
  title: { fontFamily: serif, fontSize: 25, color: fixed.goldBright, textAlign: 'center' },
});
