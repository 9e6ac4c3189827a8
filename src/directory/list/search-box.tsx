import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/theme';
import { Field } from '@/ui/controls/field';
import { Press } from '@/ui/controls/press';
import { Icon } from '@/ui/icon';
import { Theme } from '@/ui/theme';

interface Props {
  text: string;
  onChange: (text: string) => void;
  colors: Palette;
}

export function SearchBox({ text, onChange, colors }: Props) {
  return (
    // It lies on the page itself, not on a card.
    <Theme colors={{ ...colors, appBg: colors.card }}>
      <Field
        icon="search"
        aria-label="Kuyumcu veya semt ara"
        placeholder="Kuyumcu veya semt ara…"
        value={text}
        onChangeText={onChange}
        clearButtonMode="while-editing"
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="search"
        after={
          text !== '' && (
            <Press spoken="Aramayı temizle" onPress={() => onChange('')} style={styles.clear}>
              <Icon name="close-circle" size={20} color={colors.inkFaint} />
            </Press>
          )
        }
        style={styles.box}
      />
    </Theme>
  );
}

const styles = StyleSheet.create({
  box: { marginHorizontal: 16, marginTop: 12, marginBottom: 4 },
  clear: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
