import { StyleSheet, Text } from 'react-native';
import { fixed } from '@/core/theme';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Icon } from '@/ui/icon';
import { useTheme } from '@/ui/theme';

const AMBER = fixed.amber;

/** The chamber's notice to everybody. */
export function NoticeStrip() {
  const { bildiri } = useApp();
  const { colors } = useTheme();
  if (!bildiri) return null;
  const warns = bildiri.tur === 'uyari';
  return (
    <Card style={[styles.strip, warns && styles.warning]}>
      <Icon
        name={warns ? 'alert-circle' : 'information-circle'}
        size={20}
        color={warns ? AMBER : colors.accent}
      />
      <Text style={[styles.text, { color: colors.ink }]}>{bildiri.metin}</Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', gap: 10, padding: 12 },
  warning: { borderColor: AMBER, backgroundColor: `${AMBER}18` },
  text: { flex: 1, fontSize: 13.5, lineHeight: 20 },
});
