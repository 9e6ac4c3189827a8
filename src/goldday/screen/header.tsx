import { StyleSheet, View } from 'react-native';
import { Metin } from '@/goldday/text';
import { Close } from '@/ui/controls/close';
import { Press } from '@/ui/controls/press';
import { Icon } from '@/ui/icon';
import { useTheme } from '@/ui/theme';

interface Props {
  title: string;
  geri?: () => void;
  kapat?: () => void;
  /** Free space above it. */
  inset: number;
}

export function Header({ title, geri, kapat, inset }: Props) {
  const { colors } = useTheme();
  return (
    <View style={[styles.header, { paddingTop: 8 + inset }]}>
      {geri ? (
        <Press spoken="Geri" onPress={geri} style={styles.square}>
          <Icon name="chevron-back" size={26} color={colors.accent} />
        </Press>
      ) : (
        <View style={styles.square}>
          <Icon name="people" size={24} color={colors.accent} />
        </View>
      )}
      <Metin
        role="heading"
        title
        size={21}
        tone="accent"
        numberOfLines={1}
        maxFontSizeMultiplier={1.1}
        style={styles.title}
      >
        {title}
      </Metin>
      {kapat && <Close size={26} color={colors.accent} onPress={() => kapat()} style={styles.square} />}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8, paddingBottom: 4 },
  square: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, marginRight: 8 },
});
