import type { ReactNode } from 'react';
import { Circle, G, Path, Rect, Svg } from 'react-native-svg';

export interface IconProps {
  color: string;
  size?: number;
}

function Outline({ color, size = 17, children }: IconProps & { children: ReactNode }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
      <G fill="none" stroke={color} strokeWidth={1.7} strokeLinecap="round" strokeLinejoin="round">
        {children}
      </G>
    </Svg>
  );
}

export const IkPin = (props: IconProps) => (
  <Outline {...props}>
    <Path d="M12 21c-4.2-3.6-7-7.1-7-11a7 7 0 0 1 14 0c0 3.9-2.8 7.4-7 11z" />
    <Circle cx={12} cy={10} r={2.6} />
  </Outline>
);

export const IkTel = (props: IconProps) => (
  <Outline {...props}>
    <Path d="M6.2 3.5h2.6l1.7 4.4-2.1 1.6a12 12 0 0 0 6.1 6.1l1.6-2.1 4.4 1.7v2.6a2 2 0 0 1-2.2 2A15.5 15.5 0 0 1 4.2 5.7a2 2 0 0 1 2-2.2z" />
  </Outline>
);

export const IkSaat = (props: IconProps) => (
  <Outline {...props}>
    <Circle cx={12} cy={12} r={8.6} />
    <Path d="M12 7.2V12l3.2 2" />
  </Outline>
);

export const IkTakvim = (props: IconProps) => (
  <Outline {...props}>
    <Rect x={4} y={5.5} width={16} height={14.5} rx={1.5} />
    <Path d="M4 10h16M8.5 3.5v4M15.5 3.5v4" />
  </Outline>
);

export const IkWa = (props: IconProps) => (
  <Outline {...props}>
    <Path d="M3.8 20.2l1.27-4.2A8 8 0 1 1 8 18.93z" />
    <Path
      d="M9.2 7.9h1l.9 2.1-.8 1a5.6 5.6 0 0 0 2.7 2.7l1-.8 2.1.9v1c0 .8-.8 1.4-1.7 1.3a7.6 7.6 0 0 1-6.5-6.5c-.1-.9.5-1.7 1.3-1.7z"
      fill={props.color}
      stroke="none"
    />
  </Outline>
);

export const IkYol = (props: IconProps) => (
  <Outline {...props}>
    <Path d="M20.5 3.5l-7.3 17-2.3-7.4-7.4-2.3z" />
  </Outline>
);

export const IkWeb = (props: IconProps) => (
  <Outline {...props}>
    <Circle cx={12} cy={12} r={8.6} />
    <Path d="M3.4 12h17.2M12 3.4c4.4 4.6 4.4 12.6 0 17.2c-4.4-4.6-4.4-12.6 0-17.2z" />
  </Outline>
);

export const IkInsta = (props: IconProps) => (
  <Outline {...props}>
    <Rect x={3.6} y={3.6} width={16.8} height={16.8} rx={5} />
    <Circle cx={12} cy={12} r={4} />
    <Circle cx={16.9} cy={7.1} r={1.15} fill={props.color} stroke="none" />
  </Outline>
);
