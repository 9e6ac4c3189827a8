import { type ComponentProps, useLayoutEffect, useState } from 'react';
import { Animated, Easing, Image, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { gorsel } from '@/core/api/images';
import { fixed } from '@/core/theme';
import { NATIVE_DRIVER } from '@/platform/screen/native-driver';
import { useAppValue } from '@/shell/state/use-app';
import { Close } from '@/ui/controls/close';
import { usePicture } from '@/ui/picture/use-picture';
import { useNow } from '@/ui/use-now';
import { useStore } from '@/ui/use-store';
import { MAX_SCALE, SHADOW } from '../pages/sizes';
import type { Player } from './player';
import { neZaman, type OynatmaSayfasi } from './playlist';

/** How far the header reaches below the phone's own bar. */
export const HEADER_END = 64;

const ON_DARK = {
  track: 'rgba(255,255,255,0.35)',
  fill: '#fff',
  ink: '#fff',
  age: 'rgba(255,255,255,0.75)',
  words: SHADOW,
};
const ON_LIGHT = {
  track: 'rgba(51,25,31,0.2)',
  fill: fixed.bordo,
  ink: '#33191f',
  age: '#71585d',
  words: null,
};

interface Props {
  player: Player;
  pages: OynatmaSayfasi[];
  shown: OynatmaSayfasi;
  light: boolean;
  onClose: () => void;
}

/** The progress bars, and who posted. */
export function Header({ player, pages, shown, light, onClose }: Props) {
  const { top } = useSafeAreaInsets();
  const look = light ? ON_LIGHT : ON_DARK;
  const story = shown.tur === 'hikaye' ? shown : null;
  const shop = story?.h.tur === 'kuyumcu' ? story.g.jewelerId?.toString() : undefined;
  const premium = useAppValue(({ shops }) =>
    shops.some(({ id, tier }) => tier === 'premium' && String(id) === shop),
  );
  const now = useNow();
  const age = story && neZaman(story.h.tarih, now);
  const index = pages.indexOf(shown);
  return (
    <View style={[styles.header, { top: top + 6 }]}>
      <View collapsable={false} style={styles.bars}>
        {pages.map((page, i) => (
          <View key={page.id} style={[styles.track, { backgroundColor: i < index ? look.fill : look.track }]}>
            {i === index && <Progress player={player} color={look.fill} />}
          </View>
        ))}
      </View>
      <View collapsable={false} style={styles.row}>
        <Avatar sayfa={shown} />
        <Text
          numberOfLines={1}
          maxFontSizeMultiplier={MAX_SCALE}
          style={[styles.name, look.words, { color: look.ink }]}
        >
          {story ? story.g.ad : 'Günün Özeti'}
        </Text>
        {age && (
          <Text maxFontSizeMultiplier={MAX_SCALE} style={[styles.age, look.words, { color: look.age }]}>
            {age}
          </Text>
        )}
        {premium && (
          <View style={styles.badge}>
            <Text allowFontScaling={false} style={styles.badgeText}>
              PREMIUM
            </Text>
          </View>
        )}
        <CloseSign color={look.ink} signStyle={look.words} onPress={onClose} />
      </View>
    </View>
  );
}

export const CloseSign = (props: Pick<ComponentProps<typeof Close>, 'color' | 'signStyle' | 'onPress'>) => (
  <Close spoken="Hikâyeyi kapat" size={24} hitSlop={14} {...props} style={styles.close} />
);

/** The only piece that hears of a pause; while the page plays, not even this one is redrawn. */
function Progress({ player, color }: { player: Player; color: string }) {
  const run = useStore(player.run);
  const [scaleX] = useState(() => new Animated.Value(0));
  useLayoutEffect(() => {
    scaleX.setValue(player.progress());
    if (run.ms === null) return;
    const duration = Math.max(0, run.since + run.ms - performance.now());
    const drawing = Animated.timing(scaleX, {
      toValue: 1,
      duration,
      easing: Easing.linear,
      isInteraction: false,
      useNativeDriver: NATIVE_DRIVER,
    });
    drawing.start();
    return () => drawing.stop();
  }, [player, run, scaleX]);
  return (
    <Animated.View
      testID="story-progress"
      style={[styles.fill, { backgroundColor: color, transform: [{ scaleX }] }]}
    />
  );
}

function Avatar({ sayfa }: { sayfa: OynatmaSayfasi }) {
  const story = sayfa.tur === 'hikaye' ? sayfa : null;
  const { uri, onError } = usePicture(gorsel(story?.g.logo, 200));
  if (uri)
    return (
      <Image
        key={uri}
        source={{ uri }}
        onError={onError}
        style={[styles.avatar, { backgroundColor: '#fff' }]}
      />
    );
  const color = !story ? fixed.goldBright : story.h.tur === 'yenilik' ? fixed.gold : fixed.bordo;
  return <View style={[styles.avatar, { backgroundColor: color }]} />;
}

const styles = StyleSheet.create({
  header: {
    position: 'absolute',
    left: 0,
    right: 0,
    paddingHorizontal: 12,
    paddingTop: 4,
    gap: 12,
    pointerEvents: 'box-none',
  },
  bars: { flexDirection: 'row', gap: 4 },
  track: { flex: 1, height: 2.5, borderRadius: 1.25, overflow: 'hidden' },
  fill: { flex: 1, transformOrigin: 'left' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  avatar: { width: 30, height: 30, borderRadius: 15, borderWidth: 1.5, borderColor: '#fff' },
  name: { flexShrink: 1, fontSize: 14.5, fontWeight: '700' },
  age: { flexShrink: 0, fontSize: 12.5 },
  badge: {
    paddingHorizontal: 7,
    paddingVertical: 3,
    borderRadius: 6,
    backgroundColor: 'rgba(20,12,10,0.75)',
  },
  badgeText: { fontSize: 9, fontWeight: '800', letterSpacing: 0.8, color: fixed.goldBright },
  close: { width: 34, height: 30, marginLeft: 'auto' },
});
