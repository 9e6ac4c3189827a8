import { useEffect, useState } from 'react';
import { Animated, Easing, type LayoutChangeEvent, ScrollView, StyleSheet, View } from 'react-native';
import { fixed } from '@/core/theme';
import { PanelText } from '@/panel/kit/text';
import { useHareketAzalt } from '@/platform/accessibility/reduce-motion';
import { NATIVE_DRIVER } from '@/platform/screen/native-driver';

/** Layout units a second. */
export const BANT_KAYMA_HIZI = 50;

interface Props {
  /** The title as the band shows it. */
  b: string;
  /** The content; may be empty. */
  o: string;
}

const widthOf = ({ nativeEvent }: LayoutChangeEvent) => Math.round(nativeEvent.layout.width);

/** An announcement as it runs on the band of the TV boards. */
export function BantSeridi({ b, o }: Props) {
  const still = useHareketAzalt();
  const [areaWidth, setAreaWidth] = useState(0);
  const [unitWidth, setUnitWidth] = useState(0);
  const [offset] = useState(() => new Animated.Value(0));
  const scrolls = b !== '' && !still && areaWidth > 0 && unitWidth > areaWidth;

  useEffect(() => {
    offset.setValue(0);
    if (!scrolls) return;
    const loop = Animated.loop(
      Animated.timing(offset, {
        toValue: -unitWidth,
        duration: Math.round((unitWidth / BANT_KAYMA_HIZI) * 1000),
        easing: Easing.linear,
        useNativeDriver: NATIVE_DRIVER,
        isInteraction: false,
      }),
    );
    loop.start();
    return () => loop.stop();
  }, [offset, scrolls, unitWidth]);

  return (
    <View
      accessible
      role="img"
      aria-label={b ? `TV bandı önizlemesi: ${b}${o ? ` – ${o}` : ''}` : 'TV bandı önizlemesi boş'}
      style={styles.strip}
    >
      <View style={styles.tag}>
        <View style={[styles.diamond, { backgroundColor: fixed.bordo }]} />
        <PanelText style={styles.tagText}>DUYURU</PanelText>
      </View>
      <View testID="band-area" style={styles.area} onLayout={(event) => setAreaWidth(widthOf(event))}>
        {b ? (
          // Only a sideways scroller leaves the unit its natural width.
          <ScrollView
            horizontal
            scrollEnabled={!scrolls}
            showsHorizontalScrollIndicator={false}
            contentContainerStyle={styles.row}
          >
            <Animated.View style={[styles.row, { transform: [{ translateX: offset }] }]}>
              <Unit b={b} o={o} onLayout={(event) => setUnitWidth(widthOf(event))} />
              {scrolls && <Unit b={b} o={o} />}
            </Animated.View>
          </ScrollView>
        ) : (
          <PanelText numberOfLines={1} style={styles.placeholder}>
            Yazınca burada görünür
          </PanelText>
        )}
      </View>
    </View>
  );
}

function Unit({ b, o, onLayout }: Props & { onLayout?: (event: LayoutChangeEvent) => void }) {
  return (
    <View testID="band-unit" style={[styles.row, styles.unit]} onLayout={onLayout}>
      <PanelText style={styles.title}>{b}</PanelText>
      {!!o && <PanelText style={styles.dash}>–</PanelText>}
      {!!o && <PanelText style={styles.content}>{o}</PanelText>}
      <View style={[styles.diamond, styles.end]} />
    </View>
  );
}

const SPACE = 14;

const styles = StyleSheet.create({
  strip: {
    height: 34,
    flexDirection: 'row',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: fixed.gold,
    backgroundColor: '#521219',
    overflow: 'hidden',
  },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 9,
    backgroundColor: fixed.goldBright,
  },
  tagText: { fontSize: 10, fontWeight: '900', letterSpacing: 1.2, color: fixed.bordo2 },
  diamond: { width: 6, height: 6, transform: [{ rotate: '45deg' }] },
  area: { flex: 1, justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center' },
  unit: { paddingLeft: SPACE },
  title: { fontSize: 13, fontWeight: '700', color: '#ffffff' },
  dash: { fontSize: 13, marginHorizontal: 6, color: fixed.goldBright },
  content: { fontSize: 13, color: '#f1d9d6' },
  end: { marginLeft: SPACE, backgroundColor: fixed.goldBright },
  placeholder: { paddingHorizontal: SPACE, fontSize: 12.5, fontStyle: 'italic', color: '#ffffff8c' },
});
