import { Text } from 'react-native';
import { shared } from '@/settings/kit';
import { alarmFiyatYaz } from '@/shell/alarms/texts';
import { useApp } from '@/shell/state/use-app';

/** A price inside a row's line, which never breaks before the lira sign. */
export function Price({ kod, value }: { kod: string; value: number }) {
  const { colors } = useApp();
  return (
    <Text style={[shared.figures, { color: colors.ink, fontWeight: '700' }]}>
      {alarmFiyatYaz(kod, value).replace(' ', '\u00a0')}
    </Text>
  );
}
