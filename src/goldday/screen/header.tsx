import { Pressable, StyleSheet, View } from 'react-native';
import { Metin, shared } from '@/goldday/kit';
import { useApp } from '@/shell/state/use-app';
import { Icon, type IconName } from '@/ui/icon';

interface Props {
  title: string;
  geri?: () => void;
  kapat?: () => void;
  /** Free space above it. */
  inset: number;
}

export function Header({ title, geri, kapat, inset }: Props) {
  const { colors } = useApp();
  const button = (label: string, icon: IconName, press: () => void) => (
    <Pressable
      role="button"
      aria-label={label}
      onPress={() => press()}
      style={({ pressed }) => [styles.square, pressed && shared.pressed]}
    >
      <Icon name={icon} size={26} color={colors.accent} />
    </Pressable>
  );
  return (
    <View style={[styles.header, { paddingTop: 8 + inset }]}>
      {geri ? (
        button('Geri', 'chevron-back', geri)
      ) : (
        <View style={styles.square}>
          <Icon name="people" size={24} color={colors.accent} />
        </View>
      )}
      <Metin
        role="heading"
        title
        size={21}
        color="accent"
        numberOfLines={1}
        maxFontSizeMultiplier={1.1}
        style={styles.title}
      >
        {title}
      </Metin>
      {kapat && button('Kapat', 'close', kapat)}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8, paddingBottom: 4 },
  square: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, marginRight: 8 },
});
