import { StyleSheet, View } from 'react-native';
import Svg, { Defs, G, LinearGradient, Path, RadialGradient, Rect, Stop } from 'react-native-svg';
import { fixed } from '@/core/theme';
import { DESEN_H, DESEN_W, desenYollari } from './pattern';
import { MUHUR_KUTU, MUHUR_YOLU } from './seal';

const STRETCHED = {
  width: '100%',
  height: '100%',
  preserveAspectRatio: 'none',
  style: StyleSheet.absoluteFill,
};
const BOX = { width: 100, height: 100 };

const BASE = (
  <Svg {...STRETCHED} viewBox="0 0 100 100">
    <Defs>
      <LinearGradient id="ukZemin" x1="0" y1="0" x2="1" y2="1">
        <Stop offset={0} stopColor={fixed.bordoMid} />
        <Stop offset={0.46} stopColor={fixed.bordo} />
        <Stop offset={1} stopColor="#3c0c15" />
      </LinearGradient>
      <RadialGradient id="ukIsik" gradientUnits="userSpaceOnUse" cx={0} cy={0} fx={0} fy={0} r={110}>
        <Stop offset={0} stopColor={fixed.goldBright} stopOpacity={0.22} />
        <Stop offset={0.55} stopColor={fixed.goldBright} stopOpacity={0} />
      </RadialGradient>
      <RadialGradient id="ukGolge" gradientUnits="userSpaceOnUse" cx={100} cy={100} fx={100} fy={100} r={85}>
        <Stop offset={0} stopColor="#000" stopOpacity={0.3} />
        <Stop offset={0.62} stopColor="#000" stopOpacity={0} />
      </RadialGradient>
    </Defs>
    <Rect {...BOX} fill="url(#ukZemin)" />
    <Rect {...BOX} fill="url(#ukIsik)" />
    <Rect {...BOX} fill="url(#ukGolge)" />
  </Svg>
);

const SHEEN = (
  <Svg {...STRETCHED} viewBox="0 0 100 100">
    <Defs>
      <LinearGradient id="ukParilti" x1="0" y1="0.2" x2="1" y2="0.8">
        <Stop offset={0.36} stopColor="#ffecbe" stopOpacity={0} />
        <Stop offset={0.46} stopColor="#ffecbe" stopOpacity={0.075} />
        <Stop offset={0.57} stopColor="#ffecbe" stopOpacity={0} />
      </LinearGradient>
    </Defs>
    <Rect {...BOX} fill="url(#ukParilti)" />
  </Svg>
);

export function KartZemini({ desenRenk }: { desenRenk: string }) {
  return (
    <View aria-hidden pointerEvents="none" style={StyleSheet.absoluteFill}>
      {BASE}
      <Svg {...STRETCHED} viewBox={`0 0 ${DESEN_W} ${DESEN_H}`}>
        <G opacity={0.13} fill="none" stroke={desenRenk} strokeWidth={0.6}>
          <Path d={desenYollari().join('')} />
        </G>
      </Svg>
      <View style={styles.seal}>
        <Svg width="100%" height="100%" viewBox={`0 0 ${MUHUR_KUTU} ${MUHUR_KUTU}`}>
          <Path d={MUHUR_YOLU} fill={desenRenk} fillRule="evenodd" fillOpacity={0.075} />
        </Svg>
      </View>
      {SHEEN}
    </View>
  );
}

const styles = StyleSheet.create({
  seal: { position: 'absolute', top: '4%', right: '-9%', height: '92%', aspectRatio: 1 },
});
