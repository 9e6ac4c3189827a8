import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { UYGULAMA_ADI } from '@/core/settings';
import { fixed, serif } from '@/core/theme';
import { KART_W, Yazi } from '@/ui/picture/text';
import { ortak, useIndirAltYazi } from './pieces';
import { bolunmez } from './rules';

// The chamber's own look, burgundy and gold on cream: the frame of the first price template and of the currency card.

export function ClassicCard({ children }: { children: ReactNode }) {
  return <View style={styles.kart}>{children}</View>;
}

export function TopBand({ children }: { children: ReactNode }) {
  return <View style={styles.ustBant}>{children}</View>;
}

/** The head of a card that speaks for the chamber. */
export function ChamberHead({ zaman }: { zaman: string }) {
  return (
    <>
      <Yazi style={styles.uygulama}>{UYGULAMA_ADI}</Yazi>
      <Yazi style={styles.zaman}>{zaman}</Yazi>
    </>
  );
}

export function ColumnHeads() {
  return (
    <View style={styles.basliklar}>
      <View style={ortak.bos} />
      <Yazi style={[styles.sutun, styles.baslik]}>ALIŞ</Yazi>
      <Yazi style={[styles.sutun, styles.baslik]}>SATIŞ</Yazi>
    </View>
  );
}

interface SatirProps {
  sira: number;
  ad: string;
  /** A second, smaller line under the name. */
  alt?: string;
  alis: string | null;
  /** Stands in the place of a buy price that is missing. */
  alisNotu?: string | null;
  satis: string;
}

export function ClassicRow({ sira, ad, alt, alis, alisNotu, satis }: SatirProps) {
  return (
    <View style={[styles.satir, sira % 2 === 1 && styles.golgeli]}>
      <View style={ortak.bos}>
        <Yazi style={styles.ad}>{bolunmez(ad)}</Yazi>
        {alt && <Yazi style={styles.alt}>{alt}</Yazi>}
      </View>
      <Yazi style={alis === null ? styles.not : [ortak.rakam, styles.sutun, styles.fiyat]}>
        {alis ?? alisNotu ?? '—'}
      </Yazi>
      <Yazi style={[ortak.rakam, styles.sutun, styles.fiyat]}>{satis}</Yazi>
    </View>
  );
}

export function FootBand({ not }: { not: string }) {
  const indir = useIndirAltYazi();
  return (
    <View style={styles.altBant}>
      <Yazi style={styles.dipnot}>{not}</Yazi>
      {indir && (
        <>
          <Yazi style={styles.indirBaslik}>UYGULAMAYI İNDİR</Yazi>
          <Yazi numberOfLines={1} style={styles.indir}>
            {indir}
          </Yazi>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  kart: { width: KART_W, backgroundColor: '#fbf8f3' },
  ustBant: {
    alignItems: 'center',
    paddingVertical: 18,
    paddingHorizontal: 20,
    backgroundColor: fixed.bordo,
    borderBottomWidth: 3,
    borderBottomColor: fixed.gold,
  },
  uygulama: { fontFamily: serif, fontSize: 19, color: fixed.cream, textAlign: 'center' },
  zaman: { marginTop: 6, fontSize: 10, letterSpacing: 2, color: fixed.goldBright, textAlign: 'center' },

  basliklar: { flexDirection: 'row', paddingVertical: 6, paddingHorizontal: 18 },
  sutun: { minWidth: 96, textAlign: 'right' },
  baslik: { fontSize: 9, letterSpacing: 1.4, color: '#94777e', right: -1.4 },
  satir: { flexDirection: 'row', alignItems: 'center', paddingVertical: 10, paddingHorizontal: 18 },
  golgeli: { backgroundColor: '#f5eee5' },
  ad: { fontSize: 14, fontWeight: '700', color: fixed.bordo },
  alt: { marginTop: 2, fontSize: 9.5, color: '#94777e' },
  fiyat: { fontSize: 14, fontWeight: '700', color: '#1c1c1c' },
  not: {
    width: 96,
    fontSize: 9,
    lineHeight: 12,
    fontStyle: 'italic',
    color: '#71585d',
    textAlign: 'right',
  },

  altBant: { gap: 6, paddingVertical: 12, paddingHorizontal: 18, backgroundColor: fixed.bordo },
  dipnot: { fontSize: 9, color: fixed.creamDim, textAlign: 'center' },
  indirBaslik: {
    fontSize: 8,
    fontWeight: '700',
    letterSpacing: 1.4,
    color: fixed.creamDim,
    textAlign: 'center',
  },
  indir: { fontSize: 11, fontWeight: '700', color: fixed.goldBright, textAlign: 'center' },
});
