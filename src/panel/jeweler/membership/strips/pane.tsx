import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Press } from '@/ui/controls/press';
import { useTheme } from '@/ui/theme';

interface Props {
  spoken: string;
  /** With it the pane is a button, and its spoken text ends by saying where it leads. */
  link?: { spoken: string; open: () => void };
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A framed block that a screen reader takes as one. */
export function Pane({ spoken, link, style, children }: Props) {
  const { colors } = useTheme();
  const frame = [{ borderWidth: 1, borderColor: colors.hair, backgroundColor: colors.card }, style];
  return link ? (
    <Press spoken={`${spoken}. ${link.spoken}`} onPress={link.open} style={frame}>
      {children}
    </Press>
  ) : (
    <View accessible aria-label={spoken} style={frame}>
      {children}
    </View>
  );
}
