import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useApp } from '@/shell/state/use-app';
import { Press } from '@/ui/controls/press';

interface Props {
  spoken: string;
  /** With it the pane is a button, and its spoken text ends by saying where it leads. */
  link?: { spoken: string; open: () => void };
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A framed block that a screen reader takes as one. */
export function Pane({ spoken, link, style, children }: Props) {
  const { colors } = useApp();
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
