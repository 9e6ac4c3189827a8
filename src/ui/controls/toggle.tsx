import { Switch } from 'react-native';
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
}

/** The browser's switch has a second thumb colour, for when it is on. */
const THUMB = { thumbColor: '#ffffff', activeThumbColor: '#ffffff' };

/** The system's switch in the app's colours. */
export function Toggle({ label, hint, value, onChange, disabled }: Props) {
  const { colors } = useTheme();
  return (
    <Switch
      {...THUMB}
      // A phone's switch does not know `aria-label`.
      accessibilityLabel={label}
      accessibilityHint={hint}
      value={value}
      disabled={disabled}
      onValueChange={onChange}
      trackColor={{ false: colors.inkFaint, true: fixed.gold }}
    />
  );
}
