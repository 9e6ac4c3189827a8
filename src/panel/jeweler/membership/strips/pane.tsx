import type { ReactNode } from 'react';
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { useApp } from '@/shell/state/use-app';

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
    <Pressable
      role="button"
      aria-label={`${spoken}. ${link.spoken}`}
      onPress={link.open}
      style={({ pressed }) => [frame, pressed && { opacity: 0.7 }]}
    >
      {children}
    </Pressable>
  ) : (
    <View accessible aria-label={spoken} style={frame}>
      {children}
    </View>
  );
}
