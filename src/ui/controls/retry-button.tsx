import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/ui/icon';
import { useTheme } from '@/ui/theme';
import { Press } from './press';

interface Props {
  /** An attempt is running: the button waits for it. */
  busy: boolean;
  onPress: () => void;
}

/** "Tekrar dene", under a text that says what could not be loaded. */
export function RetryButton({ busy, onPress }: Props) {
  const { colors } = useTheme();
  return (
    <Press
      busy={busy}
      onPress={onPress}
      dim={{ pressed: 0.6 }}
      style={[styles.button, { backgroundColor: colors.card, borderColor: colors.hair }]}
    >
      <View style={styles.icon}>
        {busy ? (
          <ActivityIndicator size="small" color={colors.accent} />
        ) : (
          <Icon name="refresh" size={18} color={colors.accent} />
        )}
      </View>
      <Text style={[styles.label, { color: colors.accent }]}>Tekrar dene</Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  button: {
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    borderRadius: 999,
    borderWidth: 1,
    paddingHorizontal: 18,
    paddingVertical: 8,
  },
  // The spinner and the icon take the same place, so that the label does not move.
  icon: { width: 20, height: 20, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 14, fontWeight: '700' },
});
