import type { ComponentPropsWithRef } from 'react';
import { StyleSheet, Text, type TextStyle } from 'react-native';
import { serif } from '@/core/theme';
import { FittingText, type FittingTextProps } from '@/ui/text/fitting-text';

type TextProps = ComponentPropsWithRef<typeof Text>;

/** Width of every share card. */
export const KART_W = 420;

/** A text of a picture: the phone's font size is about its screen, not about what its owner sends to others. */
export function Yazi(props: TextProps) {
  return <Text allowFontScaling={false} {...props} />;
}

/** The same, shrinking until it fits. */
export function FittingYazi(props: FittingTextProps) {
  return <FittingText allowFontScaling={false} {...props} />;
}

interface TLProps extends TextProps {
  /** The amount, already written. */
  deger: string;
  birimStyle?: TextStyle;
}

/** An amount in lira. Not every card face has the lira sign, so it always comes from the serif face. */
export function TL({ deger, birimStyle, ...props }: TLProps) {
  return (
    <Yazi {...props}>
      {deger}
      <Yazi style={[birimStyle, styles.unit]}> ₺</Yazi>
    </Yazi>
  );
}

const styles = StyleSheet.create({ unit: { fontFamily: serif, fontWeight: '700' } });
