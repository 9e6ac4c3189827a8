import { StyleSheet, View } from 'react-native';
import type { UyelikSozlesmesi } from '@/core/api/records';
import { fixed } from '@/core/theme';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText } from '@/panel/kit/text';
import { Caption } from '@/ui/text/caption';
import { useTheme } from '@/ui/theme';
import { ekSatirlari, type Satir } from './texts';

/** The contract from its annex to its last line. */
export function ContractDocument({ metin }: { metin: UyelikSozlesmesi }) {
  const { colors } = useTheme();
  return (
    <>
      <View style={[styles.annex, { backgroundColor: colors.card }]}>
        <Caption>EK-1 · PAKET VE BEDEL</Caption>
        <Terms rows={ekSatirlari(metin)} />
      </View>
      {metin.maddeler?.map(({ baslik, fikralar }, madde) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: its place is its number
        <View key={madde} style={styles.article}>
          <PanelText tone="goldDim" style={styles.number}>{`MADDE ${madde + 1}`}</PanelText>
          <PanelText role="heading" tone="accent" style={panelStyles.cardTitle}>
            {baslik}
          </PanelText>
          {fikralar.map((fikra, sira) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: its place is its number
            <View key={sira} style={styles.paragraph}>
              <PanelText tone="inkDim" style={styles.text}>{`${sira + 1}.`}</PanelText>
              <PanelText style={[styles.text, panelStyles.grow]}>{fikra}</PanelText>
            </View>
          ))}
        </View>
      ))}
      <Muted style={[panelStyles.ruled, { borderTopColor: colors.hair }]}>
        {`Bu sözleşme ${metin.firmaUnvan ?? '—'} tarafından düzenlenmiştir. Onayınızın tarihi, saati, metin sürümü ve IP adresiniz kayda işlenir.`}
      </Muted>
    </>
  );
}

export function Terms({ rows }: { rows: Satir[] }) {
  return rows.map(([ad, deger]) => (
    <View key={ad} accessible style={styles.paragraph}>
      <Muted style={styles.term}>{ad}</Muted>
      <Muted tone="ink" style={styles.value}>
        {deger}
      </Muted>
    </View>
  ));
}

const styles = StyleSheet.create({
  annex: { gap: 8, borderWidth: 1, borderColor: fixed.gold, borderRadius: 16, padding: 14 },
  article: { gap: 6 },
  number: { fontSize: 11, fontWeight: '700', letterSpacing: 0.8 },
  paragraph: { flexDirection: 'row', gap: 8 },
  text: { fontSize: 14.5, lineHeight: 22, fontVariant: ['tabular-nums'] },
  term: { flex: 2 },
  value: { flex: 3, fontWeight: '600', textAlign: 'right' },
});
