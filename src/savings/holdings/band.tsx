import { StyleSheet, Text, View } from 'react-native';
import { fixed, serif } from '@/core/theme';
import { FittingText } from '@/ui/text/fitting-text';
import { HesapYayinNotu } from '../publication-note';
import type { PortfoyOzeti } from './summary';
import { bandTexts } from './texts';

const TREND_COLORS = { up: '#7BD88F', down: '#F1948A', flat: fixed.creamDim };

/** `ozet` is null while the list is empty. The band does not scroll, so its texts grow only so far. */
export function SummaryBand({ ozet }: { ozet: PortfoyOzeti | null }) {
  const { total, lines, spoken } = bandTexts(ozet);
  return (
    <View style={styles.band}>
      <View accessible aria-label={spoken} style={styles.figures}>
        <Text maxFontSizeMultiplier={1.3} style={styles.caption}>
          BİRİKİMİMİN DEĞERİ
        </Text>
        <FittingText maxFontSizeMultiplier={1.2} style={styles.total}>
          {total}
        </FittingText>
        {lines.map(({ text, trend }) => (
          <Text key={text} maxFontSizeMultiplier={1.3} style={[styles.line, { color: TREND_COLORS[trend] }]}>
            {text}
          </Text>
        ))}
      </View>
      <HesapYayinNotu />
    </View>
  );
}

const styles = StyleSheet.create({
  band: { backgroundColor: fixed.bordo2, paddingHorizontal: 16, paddingVertical: 12 },
  figures: { gap: 2 },
  caption: {
    fontSize: 11,
    fontWeight: '700',
    letterSpacing: 1.4,
    color: fixed.creamDim,
    textAlign: 'center',
  },
  total: { fontFamily: serif, fontSize: 34, fontWeight: '700', color: fixed.goldBright, textAlign: 'center' },
  line: { fontSize: 13.5, fontWeight: '700', textAlign: 'center' },
});
