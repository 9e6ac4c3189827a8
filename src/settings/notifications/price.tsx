import { Text } from 'react-native';
import { shared } from '@/settings/kit';
import { alarmFiyatYaz } from '@/shell/alarms/texts';
import { useTheme } from '@/ui/theme';

/** A price inside a row's line, which never breaks before the lira sign. */
export function Price({ kod, value }: { kod: string; value: number }) {
  const { colors } = useTheme();
  return (
    <Text style={[shared.figures, { color: colors.ink, fontWeight: '700' }]}>
      {alarmFiyatYaz(kod, value).replace(' ', '\u00a0')}
    </Text>
  );
}
