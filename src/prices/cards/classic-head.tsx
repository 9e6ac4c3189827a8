import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { gorsel } from '@/core/api/images';
import { filledText } from '@/core/base/readers';
import { ODA_KAYNAK_IKI_SATIR } from '@/core/feed/feed';
import { UYGULAMA_ADI } from '@/core/settings';
import { fixed, serif } from '@/core/theme';
import { Yazi } from '@/ui/picture/text';
import { ChamberHead, TopBand } from './classic-frame';
import type { FiyatKartiVerisi } from './data';
import { kimlik } from './rules';
import { WholeName } from './whole-name';

interface Props extends Pick<FiyatKartiVerisi, 'jeweler' | 'logoYuklendi'> {
  zaman: string;
  /** In capitals: what kind of price it is while publication is not open. */
  etiket?: string | null;
  /** A jeweler's card names the chamber as the source of its prices. */
  odadan?: boolean;
}

/** The top of a classic card: the jeweler's, or the chamber's without one. */
export function ClassicHead(props: Props) {
  return (
    <TopBand>
      {props.jeweler ? <ShopHead {...props} /> : <ChamberHead zaman={props.zaman} />}
      {props.etiket && (
        <View style={styles.hap}>
          <Yazi style={styles.etiket}>{props.etiket}</Yazi>
        </View>
      )}
    </TopBand>
  );
}

function ShopHead({ jeweler, zaman, odadan, logoYuklendi }: Props) {
  const logo = gorsel(filledText(jeweler?.logo), 200);
  return (
    <>
      <View style={styles.adSatiri}>
        {logo && <Logo key={logo} adres={logo} yuklendi={logoYuklendi} />}
        <WholeName ad={kimlik(jeweler).ad} enKucuk={0.6} sigan={28} style={styles.ad} />
        {odadan && (
          <Yazi numberOfLines={2} style={styles.kaynak}>
            {ODA_KAYNAK_IKI_SATIR}
          </Yazi>
        )}
      </View>
      <Yazi style={styles.marka}>{UYGULAMA_ADI}</Yazi>
      <Yazi style={styles.saat}>{zaman}</Yazi>
    </>
  );
}

/** Shows nothing until the picture is there: on a card that is sent without it, a blank disc would stay. */
function Logo({ adres, yuklendi }: { adres: string; yuklendi?: () => void }) {
  const [gorunur, setGorunur] = useState(false);
  const goster = () => {
    setGorunur(true);
    yuklendi?.();
  };
  return (
    <Image
      source={{ uri: adres }}
      fadeDuration={0}
      onLoad={goster}
      style={[styles.logo, !gorunur && styles.gizli]}
    />
  );
}

const styles = StyleSheet.create({
  adSatiri: { alignSelf: 'stretch', justifyContent: 'center', minHeight: 64, paddingHorizontal: 70 },
  logo: {
    position: 'absolute',
    left: 0,
    top: '50%',
    width: 64,
    height: 64,
    marginTop: -32,
    borderRadius: 32,
    backgroundColor: '#ffffff',
  },
  gizli: { opacity: 0 },
  ad: { fontFamily: serif, fontSize: 27, color: fixed.cream, textAlign: 'center' },
  kaynak: {
    marginTop: 3,
    fontFamily: serif,
    fontSize: 12,
    lineHeight: 16,
    fontStyle: 'italic',
    color: fixed.creamDim,
    textAlign: 'center',
  },
  marka: { marginTop: 10, fontSize: 11, letterSpacing: 2.4, color: fixed.goldBright, textAlign: 'center' },
  saat: { marginTop: 4, fontSize: 9.5, color: fixed.creamDim, textAlign: 'center' },
  hap: {
    marginTop: 10,
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: fixed.gold,
    borderRadius: 99,
  },
  etiket: { fontSize: 9.5, fontWeight: '800', letterSpacing: 1.2, color: fixed.goldBright },
});
