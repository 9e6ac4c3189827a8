import { StyleSheet, View } from 'react-native';
import { sayiYaz } from '@/core/text/numbers';
import { serif } from '@/core/theme';
import { MAX_FONT_SCALE } from '@/panel/kit/styles';
import { PanelText } from '@/panel/kit/text';
import { Icon } from '@/ui/icon';
import { FittingText } from '@/ui/text/fitting-text';
import { useTheme } from '@/ui/theme';
import { type HaftaOzeti, haftaOkunani, trendYazi } from '../week';
import { Pane } from './pane';

export function WeekStrip({ hafta, onPress }: { hafta: HaftaOzeti; onPress?: () => void }) {
  const { colors } = useTheme();
  const trend = trendYazi(hafta.trend);
  const cells = [
    { ad: 'kişi gördü', n: hafta.gor, ek: trend?.okunan },
    { ad: 'kişi ulaştı', n: hafta.ulasan },
    { ad: 'takipçi', n: hafta.takipci },
  ];
  return (
    <Pane
      spoken={haftaOkunani(cells)}
      link={onPress && { spoken: 'İstatistik sekmesini aç', open: onPress }}
      style={styles.strip}
    >
      <View>
        <PanelText tone="goldDim" style={styles.label}>
          BU
        </PanelText>
        <PanelText tone="goldDim" style={styles.label}>
          HAFTA
        </PanelText>
      </View>
      {cells.map(({ ad, n }, i) => (
        <View
          key={ad}
          style={[styles.cell, i === 0 ? styles.first : [styles.ruled, { borderLeftColor: colors.hair }]]}
        >
          <FittingText
            maxFontSizeMultiplier={MAX_FONT_SCALE}
            style={[styles.figure, { color: colors.accent }]}
          >
            {n === null ? '—' : sayiYaz(n)}
            {i === 0 && trend && (
              <PanelText tone={trend.yon === 'artis' ? 'up' : 'down'} style={styles.trend}>
                {` ${trend.metin}`}
              </PanelText>
            )}
          </FittingText>
          <FittingText maxFontSizeMultiplier={MAX_FONT_SCALE} style={[styles.name, { color: colors.inkDim }]}>
            {ad}
          </FittingText>
        </View>
      ))}
      {onPress && <Icon name="chevron-forward" size={16} color={colors.inkFaint} />}
    </Pane>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 16,
    paddingLeft: 12,
    paddingRight: 8,
    paddingVertical: 11,
  },
  label: { fontSize: 10, fontWeight: '800', letterSpacing: 1 },
  cell: { flex: 1, paddingHorizontal: 4 },
  first: { flex: 1.4 },
  ruled: { borderLeftWidth: 1 },
  figure: { fontFamily: serif, fontSize: 21, fontWeight: '700', textAlign: 'center' },
  trend: { fontSize: 11.5, fontWeight: '700' },
  name: { fontSize: 11.5, textAlign: 'center' },
});
