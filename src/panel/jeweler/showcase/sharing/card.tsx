import type { Ref } from 'react';
import { Image, StyleSheet, View, type ViewInstance } from 'react-native';
import { urunCanliFiyat } from '@/core/api/public';
import { miktarYazisi, urunFotolari, type VitrinUrunu } from '@/core/members/showcase';
import { UYGULAMA_ADI } from '@/core/settings';
import { formatTL } from '@/core/text/numbers';
import { fixed, serif } from '@/core/theme';
import { usePriceLabel } from '@/shell/live/use-price-label';
import { useApp } from '@/shell/state/use-app';
import { FittingYazi, Yazi } from '@/ui/picture/text';

interface Props {
  urun: VitrinUrunu;
  ref: Ref<ViewInstance>;
  /** The photo has loaded, or never will. */
  onPhoto: () => void;
}

export function ProductShareCard({ urun, ref, onPhoto }: Props) {
  const { jeweler, products } = useApp();
  const canli = urunCanliFiyat(urun, products);
  const etiket = usePriceLabel();
  const [photo] = urunFotolari(urun);
  return (
    <View ref={ref} collapsable={false} style={styles.card}>
      <Yazi style={styles.shop}>{jeweler?.name ?? ''}</Yazi>
      <View style={styles.photo}>
        {photo ? (
          <Image
            source={{ uri: photo }}
            // Android would still be fading it in when the picture is taken.
            fadeDuration={0}
            onLoad={onPhoto}
            onError={onPhoto}
            style={StyleSheet.absoluteFill}
          />
        ) : (
          <Yazi style={styles.ring}>💍</Yazi>
        )}
      </View>
      <Yazi style={styles.name}>{urun.name}</Yazi>
      {canli === null ? (
        !!urun.price && <Yazi style={[styles.price, styles.note]}>{urun.price}</Yazi>
      ) : (
        <>
          <FittingYazi style={styles.price}>{formatTL(canli)}</FittingYazi>
          {etiket && <Yazi style={styles.detail}>{etiket.metin}</Yazi>}
        </>
      )}
      {!!urun.gram && <Yazi style={styles.detail}>{`⚖\uFE0F ${miktarYazisi(urun)}`}</Yazi>}
      <Yazi style={styles.app}>{UYGULAMA_ADI}</Yazi>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: 300,
    gap: 6,
    borderWidth: 2,
    borderColor: fixed.gold,
    padding: 18,
    backgroundColor: fixed.bordo,
  },
  shop: { fontFamily: serif, fontSize: 18, fontWeight: '700', textAlign: 'center', color: fixed.goldBright },
  photo: {
    width: 260,
    height: 200,
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: 6,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: fixed.cream,
  },
  ring: { fontSize: 64 },
  name: { fontSize: 16, fontWeight: '700', textAlign: 'center', color: fixed.cream },
  price: { fontFamily: serif, fontSize: 27, fontWeight: '700', textAlign: 'center', color: fixed.goldBright },
  note: { fontSize: 18 },
  detail: { fontSize: 13, textAlign: 'center', color: fixed.creamDim },
  app: {
    marginTop: 8,
    borderTopWidth: 1,
    borderTopColor: fixed.bordoMid,
    paddingTop: 10,
    fontSize: 11,
    letterSpacing: 0.6,
    textAlign: 'center',
    color: fixed.gold,
  },
});
