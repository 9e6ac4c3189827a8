import { View, type ViewStyle } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { useGradientId } from '../ring';

/** Darkens a photo under its texts. A gradient, since flat steps show as stripes across a light photo. */
export function Shade({ opacities, style }: { opacities: number[]; style: ViewStyle }) {
  const id = useGradientId('sh');
  return (
    <View style={style}>
      <Svg width="100%" height="100%" viewBox="0 0 100 100" preserveAspectRatio="none">
        <Defs>
          <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
            {opacities.map((opacity, i) => (
              <Stop
                key={opacity}
                offset={i / (opacities.length - 1)}
                stopColor="#000"
                stopOpacity={opacity}
              />
            ))}
          </LinearGradient>
        </Defs>
        <Rect width={100} height={100} fill={`url(#${id})`} />
      </Svg>
    </View>
  );
}
