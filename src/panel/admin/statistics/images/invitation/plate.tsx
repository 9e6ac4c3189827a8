import { StyleSheet, View } from 'react-native';
import { Defs, Path, Polygon } from 'react-native-svg';
import { fixed } from '@/core/theme';
import { STORY_W, UST_PAY } from '@/ui/picture/canvas';
import { FittingYazi, Yazi } from '@/ui/picture/text';
import { sayiPuntosu, splitPlus } from '../number-sizes';
import { Layer, LINING, Linear } from '../paint';
import { pahli } from '../shapes';

const WIDTH = STORY_W - 32;
const HEIGHT = 126;

/** In this face the digits begin so far below the top of their line, and are so high; in em. */
const ABOVE_DIGITS = 0.1815;
const DIGITS = 0.637;
/** iOS centres a text only in a line as high as the face's own. So the line is that high, and margins take it back. */
const LINE = 1.22;

export function Plaka({ metin, mesaj }: { metin: string; mesaj: string }) {
  const size = sayiPuntosu(metin);
  const { digits, plus } = splitPlus(metin);
  const figure = [styles.figure, { fontSize: size, lineHeight: LINE * size }];
  const spare = ((LINE - 1) * size) / 2;
  // Digits, a gap of 9 and a headline of 15 stand in the middle of the plate.
  const top = (HEIGHT - (DIGITS * size + 9 + 15)) / 2 - ABOVE_DIGITS * size;
  return (
    <View style={styles.plate}>
      <Layer width={WIDTH} height={HEIGHT + 8}>
        <Defs>
          <Linear
            id="dvPlaka"
            to={[0.3, 1]}
            stops={[
              [0, '#f6e3a2'],
              [0.42, fixed.goldBright],
              [0.78, '#d0aa48'],
              [1, '#b48b2f'],
            ]}
          />
        </Defs>
        <Path d={pahli(0, 6, WIDTH, HEIGHT, 12)} fill="#16040a" fillOpacity={0.45} />
        <Path d={pahli(0, 0, WIDTH, HEIGHT, 12)} fill="url(#dvPlaka)" />
        <Polygon points="46,0 84,0 50,126 12,126" fill="#ffffff" fillOpacity={0.16} />
        <Polygon points="92,0 98,0 64,126 58,126" fill="#ffffff" fillOpacity={0.1} />
        <Path
          d={pahli(5, 5, 282, 116, 9)}
          fill="none"
          stroke={fixed.bordo}
          strokeOpacity={0.4}
          strokeWidth={0.9}
        />
        <Polygon points="5,59.5 8.5,63 5,66.5 1.5,63" fill={fixed.bordo} fillOpacity={0.55} />
        <Polygon points="287,59.5 290.5,63 287,66.5 283.5,63" fill={fixed.bordo} fillOpacity={0.55} />
      </Layer>
      <View style={[styles.row, { height: LINE * size, marginTop: top - spare, marginBottom: -spare }]}>
        <Yazi numberOfLines={1} style={figure}>
          {digits}
        </Yazi>
        {plus && <Yazi style={[figure, { top: -0.13 * size }]}>+</Yazi>}
      </View>
      <FittingYazi minScale={0.8} style={[styles.headline, { marginTop: 3.7 - ABOVE_DIGITS * size }]}>
        {mesaj}
      </FittingYazi>
    </View>
  );
}

const styles = StyleSheet.create({
  plate: { position: 'absolute', left: 16, top: UST_PAY + 8, width: WIDTH, height: HEIGHT },
  row: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'center' },
  figure: {
    ...LINING,
    fontFamily: 'KartSerif',
    color: fixed.bordo2,
    includeFontPadding: false,
    textShadowColor: 'rgba(255,242,205,0.65)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 1,
  },
  headline: {
    marginHorizontal: 12,
    fontFamily: 'KartSerifItalik',
    fontSize: 18,
    lineHeight: 22,
    textAlign: 'center',
    color: fixed.bordo,
    includeFontPadding: false,
  },
});
