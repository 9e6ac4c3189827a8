import { useEffect, useState } from 'react';
import {
  Animated,
  type StyleProp,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Hikaye, HikayeGrubu } from '@/core/stories/feed';
import { plainArrow } from '@/core/text/arrow';
import { faded, fixed, serif } from '@/core/theme';
import { NATIVE_DRIVER } from '@/platform/screen/native-driver';
import { Press } from '@/ui/controls/press';
import { BoundedText } from '@/ui/text/bounded-text';
import { FittingText } from '@/ui/text/fitting-text';
import { FiyatEtiketi } from '../pages/price-tag';
import { MAX_SCALE, SHADOW } from '../pages/sizes';
import { begeniDegistir, begenileriYukle } from '../store';
import { eylem, followLink, report } from './actions';
import { HEADER_END } from './header';
import type { Player } from './player';
import type { OynatmaSayfasi } from './playlist';

/** The block at the bottom. Touches on the free space around its contents reach the tap zones. */
export function Footer({ player, page }: { player: Player; page: OynatmaSayfasi }) {
  const { top, bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const link = page.tur === 'hikaye' ? page.h.baglanti : undefined;
  // Long texts on a small phone must not cover the close sign.
  const maxHeight = height - top - HEADER_END - bottom - 16;
  return (
    <View style={[styles.block, { bottom: bottom + 16, maxHeight }]}>
      {page.tur === 'ozet' ? (
        <Button
          text={plainArrow('Geçmiş fiyatlara bak  ↗')}
          color={fixed.cream}
          style={styles.pill}
          onPress={() => followLink(player, '/gecmis')}
        />
      ) : page.h.tur === 'kuyumcu' ? (
        <JewelerBlock key={page.id} player={player} h={page.h} g={page.g} />
      ) : (
        link && (
          <Button
            text={link.etiket}
            color={fixed.cream}
            style={styles.link}
            onPress={() => followLink(player, link.yol)}
          />
        )
      )}
    </View>
  );
}

const LINE = 20;
const LONG_TITLE = 50;

const contactLook = (key: string) =>
  key === 'wa'
    ? { text: 'WhatsApp', color: '#fff', style: [styles.contact, { backgroundColor: '#1f8a4c' }] }
    : key === 'ara'
      ? { text: 'Ara', color: fixed.bordo, style: [styles.contact, { backgroundColor: '#fff' }] }
      : { text: 'Mağaza', color: '#fff', style: [styles.contact, styles.outlined, styles.translucent] };

function JewelerBlock({ player, h, g }: { player: Player; h: Hikaye; g: HikayeGrubu }) {
  const { width, fontScale } = useWindowDimensions();
  // On a narrow phone "WhatsApp" alone would shrink.
  const fontSize = width / fontScale < 380 && h.dugmeler.length > 2 ? 12.5 : 15;
  return (
    <>
      {h.kampanya !== '' && (
        <View accessible style={styles.campaign}>
          <Text maxFontSizeMultiplier={MAX_SCALE} style={styles.campaignText}>{`🎁 ${h.kampanya}`}</Text>
          <Text maxFontSizeMultiplier={MAX_SCALE} style={styles.campaignHint}>
            Bu ekranı kuyumcuya göster
          </Text>
        </View>
      )}
      <BoundedText
        role="heading"
        maxFontSizeMultiplier={MAX_SCALE}
        style={[styles.title, h.baslik.length > LONG_TITLE && styles.longTitle]}
      >
        {h.baslik}
      </BoundedText>
      {h.aciklama !== '' && <Description text={h.aciklama} />}
      {h.etiket && <FiyatEtiketi e={h.etiket} />}
      <View style={styles.buttons}>
        <Heart storyId={h.id} />
        {h.dugmeler.map((key) => (
          <Button
            key={key}
            {...contactLook(key)}
            fontSize={fontSize}
            onPress={() => eylem(player, h, g, key)}
          />
        ))}
      </View>
    </>
  );
}

/** It gives way first, by whole lines, where the block has no room for all of its texts. */
function Description({ text }: { text: string }) {
  const line = LINE * Math.min(useWindowDimensions().fontScale, MAX_SCALE);
  const [lines, setLines] = useState<number>();
  return (
    <View
      onLayout={({ nativeEvent }) => setLines(Math.floor(nativeEvent.layout.height / line + 0.2))}
      style={styles.givesWay}
    >
      {lines !== 0 && (
        <BoundedText numberOfLines={lines} maxFontSizeMultiplier={MAX_SCALE} style={styles.text}>
          {text}
        </BoundedText>
      )}
    </View>
  );
}

function Heart({ storyId }: { storyId: string }) {
  const [liked, setLiked] = useState(false);
  const [scale] = useState(() => new Animated.Value(1));
  useEffect(() => {
    begenileriYukle().then((ids) => setLiked(ids.has(storyId)));
  }, [storyId]);

  async function begen() {
    const likes = await begeniDegistir(storyId);
    setLiked(likes);
    if (likes) {
      scale.setValue(0.6);
      Animated.spring(scale, { toValue: 1, friction: 3, useNativeDriver: NATIVE_DRIVER }).start();
    }
    report(storyId, likes ? 'begen' : 'begen_geri');
  }

  return (
    <Press
      spoken={liked ? 'Beğeniyi geri al' : 'Beğen'}
      onPress={begen}
      style={[styles.button, styles.outlined, styles.heart]}
    >
      <Animated.Text
        allowFontScaling={false}
        style={{ fontSize: 23, color: liked ? '#ff4d6d' : '#fff', transform: [{ scale }] }}
      >
        {liked ? '♥' : '♡'}
      </Animated.Text>
    </Press>
  );
}

interface ButtonProps {
  text: string;
  color: string;
  fontSize?: number;
  style: StyleProp<ViewStyle>;
  onPress: () => void;
}

function Button({ text, color, fontSize = 15, style, onPress }: ButtonProps) {
  return (
    <Press onPress={onPress} style={[styles.button, style]}>
      <FittingText maxFontSizeMultiplier={MAX_SCALE} style={[styles.buttonText, { color, fontSize }]}>
        {text}
      </FittingText>
    </Press>
  );
}

const styles = StyleSheet.create({
  block: {
    position: 'absolute',
    left: 16,
    right: 16,
    alignItems: 'flex-start',
    gap: 10,
    pointerEvents: 'box-none',
  },
  campaign: {
    maxWidth: '100%',
    gap: 2,
    paddingHorizontal: 14,
    paddingVertical: 9,
    borderRadius: 14,
    backgroundColor: fixed.goldBright,
  },
  campaignText: { fontSize: 15, fontWeight: '800', color: fixed.bordo2 },
  campaignHint: { fontSize: 11.5, fontWeight: '600', color: fixed.bordo },
  title: {
    maxWidth: '100%',
    fontFamily: serif,
    fontSize: 26,
    lineHeight: 31,
    fontWeight: '700',
    color: '#fff',
    ...SHADOW,
  },
  longTitle: { fontSize: 21, lineHeight: 26 },
  givesWay: { maxWidth: '100%', flexShrink: 1, minHeight: 0, overflow: 'hidden' },
  text: { fontSize: 14.5, lineHeight: LINE, color: 'rgba(255,255,255,0.9)', ...SHADOW },
  buttons: { alignSelf: 'stretch', flexDirection: 'row', gap: 8, marginTop: 4, pointerEvents: 'box-none' },
  button: { minHeight: 48, borderRadius: 14, justifyContent: 'center' },
  buttonText: { fontWeight: '700', textAlign: 'center' },
  outlined: { borderWidth: 1, borderColor: 'rgba(255,255,255,0.55)' },
  translucent: { backgroundColor: 'rgba(255,255,255,0.16)' },
  heart: { width: 52, alignItems: 'center' },
  contact: { flex: 1, paddingHorizontal: 6 },
  link: { alignSelf: 'stretch', minHeight: 52, paddingHorizontal: 16, backgroundColor: fixed.bordo },
  pill: {
    alignSelf: 'center',
    paddingHorizontal: 24,
    borderRadius: 24,
    borderWidth: 1,
    borderColor: faded(fixed.cream, 0.5),
  },
});
