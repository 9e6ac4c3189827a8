import { ActivityIndicator, StyleSheet, Switch, View } from 'react-native';
import { fixed } from '@/core/theme';
import { useTheme } from '@/ui/theme';

interface Props {
  /** Its spoken name. */
  label: string;
  /** Spoken after it, where turning does something unusual. */
  hint?: string;
  value: boolean;
  onChange: (value: boolean) => void;
  disabled?: boolean;
  /** It was turned, and the change is on its way: it takes no other, and says so. */
  busy?: boolean;
}

/** The browser's switch has a second thumb colour, for when it is on. */
const THUMB = { thumbColor: '#ffffff', activeThumbColor: '#ffffff' };

/** The system's switch in the app's colours. */
export function Toggle({ label, hint, value, onChange, disabled = false, busy = false }: Props) {
  const { colors } = useTheme();
  return (
    <View>
      <Switch
        {...THUMB}
        // A phone's switch does not know `aria-label`, nor `aria-busy`.
        accessibilityLabel={label}
        accessibilityHint={hint}
        accessibilityState={{ busy }}
        value={value}
        disabled={disabled || busy}
        onValueChange={onChange}
        trackColor={{ false: colors.inkFaint, true: fixed.gold }}
        style={busy && styles.busy}
      />
      {busy && (
        <View aria-hidden style={styles.spinner}>
          <ActivityIndicator size="small" color={colors.accent} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  busy: { opacity: 0.4 },
  spinner: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
