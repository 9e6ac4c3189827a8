import type { ReactNode, Ref } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { KART_W } from './text';

interface Props {
  /** The view to capture. */
  ref?: Ref<ViewInstance>;
  width?: number;
  children: ReactNode;
}

/** Where a share card lies ready to be captured: laid out and drawn, but out of sight, touch and hearing. */
export function HiddenCard({ ref, width = KART_W, children }: Props) {
  return (
    <View ref={ref} collapsable={false} pointerEvents="none" aria-hidden style={[styles.card, { width }]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ card: { position: 'absolute', left: -1200, top: 0 } });
