import { StyleSheet, Text, View } from 'react-native';
import { fixed } from '@/core/theme';
import { Icon } from '@/ui/icon';

export function OdulRozeti() {
  return (
    <View style={styles.badge}>
      <Icon name="trophy" size={10} color={fixed.bordo} />
      <Text style={styles.word}>KAZANDIN</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    paddingHorizontal: 7,
    paddingVertical: 2,
    borderRadius: 9,
    backgroundColor: fixed.goldBright,
  },
  word: { fontSize: 9.5, fontWeight: '800', letterSpacing: 0.6, color: fixed.bordo },
});
