import { StyleSheet, View } from 'react-native';
import { Circle, Defs, G, Polygon, Polyline, Rect, type RectProps } from 'react-native-svg';
import { faded, fixed } from '@/core/theme';
import { tlRakam } from '@/ui/picture/canvas';
import { TL, Yazi } from '@/ui/picture/text';
import { Layer, Linear, Seal } from '../paint';

const { bordo, cream, gold, goldBright } = fixed;

const SIZE = { width: 146, height: 230 };

/** The widths of the name and of the price, and whether it rises. */
const ROWS = [
  [40, 34, true],
  [30, 40, true],
  [46, 30, false],
  [36, 37, true],
  [42, 32, true],
  [28, 38, false],
] as const;

const SPARKLINE = '90,75 95,71 99,73 104,66 108,68 113,57';

export function Telefon({ gram }: { gram: number | null }) {
  return (
    <View style={styles.phone}>
      <TelefonCizimi gramVar={gram !== null} />
      <Seal size={14} style={styles.seal} />
      {gram !== null && (
        <>
          <Yazi style={styles.label}>GRAM ALTIN</Yazi>
          <TL deger={tlRakam(gram)} numberOfLines={1} style={styles.price} birimStyle={styles.unit} />
        </>
      )}
    </View>
  );
}

function Box({ at: [x, y, width, height, rx], ...paint }: RectProps & { at: number[] }) {
  return <Rect x={x} y={y} width={width} height={height} rx={rx} {...paint} />;
}

function TelefonCizimi({ gramVar }: { gramVar: boolean }) {
  return (
    <Layer {...SIZE}>
      <Defs>
        <Linear
          id="dvKenarAltin"
          to={[1, 1]}
          stops={[
            [0, '#f6e2a0'],
            [0.35, goldBright],
            [0.7, gold],
            [1, '#8f6c20'],
          ]}
        />
        <Linear
          id="dvEkran"
          to={[0, 1]}
          stops={[
            [0, '#231a1d'],
            [1, '#120c0e'],
          ]}
        />
      </Defs>
      <Box at={[10, 10, 132, 216, 22]} fill="#16040a" fillOpacity={0.5} />
      <G transform="translate(4 2)">
        {/* Keys, frame and screen */}
        <Box at={[-1.6, 46, 2.6, 16, 1.3]} fill={gold} />
        <Box at={[-1.6, 68, 2.6, 26, 1.3]} fill={gold} />
        <Box at={[131, 58, 2.6, 34, 1.3]} fill={gold} />
        <Box at={[0, 0, 132, 216, 22]} fill="url(#dvKenarAltin)" />
        <Box at={[2.4, 2.4, 127.2, 211.2, 20]} fill="#0d0809" />
        <Box at={[5, 5, 122, 206, 17]} fill="url(#dvEkran)" />
        {/* Status bar and header */}
        <Box at={[16, 13, 13, 3.5, 1.75]} fill={cream} fillOpacity={0.6} />
        <Box at={[109, 12.5, 10, 5, 1.5]} fill="none" stroke={cream} strokeOpacity={0.6} strokeWidth={0.8} />
        <Box at={[110.5, 14, 6, 2, 0.6]} fill={cream} fillOpacity={0.6} />
        <Box at={[49, 11, 34, 9, 4.5]} fill="#000000" />
        <Box at={[33, 28.5, 52, 4.5, 2.25]} fill={cream} fillOpacity={0.85} />
        <Box at={[33, 35.5, 30, 3, 1.5]} fill={goldBright} fillOpacity={0.6} />
        <Circle
          cx={113}
          cy={33}
          r={4.2}
          fill="none"
          stroke={goldBright}
          strokeOpacity={0.85}
          strokeWidth={1}
        />
        {/* The price card */}
        <Box at={[12, 46, 108, 36, 9]} fill={bordo} stroke={gold} strokeOpacity={0.8} strokeWidth={0.8} />
        {!gramVar && (
          <>
            <Box at={[20, 52, 30, 3.5, 1.75]} fill={cream} fillOpacity={0.55} />
            <Box at={[20, 60, 54, 9, 4.5]} fill={goldBright} />
          </>
        )}
        <Polygon points={`${SPARKLINE} 113,78 90,78`} fill={goldBright} fillOpacity={0.14} />
        <Polyline
          points={SPARKLINE}
          fill="none"
          stroke={goldBright}
          strokeWidth={1.4}
          strokeLinejoin="round"
          strokeLinecap="round"
        />
        <Circle cx={113} cy={57} r={2} fill={goldBright} />
        {/* The list, and the glare on the glass */}
        <Box at={[14, 88, 24, 2.5, 1.25]} fill={cream} fillOpacity={0.35} />
        {ROWS.map(([name, price, rises], i) => (
          <G key={name} transform={`translate(0 ${95 + 17 * i})`}>
            <Box at={[14, 6, name, 4.5, 2.25]} fill={cream} fillOpacity={0.55} />
            <Box at={[106 - price, 5, price, 6, 3]} fill={goldBright} />
            <Polygon
              points={rises ? '114,4.5 117.5,10.5 110.5,10.5' : '114,10.5 117.5,4.5 110.5,4.5'}
              fill={rises ? '#5bbd8a' : '#e86a5b'}
            />
            <Box at={[14, 15.5, 104, 0.6, 0]} fill={cream} fillOpacity={0.08} />
          </G>
        ))}
        <Polygon points="5,64 127,24 127,58 5,108" fill="#ffffff" fillOpacity={0.035} />
      </G>
    </Layer>
  );
}

const styles = StyleSheet.create({
  phone: {
    ...SIZE,
    position: 'absolute',
    left: 25,
    top: 223,
    transform: [{ rotate: '-6deg' }, { scale: 0.7 }],
  },
  seal: { position: 'absolute', left: 18, top: 28 },
  label: {
    position: 'absolute',
    left: 24,
    top: 52,
    fontSize: 7.5,
    lineHeight: 9,
    fontWeight: '800',
    letterSpacing: 1,
    color: faded(fixed.cream, 0.72),
  },
  price: {
    position: 'absolute',
    left: 24,
    top: 61,
    fontSize: 15,
    lineHeight: 18,
    fontWeight: '800',
    color: goldBright,
    fontVariant: ['tabular-nums'],
  },
  unit: { fontSize: 13, color: goldBright },
});
