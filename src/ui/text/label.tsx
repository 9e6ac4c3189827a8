import type { TextProps } from 'react-native';
import { plainArrow } from '@/core/text/arrow';
import { BoundedText } from './bounded-text';
import { FittingText } from './fitting-text';

/** The words on something to press. A single word can't take a second line, and shrinks where it would be parted. */
export function Label({ oneLine, children, ...props }: TextProps & { oneLine?: boolean; children: string }) {
  const single = oneLine || !/\s/.test(children);
  const Words = single ? FittingText : BoundedText;
  return (
    <Words maxFontSizeMultiplier={1.3} {...props} numberOfLines={single ? 1 : props.numberOfLines}>
      {plainArrow(children)}
    </Words>
  );
}
