import { Platform, StyleSheet, Text, type TextProps, useWindowDimensions } from 'react-native';

/** A text that follows the phone's font scale only up to `maxFontSizeMultiplier`, and its lines with it. */
export function BoundedText({ style, ...props }: TextProps) {
  const { fontScale } = useWindowDimensions();
  const { lineHeight } = StyleSheet.flatten(style) ?? {};
  const { maxFontSizeMultiplier: most, allowFontScaling = true } = props;
  // Android bounds the letters alone, and would set them on lines far apart.
  const isApart = Platform.OS === 'android' && allowFontScaling && lineHeight && most && fontScale > most;
  return (
    <Text {...props} style={isApart ? [style, { lineHeight: (lineHeight * most) / fontScale }] : style} />
  );
}
