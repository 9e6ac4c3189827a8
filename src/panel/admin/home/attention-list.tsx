import { StyleSheet, View } from 'react-native';
import { fixed } from '@/core/theme';
import { Muted, PanelText } from '@/panel/kit/text';
import { Press } from '@/ui/controls/press';
import { useNow } from '@/ui/use-now';
import type { AdminOzet, Onem } from '../summary/summary';
import type { Git } from '../tab-list';
import { type DikkatMaddesi, dikkatMaddeleri } from './attention';
import { Section } from './section';

/** Red, amber and green, the same in both looks. */
const COLORS: Record<Onem, { backgroundColor: string; color: string }> = {
  k: { backgroundColor: '#fbe9e6', color: '#8a2a1e' },
  s: { backgroundColor: '#f8efd9', color: '#6b4a12' },
  y: { backgroundColor: '#e6f3ec', color: '#1f6b43' },
};

export function AdminDikkat({ veri, git }: { veri: AdminOzet; git: Git }) {
  const maddeler = dikkatMaddeleri(veri, useNow());
  return (
    <Section title="DİKKAT">
      {/* Also over other rows: the call that failed may be the one with a deadline in it. */}
      {!!veri.eksik?.hata && (
        <Muted role="alert" tone="down">
          {veri.eksik.hata}
        </Muted>
      )}
      {maddeler.map((madde) => (
        <Row key={madde.k} madde={madde} git={git} />
      ))}
      {/* Also under other rows: one green row alone would look like an all-clear. */}
      {veri.eksik?.bekliyor && <Muted tone="inkFaint">Yükleniyor…</Muted>}
      {maddeler.length === 0 && !veri.eksik && <AllClear />}
    </Section>
  );
}

function AllClear() {
  const { backgroundColor, color } = COLORS.y;
  return (
    <View style={[styles.row, { backgroundColor }]}>
      <PanelText style={[styles.text, { color }]}>✓ Acil bir iş yok</PanelText>
    </View>
  );
}

function Row({ madde: { tur, ikon, yazi, dugme, hedef }, git }: { madde: DikkatMaddesi; git: Git }) {
  const { backgroundColor, color } = COLORS[tur];
  return (
    <Press
      disabled={hedef === null}
      dim={{ pressed: 0.85, disabled: 1 }}
      onPress={() => hedef && git(hedef)}
      style={[styles.row, { backgroundColor }]}
    >
      <PanelText aria-hidden style={[styles.icon, { color }]}>
        {ikon}
      </PanelText>
      <PanelText style={[styles.text, { color }]}>{yazi}</PanelText>
      {dugme !== null && (
        <View style={styles.pill}>
          <PanelText style={styles.pillText}>{dugme}</PanelText>
        </View>
      )}
    </Press>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 46,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    borderRadius: 14,
    paddingHorizontal: 12,
    paddingVertical: 9,
  },
  icon: { minWidth: 20, fontSize: 15, textAlign: 'center' },
  text: { flex: 1, fontSize: 13.5, lineHeight: 18, fontWeight: '600' },
  pill: { borderRadius: 14, paddingHorizontal: 12, paddingVertical: 5, backgroundColor: '#fff' },
  pillText: { fontSize: 12.5, fontWeight: '800', color: fixed.bordo },
});
