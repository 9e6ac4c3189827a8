import { useLayoutEffect, useRef } from 'react';
import { Text } from 'react-native';
import { fitAgain, keepFitted } from './fit-lines';
import type { FittingTextProps } from './fitting-text';

/** Browsers don't shrink texts by themselves: the words are measured, and zoomed with whatever is nested in them. */
export function FittingText({ minScale = 0.3, numberOfLines = 1, children, ...props }: FittingTextProps) {
  const words = useRef<HTMLSpanElement>(null);
  useLayoutEffect(() => {
    if (words.current) return keepFitted({ words: words.current, minScale, wraps: numberOfLines > 1 });
  }, [minScale, numberOfLines]);
  useLayoutEffect(() => {
    if (words.current) fitAgain(words.current);
  }, [children, props.style]);
  return (
    <Text numberOfLines={numberOfLines} {...props}>
      <span ref={words}>{children}</span>
    </Text>
  );
}
