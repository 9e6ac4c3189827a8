import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** The height that a card last had, for a picture that has to cover it. */
export function useHeight(ilk: number) {
  const [yukseklik, setYukseklik] = useState(ilk);
  const onLayout = (olay: LayoutChangeEvent) => setYukseklik(olay.nativeEvent.layout.height);
  return { yukseklik, onLayout };
}
