import { StyleSheet, View } from 'react-native';
import { saatDuzelt } from '@/core/hours/editing';
import type { SaatAraligi } from '@/core/hours/week';
import { panelStyles } from '@/panel/kit/styles';
import { PanelText } from '@/panel/kit/text';
import { DIGITS_AND_DOTS } from '@/platform/screen/keyboards';
import { Chip } from '@/ui/controls/chip';
import { Field } from '@/ui/controls/field';
import { useTheme } from '@/ui/theme';

const OLAGAN: SaatAraligi = { ac: '09:00', kp: '19:00' };

interface Props {
  etiket: string;
  /** Null is closed. */
  deger: SaatAraligi | null;
  onChange: (deger: SaatAraligi | null) => void;
}

export function SaatSatiri({ etiket, deger, onChange }: Props) {
  const { colors } = useTheme();
  const durum = deger ? 'Açık' : 'Kapalı';
  const field = (aralik: SaatAraligi, end: keyof SaatAraligi, spoken: string, placeholder: string) => (
    <View style={panelStyles.grow}>
      <Field
        aria-label={`${etiket} ${spoken}`}
        placeholder={placeholder}
        maxLength={5}
        keyboardType={DIGITS_AND_DOTS}
        value={aralik[end]}
        onChangeText={(text) => onChange({ ...aralik, [end]: text })}
        onBlur={() => onChange({ ...aralik, [end]: saatDuzelt(aralik[end]) || OLAGAN[end] })}
      />
    </View>
  );
  return (
    <View style={styles.day}>
      <View style={panelStyles.row}>
        <PanelText style={[panelStyles.grow, styles.label]}>{etiket}</PanelText>
        <Chip
          label={durum}
          spoken={`${etiket}: ${durum}`}
          tone={deger ? undefined : 'down'}
          onPress={() => onChange(deger ? null : { ...OLAGAN })}
          style={[styles.chip, !deger && { backgroundColor: `${colors.down}1a` }]}
        />
      </View>
      {deger && (
        <View style={panelStyles.row}>
          {field(deger, 'ac', 'açılış saati', '08:30')}
          <PanelText aria-hidden tone="inkFaint">
            —
          </PanelText>
          {field(deger, 'kp', 'kapanış saati', '18:00')}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  day: { gap: 6 },
  label: { fontSize: 14, fontWeight: '600' },
  chip: { minWidth: 76 },
});
