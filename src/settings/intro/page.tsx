import { type ReactNode, useRef } from 'react';
import {
  type Animated,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
} from 'react-native';
import { unbroken } from '@/core/text/unbroken';
import { fixed, serif } from '@/core/theme';
import { Icon } from '@/ui/icon';
import { BoundedText } from '@/ui/text/bounded-text';
import { TanitimMadalyonu } from './medallion';
import type { TanitimSayfasi } from './pages';

interface Props {
  sayfa: TanitimSayfasi;
  place: number;
  inFront: boolean;
  turn: Animated.AnimatedInterpolation<string> | undefined;
  /** Only the title, to leave room for what is being typed below it. */
  titleOnly: boolean;
  /** Something below has to be read: the page moves up for it. */
  showEnd: boolean;
  /** Stands under the bullets. */
  children?: ReactNode;
}

const between = (least: number, value: number, most: number) =>
  Math.round(Math.max(least, Math.min(value, most)));

/** The coin gives way first where there is little room: on small phones, with large text, above the invite step. */
function layout(room: number, invites: boolean) {
  // On the smallest phones it would push the invite's field out of sight.
  const size =
    invites && room < 600 ? 0 : between(76, (room - (invites ? 610 : 450)) * 0.62, invites ? 170 : 210);
  // From one page to the next the coins roll along one line.
  return { size, above: between(0, (room - 640) * 0.34, 90) };
}

/** Keeps the last word from standing alone on a line, or there with nothing but the dot before it. */
const tieEnd = (text: string) => text.replace(/(?: ·)? \S+$/, unbroken);

export function TanitimSayfasiGorunumu(props: Props) {
  const { sayfa, place, inFront, turn, titleOnly, showEnd, children } = props;
  const scroller = useRef<ScrollViewInstance>(null);
  const { width, height, fontScale } = useWindowDimensions();
  const { size, above } = layout(height / fontScale, Boolean(children));
  return (
    <ScrollView
      ref={scroller}
      onContentSizeChange={() => showEnd && scroller.current?.scrollToEnd()}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={{ width }}
      contentContainerStyle={[styles.inside, !titleOnly && { paddingTop: above }]}
    >
      <View aria-hidden={!inFront} style={styles.column}>
        {!titleOnly && size > 0 && (
          <TanitimMadalyonu icon={sayfa.ikon} place={place} size={size} turn={turn} />
        )}
        <BoundedText
          role="heading"
          maxFontSizeMultiplier={1.6}
          textBreakStrategy="balanced"
          style={styles.title}
        >
          {sayfa.baslik}
        </BoundedText>
        {!titleOnly && (
          <>
            <Text textBreakStrategy="balanced" style={styles.text}>
              {tieEnd(sayfa.metin)}
            </Text>
            <View style={styles.points}>
              {sayfa.maddeler.map((madde) => (
                <View key={madde} style={styles.point}>
                  <Icon name="checkmark-circle" size={20} color={fixed.goldBright} />
                  <Text style={styles.pointText}>{tieEnd(madde)}</Text>
                </View>
              ))}
            </View>
          </>
        )}
        {children}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  inside: { paddingHorizontal: 26, paddingBottom: 14 },
  column: { width: '100%', maxWidth: 420, alignSelf: 'center' },
  title: {
    marginTop: 22,
    fontFamily: serif,
    fontSize: 29,
    lineHeight: 36,
    color: fixed.cream,
    textAlign: 'center',
  },
  text: {
    marginTop: 10,
    maxWidth: 320,
    alignSelf: 'center',
    fontSize: 16.5,
    lineHeight: 24,
    color: fixed.creamDim,
    textAlign: 'center',
  },
  // As wide as its longest line, in the middle of the page.
  points: { maxWidth: '100%', marginTop: 22, gap: 11, alignSelf: 'center' },
  point: { flexDirection: 'row', gap: 10 },
  pointText: { flexShrink: 1, fontSize: 15, lineHeight: 21, color: fixed.cream },
});
