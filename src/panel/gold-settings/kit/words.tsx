import { Text, type TextProps } from 'react-native';
import { tied } from '@/core/text/tied';
import { FittingText } from '@/ui/text/fitting-text';
import { type FrRenkleri, useFR } from './colors';
import { parts } from './parts';
import { RAKAM } from './type';

type Renk = Exclude<keyof FrRenkleri, 'c' | 'isDark'>;

export function Metin({ renk = 'yazi', style, children, ...props }: TextProps & { renk?: Renk }) {
  const fr = useFR();
  return (
    <Text {...props} style={[{ color: fr[renk] }, style]}>
      {typeof children === 'string' ? tied(children) : children}
    </Text>
  );
}

/** A small line under or beside the main thing. */
export function Note({ renk = 'soluk', style, ...props }: TextProps & { renk?: Renk }) {
  return <Metin renk={renk} {...props} style={[parts.note, style]} />;
}

/** An amount. It shrinks rather than lose a digit. */
export function Tutar({ boyut, style, ...props }: TextProps & { boyut: number }) {
  const fr = useFR();
  return <FittingText {...props} style={[RAKAM, { fontSize: boyut, color: fr.rakam }, style]} />;
}
