import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { fixed } from '@/core/theme';
import { Icon, type IconName } from '@/ui/icon';

/** Not `push`: a double tap would stack the screen twice. */
export const openReferrals = (): void => router.navigate('/tavsiye');

export function GoldDisc({ icon }: { icon: IconName }) {
  return (
    <View style={styles.disc}>
      <Icon name={icon} size={19} color={fixed.bordo} />
    </View>
  );
}

const styles = StyleSheet.create({
  disc: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: fixed.goldBright,
  },
});
