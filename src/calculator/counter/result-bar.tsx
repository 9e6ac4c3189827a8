import { type ReactNode, useEffect, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, Text, View } from 'react-native';
import { hesapTL } from '@/core/bill/amounts';
import { netEtiketi } from '@/core/bill/receipt';
import type { HesapOzeti } from '@/core/bill/types';
import type { YayinEtiketi } from '@/core/text/times';
import { trKucuk } from '@/core/text/turkish';
import { fixed, serif } from '@/core/theme';
import { AMBER, HesapYayinNotu } from '@/savings/publication-note';
import { usePriceLabel } from '@/shell/live/use-price-label';
import { useApp } from '@/shell/state/use-app';
import { Announced } from '@/ui/accessibility/announced';
import { FittingText } from '@/ui/text/fitting-text';
import { IkramAnahtari } from '../controls/treat-switch';
import { hesapOkunan } from '../numbers';

interface Props {
  ozet: HesapOzeti;
  kalemSayisi: number;
  ikramGorunur: boolean;
  ikramAcik: boolean;
  ikramDegistir(): void;
  /** Hears of the row's height. */
  onLayout(event: LayoutChangeEvent): void;
  children: ReactNode;
}

export function ResultBar(props: Props) {
  const { ozet, kalemSayisi, ikramGorunur, ikramAcik, ikramDegistir, onLayout, children } = props;
  const etiket = netEtiketi(ozet, kalemSayisi);
  const net = Math.abs(ozet.net);
  const okunan = `${trKucuk(etiket.replace('✓ ', ''))}: ${kalemSayisi === 0 ? 'kalem yok' : hesapOkunan(net)}`;
  return (
    <View style={[styles.bar, ikramAcik && styles.treats]}>
      <View onLayout={onLayout} style={styles.row}>
        <View accessible aria-label={okunan} testID="result" style={styles.result}>
          <FittingText maxFontSizeMultiplier={1.3} style={styles.label}>
            {etiket}
          </FittingText>
          <FittingText maxFontSizeMultiplier={1.2} style={styles.value}>
            {kalemSayisi === 0 ? '—' : hesapTL(net)}
          </FittingText>
        </View>
        {ikramGorunur && <IkramAnahtari acik={ikramAcik} onPress={ikramDegistir} />}
      </View>
      {children}
      <LastPrice />
    </View>
  );
}

/** On an ordinary return to the app the new prices are there sooner: nothing is to light up for that. */
const FETCH_MS = 1500;

/** The board can't be called current: fresh out of the pocket, or without a connection. */
function LastPrice() {
  const { yayin } = useApp();
  const etiket = usePriceLabel();
  // The notes below say that the publication is paused or closed.
  return etiket && yayin.durum === 'acik' && <LastPriceLabel etiket={etiket} />;
}

/** On the bar's edge: it comes and goes under typing fingers, and so takes no room. */
function LastPriceLabel({ etiket }: { etiket: YayinEtiketi }) {
  const [due, setDue] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setDue(true), FETCH_MS);
    return () => clearTimeout(timer);
  }, []);
  if (!due) return null;
  return (
    <Announced text={etiket.metin} style={styles.last}>
      <Text maxFontSizeMultiplier={1.2} style={styles.lastText}>
        {etiket.metin}
      </Text>
    </Announced>
  );
}

interface NotesProps {
  onLayout(event: LayoutChangeEvent): void;
  ozet: HesapOzeti;
  ikramAcik: boolean;
  /** Some product is offered at the shop's own closed-hours price. */
  isletme: boolean;
}

/** Which prices the account is made of. */
export function PriceNotes({ onLayout, ozet, ikramAcik, isletme }: NotesProps) {
  const ikram =
    ozet.ikramliKalem > 0
      ? `Müşteri lehine ikram ${hesapTL(ozet.ikramToplam)} · fiyatlara dahil`
      : 'Eklenen kalemler ikramlı fiyatla girer';
  return (
    <View onLayout={onLayout}>
      {ikramAcik && (
        <Announced text={ikram}>
          <Text maxFontSizeMultiplier={1.3} style={styles.note}>
            {ikram}
          </Text>
        </Announced>
      )}
      <HesapYayinNotu isletme={isletme} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    zIndex: 1,
    backgroundColor: fixed.bordo2,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: 2,
    borderBottomColor: fixed.gold,
  },
  treats: { borderBottomWidth: 4, borderBottomColor: fixed.goldBright },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  result: { flex: 1 },
  label: { color: fixed.creamDim, fontSize: 11, fontWeight: '800', letterSpacing: 1 },
  value: {
    color: fixed.goldBright,
    fontFamily: serif,
    fontSize: 30,
    fontWeight: '700',
    fontVariant: ['tabular-nums'],
  },
  last: {
    position: 'absolute',
    bottom: -11,
    alignSelf: 'center',
    borderRadius: 10,
    paddingVertical: 2,
    paddingHorizontal: 10,
    backgroundColor: AMBER,
    pointerEvents: 'none',
  },
  lastText: { color: fixed.bordo, fontSize: 12, fontWeight: '800' },
  note: { color: fixed.goldBright, fontSize: 12, fontWeight: '600', marginTop: 2 },
});
