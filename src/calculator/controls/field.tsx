import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { trKucuk } from '@/core/text/turkish';
import { fixed } from '@/core/theme';
import { type ExtraAction, ekEylemler } from '@/ui/accessibility/long-press';
import { Press } from '@/ui/controls/press';
import { apart } from '@/ui/screen/apart';
import { FittingText } from '@/ui/text/fitting-text';
import { useTheme } from '@/ui/theme';
import type { Donus } from '../account/labels';
import { gosterMetin } from '../numbers';

interface Props {
  etiket: string;
  deger: string;
  /** Stands in an empty field. */
  yer: string;
  aktif: boolean;
  onPress(): void;
  sag?: ReactNode;
  sagEylem?: ExtraAction;
  buyuk?: boolean;
}

/** A field that the keypad writes into. Its button lies under the texts, so that `sag` is no button inside a button. */
export function Gosterge({ etiket, deger, yer, aktif, onPress, sag, sagEylem, buyuk = false }: Props) {
  const { colors } = useTheme();
  const shown = gosterMetin(deger) || yer;
  return (
    <View
      style={[
        styles.frame,
        {
          flex: buyuk ? 1.4 : 1,
          backgroundColor: colors.card,
          borderColor: aktif ? fixed.gold : colors.hair,
        },
      ]}
    >
      <Press
        spoken={`${trKucuk(etiket)}: ${shown}`}
        aria-selected={aktif}
        hint={aktif ? undefined : 'Tuş takımı bu alana yazar'}
        {...ekEylemler(sagEylem ? [sagEylem] : [])}
        onPress={onPress}
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.head}>
        <View aria-hidden style={styles.labelBox}>
          <FittingText
            maxFontSizeMultiplier={1.2}
            style={[styles.label, { color: aktif ? colors.goldDim : colors.inkFaint }]}
          >
            {etiket}
          </FittingText>
        </View>
        {sag}
      </View>
      <View aria-hidden testID={buyuk ? 'entry' : undefined} style={[styles.valueBox, apart.slot]}>
        <FittingText
          maxFontSizeMultiplier={1.3}
          style={[styles.value, { fontSize: buyuk ? 26 : 19, color: deger ? colors.ink : colors.inkFaint }]}
        >
          {shown}
          {aktif && <Text style={styles.cursor}>▏</Text>}
        </FittingText>
      </View>
    </View>
  );
}

interface BirimProps extends Pick<Props, 'etiket' | 'deger' | 'aktif' | 'onPress'> {
  /** The way back from a typed price, while there is one. */
  donus: Donus | null;
  don(): void;
}

export function BirimGostergesi({ donus, don, ...field }: BirimProps) {
  const { colors } = useTheme();
  if (!donus) return <Gosterge {...field} yer="—" />;
  const control = (
    <Press spoken={donus.okunan} hitSlop={10} onPress={don} style={styles.revert}>
      <FittingText maxFontSizeMultiplier={1.2} style={[styles.revertLabel, { color: colors.accent }]}>
        {donus.yazi}
      </FittingText>
    </Press>
  );
  return <Gosterge {...field} yer="—" sag={control} sagEylem={{ ad: donus.okunan, yap: don }} />;
}

export function Gostergeler({ children }: { children: ReactNode }) {
  return <View style={styles.row}>{children}</View>;
}

const SIDE = 8;
const VALUE_HEIGHT = 42;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 6 },
  frame: {
    minWidth: 0,
    borderWidth: 2,
    borderRadius: 12,
    paddingHorizontal: SIDE,
    paddingTop: 4,
    paddingBottom: VALUE_HEIGHT,
  },
  head: {
    height: 17,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 4,
    pointerEvents: 'box-none',
  },
  labelBox: { flexShrink: 1, pointerEvents: 'none' },
  label: { fontSize: 10, fontWeight: '700', letterSpacing: 0.5 },
  valueBox: {
    position: 'absolute',
    left: SIDE,
    right: SIDE,
    bottom: 0,
    height: VALUE_HEIGHT,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  value: { fontWeight: '700', fontVariant: ['tabular-nums'] },
  cursor: { color: fixed.gold, fontWeight: '400' },
  revert: { flexShrink: 1 },
  revertLabel: { fontSize: 11, fontWeight: '800' },
});
