import { type ReactNode, useEffect } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { announce } from '@/platform/accessibility/announce';

interface Props {
  /** What a screen reader says when it appears or changes; null keeps it quiet. */
  text: string | null;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export function Announced({ text, style, children }: Props) {
  useEffect(() => {
    if (text) announce(text);
  }, [text]);
  return (
    <View aria-live={text === null ? 'off' : 'polite'} style={style}>
      {children}
    </View>
  );
}
