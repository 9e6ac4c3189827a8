import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { faded, fixed } from '@/core/theme';
import { Press, type PressProps } from '@/ui/controls/press';
import { Icon } from '@/ui/icon';

/** Shares what it stands beside; `busy` while a share is under way. */
export function SharePill({ busy, ...press }: Omit<PressProps, 'children' | 'style'>) {
  return (
    <Press {...press} busy={busy} hitSlop={8} style={styles.pill}>
      <View style={styles.icon}>
        {busy ? (
          <ActivityIndicator size="small" color={fixed.goldBright} />
        ) : (
          <Icon name="share-social" size={14} color={fixed.goldBright} />
        )}
      </View>
      <Text maxFontSizeMultiplier={1.4} style={styles.word}>
        Paylaş
      </Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 32,
    paddingVertical: 4,
    paddingLeft: 9,
    paddingRight: 13,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: faded(fixed.goldBright, 0.55),
    backgroundColor: fixed.bordo,
  },
  // The spinner and the icon take the same place, so that the word does not move.
  icon: { width: 20, height: 20, alignItems: 'center', justifyContent: 'center' },
  word: { fontSize: 13, fontWeight: '700', color: fixed.goldBright },
});
