import { FlatList, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import type { RehberKuyumcusu } from '@/core/members/types';
import { fixed, type Palette } from '@/core/theme';
import { pagesToDraw } from '@/platform/screen/paging';
import type { HalkaHaritasi } from '../rings/use-rings';
import { Banner } from './banner';
import type { Slayt } from './slides';
import { useSlideshow } from './use-slideshow';

const SIDE = 16;
const MAX_DOTS = 10;

interface Props {
  shops: readonly RehberKuyumcusu[];
  colors: Palette;
  hikayeli?: HalkaHaritasi | null;
}

const keyOf = (slide: Slayt) => slide.anahtar;

/** The featured jewelers above the directory, and the heading of the list below them. */
export function OneCikanlar({ shops, colors, hikayeli }: Props) {
  const en = useWindowDimensions().width - 2 * SIDE;
  const boy = Math.round(en * 0.56);
  const { slides, index, list, scrollProps } = useSlideshow(shops, en);
  if (slides.length === 0) return null;

  const heading = [styles.heading, { color: colors.inkFaint }];
  return (
    <View>
      <Text role="heading" style={heading}>
        ÖNE ÇIKAN KUYUMCULAR
      </Text>
      <View style={[styles.window, { width: en, height: boy }]}>
        <FlatList
          ref={list}
          testID="slideshow"
          {...scrollProps}
          data={slides}
          extraData={hikayeli}
          keyExtractor={keyOf}
          renderItem={({ item }) => (
            <Banner s={item} en={en} boy={boy} hikaye={hikayeli?.get(item.shop.id) === false} />
          )}
          getItemLayout={(_, i) => ({ length: en, offset: en * i, index: i })}
          horizontal
          pagingEnabled
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          initialNumToRender={pagesToDraw(slides.length)}
          windowSize={5}
        />
      </View>
      {slides.length > 1 && (
        <Dots count={Math.min(slides.length, MAX_DOTS)} index={index} idle={colors.hair} />
      )}
      <Text role="heading" style={[heading, styles.below]}>
        TÜM KUYUMCULAR
      </Text>
    </View>
  );
}

function Dots({ count, index, idle }: { count: number; index: number; idle: string }) {
  return (
    <View aria-hidden style={styles.dots}>
      {Array.from({ length: count }, (_, i) => i).map((dot) => (
        <View
          key={dot}
          testID="slide-dot"
          style={[styles.dot, dot === index % count ? styles.activeDot : { backgroundColor: idle }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: {
    marginHorizontal: SIDE + 2,
    marginTop: 2,
    marginBottom: 8,
    fontSize: 11,
    fontWeight: '800',
    letterSpacing: 1.2,
  },
  below: { marginTop: 14 },
  window: { marginHorizontal: SIDE, borderRadius: 20, overflow: 'hidden', backgroundColor: fixed.bordo2 },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 5, marginTop: 10 },
  dot: { width: 6, height: 6, borderRadius: 3 },
  activeDot: { width: 14, backgroundColor: fixed.gold },
});
