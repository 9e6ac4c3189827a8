import { Image, StyleSheet, View } from 'react-native';
import { faded, fixed } from '@/core/theme';
import { Shade } from '@/stories/pages/shade';
import { ALT_PAY, buyuk, SON_SATIR_ALT, STORY_H, STORY_W, UST_PAY, UYGULAMA_ADI } from '@/ui/picture/canvas';
import { Yazi } from '@/ui/picture/text';
import { type LogoProps, RoundLogo } from '../pictures/logo';
import type { GorselEtiketi } from './price-tag';

const TOP_SHADE = Array.from({ length: 7 }, (_, i) => 0.55 * (1 - i / 6));
const BOTTOM_SHADE = Array.from({ length: 17 }, (_, i) => 0.86 * (i / 16) ** 1.4);
const LONG_TITLE = 48;

interface Props extends LogoProps {
  uri: string;
  dikey: boolean;
  magaza: string;
  baslik: string;
  etiket: GorselEtiketi | null;
  fotoYuklendi: (kopya: 'on' | 'arka') => void;
  fotoHatali: () => void;
}

/** A story as a picture: a tall photo fills it, any other stands whole on its own blur. */
export function HikayeGorseli({
  uri,
  dikey,
  magaza,
  baslik,
  etiket,
  fotoYuklendi,
  fotoHatali,
  ...logo
}: Props) {
  // Android would fade a photo in, and a capture could catch it halfway.
  const photo = { source: { uri }, fadeDuration: 0, onError: fotoHatali };
  return (
    <View style={styles.canvas}>
      {!dikey && (
        <>
          <Image
            {...photo}
            testID="blurred-photo"
            resizeMode="cover"
            blurRadius={30}
            onLoad={() => fotoYuklendi('arka')}
            style={StyleSheet.absoluteFill}
          />
          <View style={styles.veil} />
        </>
      )}
      <View style={dikey ? StyleSheet.absoluteFill : styles.band}>
        <Image
          {...photo}
          testID="story-photo"
          resizeMode={dikey ? 'cover' : 'contain'}
          onLoad={() => fotoYuklendi('on')}
          style={styles.photo}
        />
      </View>
      <Shade opacities={TOP_SHADE} style={styles.topShade} />
      <Shade opacities={BOTTOM_SHADE} style={styles.bottomShade} />
      {magaza !== '' && (
        <View style={styles.shop}>
          <RoundLogo {...logo} name={magaza} size={38} ring={1.5} fontSize={16} />
          <Yazi numberOfLines={2} style={styles.shopName}>
            {magaza}
          </Yazi>
        </View>
      )}
      <View style={styles.words}>
        {baslik !== '' && (
          <Yazi numberOfLines={3} style={[styles.title, baslik.length > LONG_TITLE && styles.longTitle]}>
            {baslik}
          </Yazi>
        )}
        {etiket && <PriceTag {...etiket} />}
      </View>
      <View style={styles.footer}>
        <View style={styles.footerRule} />
        <Yazi style={styles.appName}>{buyuk(UYGULAMA_ADI)}</Yazi>
      </View>
    </View>
  );
}

function PriceTag({ ad, tutar, not, zaman }: GorselEtiketi) {
  return (
    <View style={styles.tag}>
      <Yazi numberOfLines={1} style={styles.tagName}>
        {ad}
      </Yazi>
      <Yazi style={styles.amount}>{`≈ ${tutar}`}</Yazi>
      {not !== null && (
        <Yazi numberOfLines={2} style={styles.note}>
          {not}
        </Yazi>
      )}
      <View style={styles.tagRule} />
      <Yazi numberOfLines={2} style={styles.time}>
        {zaman}
      </Yazi>
    </View>
  );
}

const across = { position: 'absolute', left: 0, right: 0 } as const;
const inset = { position: 'absolute', left: 18, right: 18 } as const;
/** The photo under a text may be as bright as the text. */
const legible = {
  textShadowColor: 'rgba(0,0,0,0.9)',
  textShadowRadius: 5,
  textShadowOffset: { width: 0, height: 1 },
};

const styles = StyleSheet.create({
  canvas: { width: STORY_W, height: STORY_H, overflow: 'hidden', backgroundColor: '#1a060b' },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.35)' },
  band: { ...across, top: UST_PAY + 50, bottom: ALT_PAY + 70 },
  photo: { flex: 1 },
  topShade: { ...across, top: 0, height: UST_PAY + 70 },
  bottomShade: { ...across, bottom: 0, height: STORY_H * 0.58 },
  shop: { ...inset, top: UST_PAY, flexDirection: 'row', alignItems: 'center', gap: 10 },
  shopName: {
    ...legible,
    flex: 1,
    fontFamily: 'KartSerif',
    fontSize: 20,
    lineHeight: 23,
    color: fixed.cream,
  },
  words: { ...inset, bottom: ALT_PAY, gap: 12 },
  title: { ...legible, fontFamily: 'KartSerif', fontSize: 27, lineHeight: 30, color: '#fff' },
  longTitle: { fontSize: 22, lineHeight: 25 },
  tag: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    paddingHorizontal: 13,
    paddingVertical: 9,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: faded(fixed.goldBright, 0.75),
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  tagName: { fontSize: 13, fontWeight: '700', color: '#fff' },
  amount: {
    fontSize: 28,
    lineHeight: 33,
    fontWeight: '900',
    fontVariant: ['tabular-nums'],
    color: fixed.goldBright,
  },
  note: { fontSize: 11, fontVariant: ['tabular-nums'], color: 'rgba(255,255,255,0.78)' },
  tagRule: { height: 1, marginVertical: 6, backgroundColor: faded(fixed.goldBright, 0.45) },
  time: { fontSize: 10.5, fontWeight: '700', fontVariant: ['tabular-nums'], color: fixed.creamDim },
  footer: { ...across, bottom: STORY_H - SON_SATIR_ALT + 6, alignItems: 'center', gap: 6 },
  footerRule: { width: 28, height: 1.5, backgroundColor: fixed.gold },
  appName: { fontFamily: 'KartCinzel', fontSize: 10.5, letterSpacing: 2, color: fixed.goldBright },
});
