import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Text, type TextProps } from 'react-native-svg';
import { useTheme } from '@/ui/theme';

interface Props {
  spoken: string;
  height: number;
  draw: (width: number) => ReactNode;
  /** Its parts, spread from edge to edge. */
  legend: ReactNode;
  children?: ReactNode;
}

/** A chart as wide as there is room for, with its legend: one picture to a screen reader. */
export function ChartFrame({ spoken, height, draw, legend, children }: Props) {
  const [width, setWidth] = useState(0);
  return (
    <View accessible role="img" aria-label={spoken} style={styles.chart}>
      <View style={{ height }} onLayout={({ nativeEvent }) => setWidth(Math.floor(nativeEvent.layout.width))}>
        {width > 0 && (
          <Svg width={width} height={height} style={styles.drawing}>
            {draw(width)}
          </Svg>
        )}
      </View>
      <View style={styles.legend}>{legend}</View>
      {children}
    </View>
  );
}

/** A value written into the drawing. */
export function ChartLabel(props: TextProps) {
  const { colors } = useTheme();
  return <Text fontFamily="sans-serif" fontSize={10.5} fontWeight="700" fill={colors.ink} {...props} />;
}

export const legendStyles = StyleSheet.create({
  text: { flexShrink: 1, fontSize: 10.5, lineHeight: 15 },
  middle: { textAlign: 'center' },
  right: { textAlign: 'right' },
  bold: { fontWeight: '700' },
});

const styles = StyleSheet.create({
  chart: { gap: 4 },
  /** Out of the flow, or it would keep its area from getting narrower. */
  drawing: { position: 'absolute' },
  legend: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 6 },
});
