import { type ReactNode, useEffect, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { announce } from '@/platform/accessibility/announce';

interface Props {
  /** What a screen reader says when it appears or changes; null keeps it quiet. */
  text: string | null;
  /** False for what stands there from the beginning: only a change is said. */
  atFirst?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export function Announced({ text, atFirst = true, style, children }: Props) {
  const known = useRef(atFirst ? null : text);
  useEffect(() => {
    if (text && text !== known.current) announce(text);
    known.current = text;
  }, [text]);
  // Android drops a view that has nothing to show for itself, and what it would say with it.
  return (
    <View collapsable={false} aria-live={text === null ? 'off' : 'polite'} style={style}>
      {children}
    </View>
  );
}
