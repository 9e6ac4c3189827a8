import { Fragment } from 'react';
import { StyleSheet, type TextStyle, View } from 'react-native';
import { Defs, Path, Rect } from 'react-native-svg';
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
  STORY_W,
  tarihYaz,
  UST_PAY,
  UYGULAMA_ADI,
} from '@/ui/picture/canvas';
import { useKartFontlari } from '@/ui/picture/fonts';
import { FittingYazi, TL, Yazi } from '@/ui/picture/text';
import { anaPunto, splitPlus, sutunPunto } from '../number-sizes';
import { Canvas, Layer, LINING, OvalFill, Seal, Shine } from '../paint';
import type { StoryProps } from '../story-props';
import { paperTexture } from './texture';

const { bordo, bordoMid, gold: altin } = fixed;
const murekkep = '#33191f';
const soluk = '#71585d';
const altinKoyu = '#a07c1f';
const kural = faded(fixed.bordo, 0.3);

/** "Sayılarla": the figures as the page of a printed report. */
export function Sayilarla(props: StoryProps) {
  useKartFontlari();
  const olculer = ikincilOlculer(props);
  return (
    <Canvas ground="#f8efe1">
      <KagitZemin />
      <View style={[styles.band, { top: 0 }]} />
      <View style={[styles.goldLine, { top: 6 }]} />
      <View style={[styles.goldLine, { bottom: 6 }]} />
      <View style={[styles.band, { bottom: 0 }]} />
      <View style={[styles.block, styles.kunye]}>
        <CiftKural kalinUstte />
        <Yazi style={styles.title}>SAYILARLA</Yazi>
        <CiftKural />
        <View style={styles.dateRow}>
          <Yazi style={styles.date}>{buyuk(tarihYaz(props.tarih))}</Yazi>
          <Yazi style={styles.date}>KULLANIM RAPORU</Yazi>
        </View>
      </View>
      <Kahraman {...props} />
      {olculer.length > 0 && <Ayrac />}
      <View style={[styles.block, styles.row, styles.ayrinti]}>
        {olculer.map((o, i) => (
          <Fragment key={o.tur}>
            {i > 0 && <View style={styles.divider} />}
            <SutunGoster o={o} genislik={olculer.length > 1 ? 125 : 200} />
          </Fragment>
        ))}
      </View>
      <View style={[styles.block, styles.dip]}>
        <CiftKural />
        <View style={[styles.row, styles.brand]}>
          <View style={[styles.row, styles.ring]}>
            <Seal size={37} />
          </View>
          <View style={styles.grow}>
            <FittingYazi minScale={0.8} style={styles.name}>
              {UYGULAMA_ADI}
            </FittingYazi>
            <FittingYazi minScale={0.8} style={styles.stores}>
              {MAGAZA_SATIRI}
            </FittingYazi>
            <Yazi numberOfLines={1} style={styles.site}>
              {SITE}
            </Yazi>
          </View>
        </View>
      </View>
    </Canvas>
  );
}

function KagitZemin() {
  const { dark, light, fibres } = paperTexture();
  return (
    <Layer>
      <Defs>
        <Shine
          id="syKagit"
          stops={[
            [0, '#fdf8f0'],
            [0.55, '#f8efe1'],
            [1, '#eedcc3'],
          ]}
        />
      </Defs>
      <OvalFill id="syKagit" at={[50, 36]} radii={[78, 64]} />
      <Path d={dark} fill={bordo} fillOpacity={0.07} />
      <Path d={light} fill="#ffffff" fillOpacity={0.6} />
      <Path d={fibres} fill="none" stroke="#7a5a3a" strokeOpacity={0.09} strokeWidth={0.35} />
    </Layer>
  );
}

/** Drawn as shapes: views would be rounded to whole pixels, and the two rules come out alike. */
function CiftKural({ kalinUstte = false }: { kalinUstte?: boolean }) {
  const [upper, lower] = kalinUstte ? [1.6, 0.6] : [0.6, 1.6];
  const width = STORY_W - 48;
  return (
    <View style={{ height: upper + 2 + lower }}>
      <Layer width={width} height={5}>
        <Rect width={width} height={upper} fill={bordo} />
        <Rect y={upper + 2} width={width} height={lower} fill={bordo} />
      </Layer>
    </View>
  );
}

/** The face's line is far higher than its figures: the margins take back what stands empty, in em. */
const tight = (size: number, above: number, below: number): TextStyle => ({
  fontSize: size,
  lineHeight: Math.round(size * 1.22),
  marginTop: -Math.round(size * above),
  marginBottom: -Math.round(size * below),
});

function Kahraman(props: StoryProps) {
  const text = anaSayiYaz(props);
  const { digits, plus } = splitPlus(text);
  const size = anaPunto(text);
  const line = (width: number) => <View style={[styles.shortLine, { width }]} />;
  return (
    <View style={styles.kahraman}>
      <View style={[styles.row, styles.labelRow]}>
        {line(26)}
        <Yazi style={styles.label}>{props.kip === 'aktif' ? 'AKTİF KULLANICI' : 'BUGÜNE KADAR'}</Yazi>
        {line(26)}
      </View>
      <FittingYazi
        minScale={0.7}
        style={[styles.figure, tight(size, 0.19, 0.21), { letterSpacing: -0.012 * size }]}
      >
        {digits}
        {plus && <Yazi style={styles.plus}>+</Yazi>}
      </FittingYazi>
      <FittingYazi minScale={0.8} style={styles.headline}>
        {anaMesaj(props)}
      </FittingYazi>
      <View style={[styles.row, styles.signatureRow]}>
        {line(14)}
        <Yazi style={styles.signature}>Teşekkürler Tolvaz</Yazi>
        {line(14)}
      </View>
    </View>
  );
}

function Ayrac() {
  return (
    <View style={[styles.row, styles.ayracYer]}>
      <View style={styles.separator} />
      <View style={styles.diamond} />
      <View style={styles.separator} />
    </View>
  );
}

function SutunGoster({ o, genislik }: { o: IkincilOlcu; genislik: number }) {
  const size = sutunPunto(o, genislik);
  const line = tight(size, 0.1, 0.18);
  // The lira sign's face would make its line higher, and lift this column over the other.
  const style = [styles.figure, styles.value, line, { height: line.lineHeight }];
  return (
    <View style={{ width: genislik }}>
      <FittingYazi minScale={0.85} style={styles.columnLabel}>
        {buyuk(o.tur === 'gram' ? o.etiket : o.kisa)}
      </FittingYazi>
      {o.birim ? (
        <TL
          deger={o.deger}
          numberOfLines={1}
          style={style}
          birimStyle={{ fontSize: Math.round(size * 0.78), color: murekkep }}
        />
      ) : (
        <Yazi numberOfLines={1} style={style}>
          {o.deger}
        </Yazi>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  band: { position: 'absolute', left: 0, right: 0, height: 6, backgroundColor: bordo },
  goldLine: { position: 'absolute', left: 0, right: 0, height: 1, backgroundColor: altin },
  block: { position: 'absolute', left: 24, right: 24 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  grow: { flex: 1 },

  kunye: { top: UST_PAY - 4 },
  title: {
    marginTop: 4,
    marginBottom: 5,
    paddingLeft: 8,
    fontFamily: 'KartCinzel',
    fontSize: 21,
    lineHeight: 27,
    letterSpacing: 8,
    textAlign: 'center',
    color: bordo,
  },
  dateRow: { marginTop: 5, flexDirection: 'row', justifyContent: 'space-between' },
  date: { ...LINING, fontFamily: 'KartMonoOrta', fontSize: 9, letterSpacing: 0.6, color: soluk },

  kahraman: { position: 'absolute', top: 140, left: 18, right: 18, height: 172, justifyContent: 'center' },
  labelRow: { gap: 8, marginBottom: 8 },
  shortLine: { height: 0.8, backgroundColor: altin },
  label: { paddingLeft: 2.6, fontFamily: 'KartCinzel', fontSize: 9.5, letterSpacing: 2.6, color: bordoMid },
  figure: {
    ...LINING,
    fontFamily: 'KartSerif',
    textAlign: 'center',
    color: bordo,
    includeFontPadding: false,
  },
  plus: { color: altinKoyu },
  headline: {
    marginTop: 4,
    fontFamily: 'KartSerifItalik',
    fontSize: 19.5,
    lineHeight: 25,
    textAlign: 'center',
    color: murekkep,
  },
  signatureRow: { gap: 7, marginTop: 3 },
  signature: { fontFamily: 'KartSerifItalik', fontSize: 14, lineHeight: 18, color: bordoMid },

  ayracYer: { position: 'absolute', top: 314, alignSelf: 'center', width: 150, gap: 7 },
  separator: { flex: 1, height: 0.8, backgroundColor: kural },
  diamond: { width: 5, height: 5, backgroundColor: altin, transform: [{ rotate: '45deg' }] },

  ayrinti: { top: 330, height: 110 },
  divider: { width: 0.8, height: 50, marginHorizontal: 12, backgroundColor: kural },
  columnLabel: {
    fontFamily: 'KartCinzel',
    fontSize: 9.5,
    lineHeight: 13,
    letterSpacing: 1.1,
    textAlign: 'center',
    color: soluk,
  },
  value: { color: murekkep },

  dip: { top: STORY_H - ALT_PAY - 20 },
  brand: { marginTop: 10, gap: 11 },
  ring: { width: 42, height: 42, borderWidth: 1, borderColor: altin, borderRadius: 21 },
  name: { fontFamily: 'KartSerif', fontSize: 17, lineHeight: 20, color: bordo },
  stores: { fontFamily: 'KartSerifItalik', fontSize: 11.5, lineHeight: 14, color: soluk },
  site: {
    marginTop: 1,
    fontFamily: 'KartMonoOrta',
    fontSize: 9,
    lineHeight: 12,
    letterSpacing: 0.4,
    color: bordoMid,
  },
});
