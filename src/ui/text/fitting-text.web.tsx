import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, type Text } from 'react-native';
import { Yazi } from '@/ui/card/text';
import type { FittingTextProps } from './fitting-text';

/** Browsers don't shrink texts by themselves: this one measures its line and draws it again. */
export function FittingText({ enKucuk, style, ...metin }: FittingTextProps) {
  const ref = useRef<Text>(null);
  const [oran, setOran] = useState(1);
  const { fontSize = 14, letterSpacing = 0 } = StyleSheet.flatten(style) ?? {};

  const sigdir = () => {
    const kutu = ref.current as unknown as HTMLElement | null;
    if (!kutu) return;
    const satir = document.createRange();
    satir.selectNodeContents(kutu);
    const tamBoy = satir.getBoundingClientRect().width / oran;
    if (tamBoy === 0) return;
    const yeni = Math.min(1, Math.max(enKucuk, (kutu.getBoundingClientRect().width / tamBoy) * 0.995));
    if (Math.abs(yeni - oran) > 0.005) setOran(yeni);
  };
  useLayoutEffect(sigdir);
  // A face that arrives late has other widths.
  useEffect(() => {
    document.fonts.addEventListener('loadingdone', sigdir);
    return () => document.fonts.removeEventListener('loadingdone', sigdir);
  });

  return (
    <Yazi
      ref={ref}
      numberOfLines={1}
      {...metin}
      style={[style, { fontSize: fontSize * oran, letterSpacing: letterSpacing * oran }]}
    />
  );
}
