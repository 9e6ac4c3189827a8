import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { HesapKalemi } from '@/core/bill/types';
import { tied } from '@/core/text/tied';
import { trKucuk } from '@/core/text/turkish';
import { fixed } from '@/core/theme';
import { Press } from '@/ui/controls/press';
import { Icon } from '@/ui/icon';
import { FittingText } from '@/ui/text/fitting-text';
import { useTheme } from '@/ui/theme';
import { Amount } from './pieces';
import { kalemYazilari } from './texts';

interface Props {
  k: HesapKalemi;
  ikramAcik: boolean;
  /** Only a line of the open account can be changed. */
  onPress?(id: string): void;
  birimBilinmiyor?: boolean;
  /** When its price was given, once there is another. */
  eskiFiyat?: string | null;
}

/** A new price or minute asks every line of a bill whether its own price is old; only those that say otherwise are drawn. */
export const KalemSatiri = memo(function KalemSatiri(props: Props) {
  const { k, ikramAcik, onPress, birimBilinmiyor = false, eskiFiyat = null } = props;
  const { colors } = useTheme();
  const eski = eskiFiyat && `Eski fiyat · ${eskiFiyat}`;
  const { baslik, ayrinti, not, tutar, okunan } = kalemYazilari(k, ikramAcik, birimBilinmiyor);
  const frame = [
    styles.line,
    { backgroundColor: colors.card, borderColor: k.ikram ? fixed.gold : colors.hair },
  ];
  const content = (
    <>
      <View style={styles.texts}>
        <Text style={[styles.title, { color: colors.ink }]}>{baslik}</Text>
        <Text style={[styles.detail, { color: colors.inkDim }]}>{tied(ayrinti)}</Text>
        {not !== '' && <Text style={[styles.note, { color: colors.goldDim }]}>{not}</Text>}
      </View>
      {/* Under the amount there is room: the buttons below the lines stay where they are. */}
      <View style={styles.right}>
        <Amount style={[styles.amount, { color: k.yon === 'alis' ? colors.goldDim : colors.num }]}>
          {tutar}
        </Amount>
        {eski && <FittingText style={[styles.old, { color: colors.down }]}>{eski}</FittingText>}
      </View>
    </>
  );
  if (!onPress) {
    return (
      <View accessible aria-label={okunan} style={frame}>
        {content}
      </View>
    );
  }
  return (
    <Press
      spoken={eski ? `${okunan}, ${trKucuk(eski)}` : okunan}
      hint="Kalemi düzenler ya da siler"
      onPress={() => onPress(k.id)}
      pressedStyle={{ backgroundColor: colors.appBg2 }}
      style={frame}
    >
      {content}
      <Icon name="chevron-forward" size={15} color={colors.inkFaint} />
    </Press>
  );
});

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    borderWidth: 1,
    borderRadius: 12,
    paddingVertical: 9,
    paddingHorizontal: 12,
  },
  texts: { flex: 1, gap: 2 },
  title: { fontSize: 14, fontWeight: '700' },
  detail: { fontSize: 11.5 },
  note: { fontSize: 11.5, fontWeight: '700' },
  right: { maxWidth: '46%', alignItems: 'flex-end' },
  amount: { fontSize: 15, maxWidth: '100%' },
  old: { fontSize: 11, fontWeight: '700' },
});
