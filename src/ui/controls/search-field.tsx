import { StyleSheet } from 'react-native';
import { Icon } from '@/ui/icon';
import { useTheme } from '@/ui/theme';
import { Field, type FieldProps } from './field';
import { Press } from './press';

interface Props extends Omit<FieldProps, 'icon' | 'after'> {
  value: string;
  onChangeText: (text: string) => void;
}

/** Finds rows of a list, and is emptied by its own cross. */
export function SearchField(props: Props) {
  const { colors } = useTheme();
  const clear = props.value !== '' && (
    <Press spoken="Aramayı temizle" onPress={() => props.onChangeText('')} style={styles.clear}>
      <Icon name="close-circle" size={20} color={colors.inkFaint} />
    </Press>
  );
  return (
    <Field
      icon="search"
      passing
      autoCapitalize="none"
      autoCorrect={false}
      returnKeyType="search"
      {...props}
      after={clear}
    />
  );
}

const styles = StyleSheet.create({
  clear: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
