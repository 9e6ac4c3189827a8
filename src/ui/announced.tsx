import { type ReactNode, useEffect } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { announce } from '@/platform/announce';

interface Props {
  /** What a screen reader says when it appears or changes; null keeps it quiet. */
  metin: string | null;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export function Announced({ metin, style, children }: Props) {
  useEffect(() => {
    if (metin !== null) announce(metin);
  }, [metin]);
  return (
    <View aria-live={metin === null ? 'off' : 'polite'} style={style}>
      {children}
    </View>
  );
}
