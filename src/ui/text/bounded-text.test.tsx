import { render, screen } from '@testing-library/react-native';
import { Dimensions, Platform, StyleSheet } from 'react-native';
import { BoundedText } from './bounded-text';

test.each([
  ['android', 2, 1.5, 15],
  ['android', 1.2, 1.5, 20],
  ['android', 2, undefined, 20],
  ['ios', 2, 1.5, 20],
] as const)(
  'On %s at %s times the size, with the bound %s, a line of 20 is asked for as %s',
  async (os, fontScale, most, line) => {
    jest.replaceProperty(Platform, 'OS', os);
    jest.spyOn(Dimensions, 'get').mockReturnValue({ width: 360, height: 640, scale: 2, fontScale });
    await render(
      <BoundedText maxFontSizeMultiplier={most} style={{ lineHeight: 20 }}>
        Çeyrek
      </BoundedText>,
    );
    expect(StyleSheet.flatten(screen.getByText('Çeyrek').props.style).lineHeight).toBe(line);
  },
);
