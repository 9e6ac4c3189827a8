import { useState } from 'react';
import { Pressable, StyleSheet, TextInput, View } from 'react-native';
import { fixed, type Palette } from '@/core/theme';
import { Icon } from '@/ui/icon';

interface Props {
  text: string;
  onChange: (text: string) => void;
  colors: Palette;
}

export function SearchBox({ text, onChange, colors }: Props) {
  const [editing, setEditing] = useState(false);
  return (
    <View
      style={[styles.box, { backgroundColor: colors.card, borderColor: editing ? fixed.gold : colors.hair }]}
    >
      <Icon name="search" size={17} color={colors.inkFaint} />
      <TextInput
        aria-label="Kuyumcu veya semt ara"
        placeholder="Kuyumcu veya semt ara…"
        placeholderTextColor={colors.inkFaint}
        value={text}
        onChangeText={onChange}
        onFocus={() => setEditing(true)}
        onBlur={() => setEditing(false)}
        clearButtonMode="while-editing"
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="search"
        style={[styles.input, { color: colors.ink }]}
      />
      {text !== '' && (
        <Pressable role="button" aria-label="Aramayı temizle" hitSlop={12} onPress={() => onChange('')}>
          <Icon name="close-circle" size={20} color={colors.inkFaint} />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginHorizontal: 16,
    marginTop: 12,
    marginBottom: 4,
    paddingHorizontal: 14,
    borderRadius: 14,
    borderWidth: 1,
  },
  // The box shows the focus; a browser would draw a second frame inside it.
  input: { flex: 1, minWidth: 0, paddingVertical: 12, fontSize: 15, outlineStyle: 'solid', outlineWidth: 0 },
});
