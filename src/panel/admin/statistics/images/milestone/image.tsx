import { StyleSheet, type TextStyle, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { faded, fixed } from '@/core/theme';
import {
  ALT_PAY,
  anaMesaj,
  anaSayiYaz,
  buyuk,
  type IkincilOlcu,
  ikincilOlculer,
  MAGAZA_SATIRI,
  SITE,
  STORY_H,
  tarihYaz,
  UST_PAY,
  UYGULAMA_ADI,
} from '@/ui/picture/canvas';
import { useKartFontlari } from '@/ui/picture/fonts';
import { FittingYazi, TL, Yazi } from '@/ui/picture/text';
import { splitPlus } from '../number-sizes';
import { Canvas, LINING, Seal } from '../paint';
import { pirilti } from '../shapes';
import type { StoryProps } from '../story-props';
import { MilestoneDrawing } from './drawing';
import { digitsBottom, endAngle, FIGURE_Y, sayiOlcusu } from './wreath';

const { cream, creamDim, gold, goldBright } = fixed;

const GLOW = 16;

/** "Kilometre Taşı": the count in a laurel wreath. */
export function KilometreTasi(props: StoryProps) {
  useKartFontlari();
  const figure = splitPlus(anaSayiYaz(props));
  const fit = sayiOlcusu(figure.digits, figure.plus);
  const { F } = fit;
  const top = FIGURE_Y - 0.606 * F;
  const [second] = ikincilOlculer(props);
  return (
    <Canvas ground="#1a060b">
      <MilestoneDrawing end={endAngle(fit)} />
      <Seal size={48} style={styles.seal} />
      <FittingYazi minScale={0.8} style={styles.title}>
        TEŞEKKÜRLER TOLVAZ
      </FittingYazi>
      <View style={[styles.row, styles.dateRow]}>
        <View style={styles.line} />
        <Yazi style={styles.date}>{buyuk(tarihYaz(props.tarih))}</Yazi>
        <View style={styles.line} />
      </View>
      <Figure {...figure} F={F} top={top + Math.max(1.5, 0.022 * F)} shadow />
      <Figure {...figure} F={F} top={top} />
      <FittingYazi minScale={0.8} style={[styles.headline, { top: digitsBottom(F) + 11 }]}>
        {anaMesaj(props)}
      </FittingYazi>
      {second && <Badge {...second} />}
      <View style={styles.footer}>
        <FittingYazi minScale={0.8} style={styles.name}>
          {buyuk(UYGULAMA_ADI)}
        </FittingYazi>
        <Yazi numberOfLines={1} style={styles.stores}>
          {MAGAZA_SATIRI}
        </Yazi>
        <Yazi numberOfLines={1} style={styles.site}>
          {SITE}
        </Yazi>
      </View>
    </Canvas>
  );
}

function Figure(props: { digits: string; plus: boolean; F: number; top: number; shadow?: boolean }) {
  const { digits, plus, F, top, shadow } = props;
  const look = [styles.figure, shadow ? styles.shadow : styles.glow];
  return (
    <View aria-hidden={shadow} style={[styles.row, styles.figureRow, { top }]}>
      <FittingYazi minScale={0.6} style={[look, { fontSize: F }]}>
        {digits}
      </FittingYazi>
      {plus && (
        <Yazi
          style={[look, { fontSize: Math.round(0.6 * F), marginTop: 0.01 * F, marginLeft: 0.04 * F - GLOW }]}
        >
          +
        </Yazi>
      )}
    </View>
  );
}

function Badge({ kisa, deger, birim }: IkincilOlcu) {
  const compact = kisa.length + deger.length > 20;
  const value = [styles.value, compact && styles.compactValue];
  const sparkle = (
    <Svg width={10} height={10}>
      <Path d={pirilti(5, 5, 4.6)} fill={goldBright} />
    </Svg>
  );
  return (
    <View style={[styles.row, styles.badgeRow]}>
      <View style={styles.badge}>
        {sparkle}
        <FittingYazi minScale={0.8} style={[styles.words, compact && styles.compactWords]}>
          {`${buyuk(kisa)}  `}
          {birim ? (
            <TL deger={deger} style={value} birimStyle={styles.unit} />
          ) : (
            <Yazi style={value}>{deger}</Yazi>
          )}
        </FittingYazi>
        {sparkle}
      </View>
    </View>
  );
}

const text: TextStyle = { textAlign: 'center', includeFontPadding: false };

const styles = StyleSheet.create({
  row: { position: 'absolute', left: 0, right: 0, flexDirection: 'row', justifyContent: 'center' },
  seal: { position: 'absolute', left: 138, top: 140 },
  title: {
    ...text,
    position: 'absolute',
    top: UST_PAY + 4,
    left: 18,
    right: 18,
    fontFamily: 'KartCinzel',
    fontSize: 16.5,
    letterSpacing: 2.8,
    color: cream,
  },
  dateRow: { top: UST_PAY + 31, alignItems: 'center', gap: 9 },
  line: { width: 30, height: 1, backgroundColor: gold, opacity: 0.6 },
  date: { ...text, fontFamily: 'KartCinzel', fontSize: 9.5, letterSpacing: 2.2, color: creamDim },
  figureRow: { alignItems: 'flex-start' },
  /** A text's glow ends at its box, so the box reaches out by as much. */
  figure: {
    ...text,
    ...LINING,
    fontFamily: 'KartSerif',
    paddingHorizontal: GLOW,
    marginLeft: -GLOW,
    marginRight: -GLOW,
  },
  shadow: { color: '#5e410d' },
  glow: {
    color: goldBright,
    textShadowColor: 'rgba(255, 216, 120, 0.4)',
    textShadowOffset: { width: 0, height: 0 },
    textShadowRadius: GLOW,
  },
  headline: {
    ...text,
    position: 'absolute',
    left: 50,
    right: 50,
    fontFamily: 'KartSerifItalik',
    fontSize: 20,
    color: cream,
  },
  badgeRow: { top: 405, left: 28, right: 28 },
  badge: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 13,
    paddingVertical: 3,
    borderWidth: 1,
    borderColor: faded(fixed.goldBright, 0.75),
    borderRadius: 999,
    backgroundColor: faded(fixed.goldBright, 0.1),
  },
  words: {
    ...text,
    flexShrink: 1,
    fontFamily: 'KartCinzel',
    fontSize: 10.5,
    letterSpacing: 1.5,
    color: cream,
  },
  compactWords: { fontSize: 9.5, letterSpacing: 1.1 },
  value: { ...LINING, fontFamily: 'KartSerif', fontSize: 19, letterSpacing: 0.2, color: goldBright },
  compactValue: { fontSize: 16 },
  unit: { fontSize: 14, color: goldBright },
  footer: { position: 'absolute', top: STORY_H - ALT_PAY - 8, left: 20, right: 20 },
  name: { ...text, fontFamily: 'KartCinzel', fontSize: 12.5, letterSpacing: 2, color: goldBright },
  stores: {
    ...text,
    marginTop: 5,
    fontSize: 10.5,
    fontWeight: '600',
    letterSpacing: 0.2,
    color: faded(fixed.cream, 0.86),
  },
  site: { ...text, marginTop: 3, fontFamily: 'KartMonoOrta', fontSize: 10, letterSpacing: 0.6, color: gold },
});
