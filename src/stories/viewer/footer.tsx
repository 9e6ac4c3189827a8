import { useEffect, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Hikaye, HikayeGrubu } from '@/core/stories/feed';
import { fixed, serif } from '@/core/theme';
import { NATIVE_DRIVER } from '@/platform/screen/native-driver';
import { Press } from '@/ui/controls/press';
import { FittingText } from '@/ui/text/fitting-text';
import { FiyatEtiketi } from '../pages/price-tag';
import { MAX_SCALE } from '../pages/sizes';
import { begeniDegistir, begenileriYukle } from '../store';
import { eylem, followLink, report } from './actions';
import type { Player } from './player';
import type { OynatmaSayfasi } from './playlist';

/** The block at the bottom. Touches on the free space around its contents reach the tap zones. */
export function Footer({ player, page }: { player: Player; page: OynatmaSayfasi }) {
  const { bottom } = useSafeAreaInsets();
  const link = page.tur === 'hikaye' ? page.h.baglanti : undefined;
  return (
    <View style={[styles.block, { bottom: bottom + 16 }]}>
      {page.tur === 'ozet' ? (
        <Button
          text="Geçmiş fiyatlara bak  ↗"
          color={fixed.cream}
          style={styles.pill}
          onPress={() => followLink(player, '/gecmis')}
        />
      ) : page.h.tur === 'kuyumcu' ? (
        <JewelerBlock player={player} h={page.h} g={page.g} />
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

const contactLook = (key: string) =>
  key === 'wa'
    ? { text: 'WhatsApp', color: '#fff', style: [styles.contact, { backgroundColor: '#1f8a4c' }] }
    : key === 'ara'
      ? { text: 'Ara', color: fixed.bordo, style: [styles.contact, { backgroundColor: '#fff' }] }
      : { text: 'Mağaza', color: '#fff', style: [styles.contact, styles.outlined, styles.translucent] };

function JewelerBlock({ player, h, g }: { player: Player; h: Hikaye; g: HikayeGrubu }) {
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
      <Text role="heading" maxFontSizeMultiplier={MAX_SCALE} style={styles.title}>
        {h.baslik}
      </Text>
      {h.aciklama !== '' && (
        <Text maxFontSizeMultiplier={MAX_SCALE} style={styles.text}>
          {h.aciklama}
        </Text>
      )}
      {h.etiket && <FiyatEtiketi e={h.etiket} />}
      <View style={styles.buttons}>
        <Heart key={h.id} storyId={h.id} />
        {h.dugmeler.map((key) => (
          <Button key={key} {...contactLook(key)} onPress={() => eylem(player, h, g, key)} />
        ))}
      </View>
    </>
  );
}

/** One for each story, so that an answer that comes after the page has turned finds no heart to set. */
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

function Button(props: { text: string; color: string; style: StyleProp<ViewStyle>; onPress: () => void }) {
  const { text, color, style, onPress } = props;
  return (
    <Press onPress={onPress} style={[styles.button, style]}>
      <FittingText maxFontSizeMultiplier={MAX_SCALE} style={[styles.buttonText, { color }]}>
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
  },
  text: { maxWidth: '100%', fontSize: 14.5, lineHeight: 20, color: 'rgba(255,255,255,0.9)' },
  buttons: { alignSelf: 'stretch', flexDirection: 'row', gap: 8, marginTop: 4, pointerEvents: 'box-none' },
  button: { minHeight: 48, borderRadius: 14, justifyContent: 'center' },
  buttonText: { fontSize: 15, fontWeight: '700', textAlign: 'center' },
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
    borderColor: 'rgba(247,236,221,0.5)',
  },
});
