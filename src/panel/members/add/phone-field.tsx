import { StyleSheet, View } from 'react-native';
import { TEL_ORNEK, telMaske } from '@/core/text/phone';
import { Input } from '@/panel/kit/form';
import { MAX_FONT_SCALE } from '@/panel/kit/styles';
import { useApp } from '@/shell/state/use-app';
import { FittingText } from '@/ui/text/fitting-text';

const HINT = `Telefon (WhatsApp için, örn. ${TEL_ORNEK})`;

/** The hint is wider than the field, and a placeholder would be cut: it is drawn over the field, shrunk to fit. */
export function PhoneField({ value, onChange }: { value: string; onChange: (masked: string) => void }) {
  const { colors } = useApp();
  return (
    <View>
      <Input
        aria-label={HINT}
        keyboardType="phone-pad"
        value={value}
        onChangeText={(text) => onChange(telMaske(text))}
      />
      {value === '' && (
        <View aria-hidden style={styles.over}>
          <FittingText
            maxFontSizeMultiplier={MAX_FONT_SCALE}
            style={[styles.hint, { color: colors.inkFaint }]}
          >
            {HINT}
          </FittingText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  over: {
    position: 'absolute',
    inset: 0,
    justifyContent: 'center',
    paddingHorizontal: 15,
    pointerEvents: 'none',
  },
  hint: { fontSize: 16 },
});
