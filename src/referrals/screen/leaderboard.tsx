import { StyleSheet, Text, View } from 'react-native';
import { maskeliKod } from '@/core/invites/codes';
import type { DavetDurumu, KampanyaOzeti } from '@/core/invites/state';
import { sayiYaz } from '@/core/text/numbers';
import { fixed, type Palette } from '@/core/theme';
import { Caption } from '@/ui/text/caption';
import { shared } from './kit';

interface Props {
  k: KampanyaOzeti;
  durum: DavetDurumu;
  colors: Palette;
}

/**
 * Equal points may share a place, and the list may be older than the place: the row that bears the user's name is his. Where
 * none does, as after a new nickname, his place tells, but only if nobody else has his points.
 */
function ownRow<Row extends { position: number; ad: string; puan: number }>(
  rows: Row[],
  { ben, takmaAd, kod }: DavetDurumu,
): Row | undefined {
  const named = rows.filter(({ ad }) => ad === takmaAd || ad === maskeliKod(kod));
  const level = rows.filter(({ puan }) => puan === ben?.puan);
  const isPlaced = ({ position }: Row) => position === ben?.sira;
  if (named.length === 0) return level.length === 1 ? level.find(isPlaced) : undefined;
  return named.find(isPlaced) ?? named.find((row) => level.includes(row));
}

/** The own standing and the top ten, as the server ranks them: nothing is sorted or merged here. */
export function Leaderboard({ k, durum, colors }: Props) {
  const rows = k.liste.map((entry, i) => ({ ...entry, position: i + 1 }));
  const { ben } = durum;
  const own = ownRow(rows, durum);
  return (
    <>
      <View style={styles.standing}>
        <Figure value={sayiYaz(ben?.puan ?? 0)} caption="puanın" colors={colors} />
        <Figure value={ben?.sira ? `${ben.sira}.` : '—'} caption="sıran" colors={colors} />
      </View>
      <View>
        <View style={styles.label}>
          <Caption role="heading">İLK 10</Caption>
        </View>
        {rows.length === 0 && (
          <Text style={[shared.body, { color: colors.inkDim }]}>Henüz puan alan yok — ilk sen ol.</Text>
        )}
        {rows.map((row) => (
          <View key={row.position} style={row.position > 1 && [styles.divided, { borderColor: colors.hair }]}>
            <Row {...row} wins={row.position <= k.kazananSayisi} own={row === own} colors={colors} />
          </View>
        ))}
      </View>
    </>
  );
}

function Figure({ value, caption, colors }: { value: string; caption: string; colors: Palette }) {
  return (
    <View accessible style={[shared.box, styles.figure, { backgroundColor: colors.appBg2 }]}>
      <Text style={[shared.figures, styles.value, { color: colors.accent }]}>{value}</Text>
      <Text style={[shared.note, { color: colors.inkDim }]}>{caption}</Text>
    </View>
  );
}

interface RowProps {
  position: number;
  ad: string;
  puan: number;
  wins: boolean;
  own: boolean;
  colors: Palette;
}

function Row({ position, ad, puan, wins, own, colors }: RowProps) {
  const name = [styles.name, own && shared.bold, { color: colors.ink }];
  return (
    <View accessible style={[shared.row, styles.row, own && { backgroundColor: colors.appBg2 }]}>
      <View style={[styles.marker, { backgroundColor: wins ? fixed.goldBright : colors.appBg2 }]}>
        <Text
          maxFontSizeMultiplier={1.2}
          style={[shared.figures, styles.position, { color: wins ? fixed.bordo : colors.inkDim }]}
        >
          {position}
        </Text>
      </View>
      {/* Two texts: a long name is cut, never the mark after it. */}
      <View style={[shared.fill, styles.names]}>
        <Text numberOfLines={1} style={[name, styles.cut]}>
          {ad}
        </Text>
        {own && <Text style={[name, styles.whole]}>{'  (sen)'}</Text>}
      </View>
      <Text style={[shared.name, shared.figures, { color: colors.num }]}>{sayiYaz(puan)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  standing: { flexDirection: 'row', gap: 10 },
  figure: { flex: 1, alignItems: 'center' },
  value: { fontSize: 26, fontWeight: '800' },
  label: { marginTop: 4, marginBottom: 6 },
  divided: { borderTopWidth: StyleSheet.hairlineWidth },
  row: { minHeight: 40, marginVertical: 2, paddingHorizontal: 8, borderRadius: 10 },
  marker: { width: 26, height: 26, borderRadius: 13, alignItems: 'center', justifyContent: 'center' },
  position: { fontSize: 12.5, fontWeight: '800' },
  names: { flexDirection: 'row' },
  name: { fontSize: 14.5 },
  cut: { flexShrink: 1 },
  whole: { flexShrink: 0 },
});
