import { StyleSheet, View } from 'react-native';
import { tarihYaz, trGun } from '@/core/text/days';
import { Step } from '@/ui/controls/step';
import { FittingText } from '@/ui/text/fitting-text';
import { useTheme } from '@/ui/theme';
import { MINUTE_MS, useDakika } from '@/ui/use-now';
import { MAX_FONT_SCALE } from './styles';
import { PanelText } from './text';

interface Props {
  etiket: string;
  /** Whole days after the Turkish today. */
  deger: number;
  min: number;
  max: number;
  disabled?: boolean;
  onChange: (deger: number) => void;
}

function gunMetni(now: number, offset: number): string {
  const near = ['Bugün', 'Yarın'][offset];
  const gun = trGun(now, offset);
  return near ? `${near} · ${tarihYaz(gun)}` : tarihYaz(gun, true);
}

export function GunAdimlayici({ etiket, deger, min, max, disabled = false, onChange }: Props) {
  const { colors } = useTheme();
  const metin = gunMetni(useDakika() * MINUTE_MS, deger);
  const button = (sign: '‹' | '›', spoken: string, step: number, atEnd: boolean) => (
    <Step
      sign={sign}
      spoken={`${etiket}: ${spoken}`}
      disabled={disabled || atEnd}
      onPress={() => onChange(deger + step)}
    />
  );
  return (
    <View style={styles.row}>
      <PanelText tone="inkDim" style={styles.label}>
        {etiket}
      </PanelText>
      {button('‹', 'bir gün geri', -1, deger <= min)}
      <View accessible aria-label={`${etiket}: ${metin}`} style={styles.day}>
        <FittingText maxFontSizeMultiplier={MAX_FONT_SCALE} style={[styles.dayText, { color: colors.ink }]}>
          {metin}
        </FittingText>
      </View>
      {button('›', 'bir gün ileri', 1, deger >= max)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  label: { minWidth: 54, fontSize: 13, fontWeight: '600' },
  day: { flex: 1 },
  dayText: { fontSize: 14, fontWeight: '700', textAlign: 'center' },
});
