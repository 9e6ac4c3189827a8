import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Svg, { Defs, LinearGradient, Polyline, Rect, Stop } from 'react-native-svg';
import type { GununOzeti } from '@/core/stories/feed';
import { trBuyuk } from '@/core/text/turkish';
import { faded, fixed, serif } from '@/core/theme';
import { useApp } from '@/shell/state/use-app';
import { BoundedText } from '@/ui/text/bounded-text';
import { FittingText } from '@/ui/text/fitting-text';
import { useToday } from '@/ui/use-now';
import { useGradientId } from '../ring';
import { MAX_SCALE } from './sizes';
import { fmt, sparklinePoints, summaryTexts } from './texts';

/** What the page needs between the phone's bars with its line chart. */
const SHORT = 640;

const COINS = ['CEYREK', 'YARIM', 'ATA'];

/** How gold went on one day. */
export function OzetSayfa({ ozet, ust }: { ozet: GununOzeti; ust: number }) {
  const { yayin } = useApp();
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  // Below the page stands a button.
  const short = height - ust - bottom < SHORT;
  const { heading, sentence, gram } = summaryTexts(ozet, yayin.durum, useToday());
  const points = sparklinePoints(ozet.seri);
  const coins = COINS.flatMap((code) => ozet.urunler.find(({ id }) => id === code) ?? []);
  return (
    <View style={styles.page}>
      <Ground />
      <View style={{ paddingTop: ust + 84, paddingHorizontal: 22 }}>
        <Text maxFontSizeMultiplier={MAX_SCALE} style={styles.heading}>
          {heading}
        </Text>
        <BoundedText role="heading" maxFontSizeMultiplier={1.1} style={styles.sentence}>
          {sentence}
        </BoundedText>
        {gram && (
          <>
            <Text allowFontScaling={false} style={[styles.price, short && styles.smallPrice]}>
              {gram.price}
              <Text style={styles.lira}> ₺</Text>
            </Text>
            <BoundedText maxFontSizeMultiplier={MAX_SCALE} style={styles.caption}>
              {gram.caption}
            </BoundedText>
          </>
        )}
        {points && !short && (
          <View style={styles.line}>
            <Svg width="100%" height={64} viewBox="0 0 300 64" preserveAspectRatio="none">
              <Polyline
                points={points}
                fill="none"
                stroke={fixed.goldBright}
                strokeWidth={2.4}
                strokeLinejoin="round"
              />
            </Svg>
          </View>
        )}
        <View style={styles.coins}>
          {coins.map((coin) => (
            <Coin key={coin.id} {...coin} />
          ))}
        </View>
      </View>
    </View>
  );
}

function Ground() {
  const id = useGradientId('oz');
  return (
    <Svg
      width="100%"
      height="100%"
      viewBox="0 0 100 100"
      preserveAspectRatio="none"
      style={StyleSheet.absoluteFill}
    >
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="0.6" y2="1">
          <Stop offset={0} stopColor={fixed.bordoMid} />
          <Stop offset={0.5} stopColor={fixed.bordo} />
          <Stop offset={1} stopColor="#23080d" />
        </LinearGradient>
      </Defs>
      <Rect width={100} height={100} fill={`url(#${id})`} />
    </Svg>
  );
}

const direction = (fark: number) =>
  fark > 0
    ? { sign: '▲', color: '#7fd3a4' }
    : fark < 0
      ? { sign: '▼', color: '#f19a8e' }
      : { sign: '•', color: fixed.creamDim };

function Coin({ ad, satis, fark }: GununOzeti['urunler'][number]) {
  return (
    <View accessible style={styles.coin}>
      <FittingText maxFontSizeMultiplier={MAX_SCALE} style={styles.coinName}>
        {trBuyuk(ad)}
      </FittingText>
      <FittingText maxFontSizeMultiplier={MAX_SCALE} style={styles.coinPrice}>
        {fmt(satis)}
      </FittingText>
      {fark !== null && (
        <Text maxFontSizeMultiplier={MAX_SCALE} style={[styles.coinChange, { color: direction(fark).color }]}>
          {`${direction(fark).sign} ${fmt(Math.abs(fark))}`}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, overflow: 'hidden', backgroundColor: fixed.bordo2 },
  heading: { fontSize: 12, fontWeight: '800', letterSpacing: 1.8, color: fixed.goldBright },
  sentence: {
    marginTop: 10,
    fontFamily: serif,
    fontSize: 36,
    lineHeight: 42,
    fontWeight: '700',
    color: fixed.cream,
  },
  price: {
    marginTop: 22,
    fontSize: 60,
    fontWeight: '800',
    color: fixed.cream,
    fontVariant: ['tabular-nums'],
  },
  smallPrice: { marginTop: 12, fontSize: 44 },
  lira: { fontSize: 20, fontWeight: '600', color: faded(fixed.cream, 0.7) },
  caption: { fontSize: 13.5, lineHeight: 19, color: fixed.creamDim },
  line: { marginTop: 18 },
  coins: { flexDirection: 'row', gap: 8, marginTop: 22 },
  coin: {
    flex: 1,
    gap: 4,
    paddingHorizontal: 10,
    paddingVertical: 12,
    borderRadius: 14,
    backgroundColor: faded(fixed.cream, 0.09),
  },
  coinName: { fontSize: 10, fontWeight: '700', letterSpacing: 0.8, color: fixed.creamDim },
  coinPrice: { fontSize: 20, fontWeight: '800', color: fixed.cream, fontVariant: ['tabular-nums'] },
  coinChange: { fontSize: 12, fontWeight: '700' },
});
