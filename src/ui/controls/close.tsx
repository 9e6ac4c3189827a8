import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Icon } from '@/ui/icon';
import { useTheme } from '@/ui/theme';
import { Press, type PressProps } from './press';

interface Props extends Omit<PressProps, 'children'> {
  /** In a circle of its own, for a photo or a busy ground. */
  framed?: boolean;
  color?: string;
  size?: number;
  signStyle?: StyleProp<TextStyle>;
}

/** The one cross: it closes, or takes something away. */
export function Close({ spoken = 'Kapat', framed, color, size = 22, signStyle, style, ...press }: Props) {
  const { colors } = useTheme();
  return (
    <Press
      spoken={spoken}
      {...press}
      style={[
        styles.cross,
        framed && [styles.framed, { backgroundColor: colors.card, borderColor: colors.hair }],
        style,
      ]}
    >
      <Icon name="close" size={size} color={color ?? colors.inkDim} style={signStyle} />
    </Press>
  );
}

const styles = StyleSheet.create({
  cross: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  framed: { borderWidth: 1, borderRadius: 20 },
});
