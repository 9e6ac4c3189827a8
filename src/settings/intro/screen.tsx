import { useLocalSearchParams, useNavigation } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import {
  Animated,
  KeyboardAvoidingView,
  type ScrollViewInstance,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Defs, RadialGradient, Rect, Stop, Svg } from 'react-native-svg';
import { fixed, onBordo } from '@/core/theme';
import { useHareketAzalt } from '@/platform/accessibility/reduce-motion';
import { NATIVE_DRIVER } from '@/platform/screen/native-driver';
import { Announced } from '@/ui/accessibility/announced';
import { Button } from '@/ui/controls/button';
import { useKeyboard } from '@/ui/screen/use-keyboard';
import { useLeave } from '@/ui/screen/use-leave';
import { useSwipeEnd } from '@/ui/screen/use-swipe-end';
import { Theme } from '@/ui/theme';
import { TouchRest } from '@/ui/touch-rest';
import { MainButton, PageDots } from './footer';
import { InviteBox } from './invite';
import { TanitimSayfasiGorunumu } from './page';
import { TANITIM_SAYFALARI } from './pages';
import { tanitimAcildi } from './session';
import { useDavetAdimi } from './use-invite-step';

const LAST = TANITIM_SAYFALARI.length - 1;

/** Shows newcomers round: six pages, with the invite code on the last. */
export function TanitimScreen() {
  const { ilk } = useLocalSearchParams<{ ilk?: string }>();
  const [firstStart] = useState(ilk === '1');
  const left = useRef(false);
  const navigation = useNavigation();
  // The router tells that a screen was left just after it has taken it away.
  useEffect(() => {
    const stop = navigation.addListener('removed', () => {
      left.current = true;
    });
    return () => queueMicrotask(stop);
  }, [navigation]);
  useEffect(() => {
    const close = tanitimAcildi(firstStart);
    return () => queueMicrotask(() => close(left.current));
  }, [firstStart]);

  const leave = useLeave('/(tabs)');
  const step = useDavetAdimi(leave);
  const insets = useSafeAreaInsets();
  const typing = useKeyboard();
  const pages = usePages();
  const { page, place, turn } = pages;

  return (
    <Theme colors={onBordo}>
      <View style={styles.screen}>
        <Ground />
        <KeyboardAvoidingView behavior="padding" style={[styles.fill, { paddingTop: insets.top }]}>
          <Button look="text" label="Atla" onPress={leave} style={styles.skip} />
          <Animated.ScrollView
            ref={pages.scroller}
            horizontal
            pagingEnabled
            showsHorizontalScrollIndicator={false}
            keyboardShouldPersistTaps="handled"
            scrollEventThrottle={16}
            onScroll={pages.onScroll}
            onMomentumScrollEnd={pages.onMomentumScrollEnd}
            style={styles.fill}
          >
            {TANITIM_SAYFALARI.map((each, i) => {
              const invites = i === LAST && step.visible;
              return (
                <TanitimSayfasiGorunumu
                  key={each.baslik}
                  sayfa={each}
                  place={i}
                  inFront={i === page}
                  turn={turn(i)}
                  titleOnly={invites && typing}
                  showEnd={invites && (step.hata ?? step.not) !== null}
                >
                  {invites && <InviteBox step={step} inFront={i === page} />}
                </TanitimSayfasiGorunumu>
              );
            })}
          </Animated.ScrollView>
          <TouchRest
            since={page < LAST ? 'next' : 'start'}
            style={[styles.foot, { paddingBottom: typing ? 12 : insets.bottom + 18 }]}
          >
            <PageDots count={LAST + 1} place={place} />
            <Whereabouts text={`Sayfa ${page + 1} / ${LAST + 1}: ${TANITIM_SAYFALARI[page]?.baslik}`} />
            <MainButton
              label={page < LAST ? 'Devam' : 'Başla'}
              gonderim={step.gonderim}
              onPress={page < LAST ? pages.next : step.start}
            />
          </TouchRest>
        </KeyboardAvoidingView>
      </View>
    </Theme>
  );
}

function usePages() {
  const { width } = useWindowDimensions();
  const still = useHareketAzalt();
  const [x] = useState(() => new Animated.Value(0));
  const [page, setPage] = useState(0);
  const scroller = useRef<ScrollViewInstance>(null);
  const { onScroll: listener, onMomentumScrollEnd } = useSwipeEnd(width, LAST + 1, setPage);
  const onScroll = Animated.event([{ nativeEvent: { contentOffset: { x } } }], {
    useNativeDriver: NATIVE_DRIVER,
    listener,
  });
  // A window that changes its width keeps its page.
  const latest = useRef(0);
  useEffect(() => {
    latest.current = page;
  }, [page]);
  useEffect(() => {
    scroller.current?.scrollTo({ x: latest.current * width, animated: false });
  }, [width]);

  return {
    page,
    scroller,
    onScroll,
    onMomentumScrollEnd,
    next: () => scroller.current?.scrollTo({ x: (page + 1) * width, animated: !still }),
    /** The place among the pages, with fractions on the way. */
    place: x.interpolate({ inputRange: [0, width], outputRange: [0, 1] }),
    turn: (i: number) =>
      still
        ? undefined
        : x.interpolate({
            inputRange: [(i - 1) * width, i * width, (i + 1) * width],
            outputRange: ['100deg', '0deg', '-100deg'],
          }),
  };
}

/** Tells those who cannot see it which page has come. */
function Whereabouts({ text }: { text: string }) {
  return (
    <Announced text={text} style={styles.unseen}>
      <Text style={styles.clear}>{text}</Text>
    </Announced>
  );
}

function Ground() {
  return (
    <Svg aria-hidden style={StyleSheet.absoluteFill} width="100%" height="100%">
      <Defs>
        <RadialGradient id="tanitimZemin" cx="50%" cy="28%" r="75%">
          <Stop offset="0" stopColor="#78202f" />
          <Stop offset="0.5" stopColor={fixed.bordo} />
          <Stop offset="1" stopColor="#3a0c15" />
        </RadialGradient>
      </Defs>
      <Rect width="100%" height="100%" fill="url(#tanitimZemin)" />
    </Svg>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: fixed.bordo, overflow: 'hidden' },
  fill: { flex: 1 },
  skip: { alignSelf: 'flex-end', marginTop: 4, marginRight: 8 },
  foot: { paddingHorizontal: 26, paddingTop: 6 },
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden' },
  clear: { color: 'transparent' },
});
