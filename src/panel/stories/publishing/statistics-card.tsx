import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { HikayeIstatistigi } from '@/core/stories/lists';
import { sayiYaz } from '@/core/text/numbers';
import { fixed, serif } from '@/core/theme';
import { Card } from '@/ui/card';
import { Press } from '@/ui/controls/press';
import { FittingText } from '@/ui/text/fitting-text';
import { useTheme } from '@/ui/theme';
import { contacts, dayBars } from './statistics';

const PERIODS = [
  ['hafta', '7 gün'],
  ['ay', '30 gün'],
] as const;

const FIGURES = [
  ['begen', 'Beğeni'],
  ['wa', 'WhatsApp'],
  ['ara', 'Arama'],
  ['magaza', 'Mağaza'],
] as const;

const NOTHING = { hikaye: 0, kisi: 0, gor: 0, begen: 0, wa: 0, ara: 0, magaza: 0 };

/** How far a jeweler's stories reached. */
export function HikayeIstatistikKarti({ ist }: { ist: HikayeIstatistigi }) {
  const { colors } = useTheme();
  const [chosen, choose] = useState<'hafta' | 'ay'>('hafta');
  const period = ist[chosen] ?? NOTHING;
  const { count, rate } = contacts(period);
  const faint = { color: colors.inkFaint };
  return (
    <Card style={styles.card}>
      <View style={styles.header}>
        <Text role="heading" style={[styles.label, faint]}>
          İSTATİSTİK
        </Text>
        <View style={[styles.periods, { backgroundColor: colors.appBg2 }]}>
          {PERIODS.map(([key, text]) => (
            <Press
              key={key}
              aria-selected={key === chosen}
              hitSlop={{ top: 8, bottom: 8 }}
              onPress={() => choose(key)}
              style={[styles.period, key === chosen && { backgroundColor: colors.card }]}
            >
              <Text style={[styles.periodText, key === chosen ? { color: colors.accent } : faint]}>
                {text}
              </Text>
            </Press>
          ))}
        </View>
      </View>
      <View accessible style={styles.main}>
        <Text style={[styles.people, { color: colors.num }]}>{sayiYaz(period.kisi)}</Text>
        <Text style={[styles.peopleText, { color: colors.inkDim }]}>kişi hikâyelerini gördü</Text>
      </View>
      <Text
        style={[styles.second, faint]}
      >{`${sayiYaz(period.hikaye, { binlik: false })} hikâye · ${sayiYaz(period.gor)} görüntülenme`}</Text>
      <View style={styles.boxes}>
        {FIGURES.map(([key, text]) => (
          <View key={key} accessible style={[styles.box, { backgroundColor: colors.appBg2 }]}>
            <FittingText style={[styles.figure, { color: colors.num }]}>{sayiYaz(period[key])}</FittingText>
            <FittingText style={[styles.figureText, faint]}>{text}</FittingText>
          </View>
        ))}
      </View>
      <View accessible style={[styles.contacts, { borderTopColor: colors.hair }]}>
        <Text style={[styles.contactText, { color: colors.inkDim }]}>
          <Text style={[styles.strong, { color: colors.ink }]}>{sayiYaz(count)}</Text>
          {' kez sana ulaşıldı (WhatsApp, arama, mağaza)'}
        </Text>
        {rate !== null && <Text style={[styles.strong, { color: colors.up }]}>{`%${sayiYaz(rate)}`}</Text>}
      </View>
      <Text style={[styles.label, styles.chartLabel, faint]}>SON 7 GÜN · GÖRÜNTÜLENME</Text>
      <Chart gunler={ist.gunler} />
      <Text style={[styles.footnote, faint]}>
        Kişi: hikâyelerinden birini ya da hepsini gören her telefon bir kez sayılır. Görüntülenme: her hikâye
        ayrı sayılır.
      </Text>
    </Card>
  );
}

function Chart({ gunler }: Pick<HikayeIstatistigi, 'gunler'>) {
  const { colors } = useTheme();
  return (
    <View style={styles.chart}>
      {dayBars(gunler).map(({ gun, gor, today, label, height }) => (
        <View key={gun} accessible style={styles.column}>
          <FittingText maxFontSizeMultiplier={1.15} style={[styles.columnText, { color: colors.inkFaint }]}>
            {gor > 0 ? sayiYaz(gor) : ''}
          </FittingText>
          <View
            style={{
              height,
              borderRadius: 3,
              backgroundColor: today ? fixed.gold : colors.goldDim + (gor > 0 ? '4D' : '26'),
            }}
          />
          <FittingText
            maxFontSizeMultiplier={1.15}
            style={[
              styles.columnText,
              today ? { fontWeight: '700', color: colors.goldDim } : { color: colors.inkFaint },
            ]}
          >
            {label}
          </FittingText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 0, padding: 14 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  label: { fontSize: 10, fontWeight: '800', letterSpacing: 1.2 },
  periods: { flexDirection: 'row', padding: 3, borderRadius: 11 },
  period: { paddingHorizontal: 12, paddingVertical: 6, borderRadius: 8 },
  periodText: { fontSize: 12, fontWeight: '700' },
  main: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8, marginTop: 8 },
  people: { fontFamily: serif, fontSize: 34, fontWeight: '700' },
  peopleText: { fontSize: 14, fontWeight: '600' },
  second: { fontSize: 12.5 },
  boxes: { flexDirection: 'row', gap: 8, marginTop: 12 },
  box: { flex: 1, gap: 2, paddingHorizontal: 4, paddingVertical: 10, borderRadius: 12 },
  figure: { fontFamily: serif, fontSize: 21, fontWeight: '700', textAlign: 'center' },
  figureText: { fontSize: 11, fontWeight: '700', textAlign: 'center' },
  contacts: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: 12,
    paddingTop: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  contactText: { flex: 1, fontSize: 13 },
  strong: { fontSize: 13, fontWeight: '800' },
  chartLabel: { marginTop: 16 },
  chart: { height: 100, flexDirection: 'row', alignItems: 'flex-end', gap: 6, marginTop: 8 },
  column: { flex: 1, gap: 3 },
  columnText: { fontSize: 10.5, textAlign: 'center' },
  footnote: { marginTop: 12, fontSize: 11, lineHeight: 15 },
});
