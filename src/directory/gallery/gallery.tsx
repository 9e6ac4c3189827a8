import { useEffect, useEffectEvent, useState } from 'react';
import { FlatList, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { urunFotolari, type VitrinUrunu } from '@/core/members/showcase';
import { useHareketAzalt } from '@/platform/accessibility/reduce-motion';
import { StatusBar } from '@/ui/screen/status-bar';
import { useSwipeEnd } from '@/ui/screen/use-swipe-end';
import { useWindowInsets } from '@/ui/screen/use-window-insets';
import { Window } from '@/ui/sheet/window';
import { Thumbnails, TopBar } from './controls';
import { PANEL_HEIGHT, type UrunIslemleri, UrunPaneli } from './panel';
import { ZoomFoto } from './zoom-photo';

interface Props extends UrunIslemleri {
  urunler: readonly VitrinUrunu[];
  /** The index to open at; null is closed. */
  acilis: number | null;
  kapat(): void;
  paylas(urun: VitrinUrunu): void;
  /** Told each time a product becomes the shown one. */
  gosterildi?(urun: VitrinUrunu): void;
}

/** A showcase over the whole screen, one product to a page. */
export function UrunGorunumu({ acilis, ...props }: Props) {
  const still = useHareketAzalt();
  return (
    <Window
      open={acilis !== null}
      onClose={props.kapat}
      transparent={false}
      animationType={still ? 'none' : 'fade'}
    >
      <View style={styles.ground}>
        {acilis !== null && (
          // A modal is a window of its own, which no root outside it hears.
          <GestureHandlerRootView>
            <OpenGallery key={acilis} acilis={acilis} {...props} />
          </GestureHandlerRootView>
        )}
      </View>
    </Window>
  );
}

function OpenGallery({
  urunler,
  acilis,
  kapat,
  paylas,
  gosterildi,
  ...islemler
}: Props & { acilis: number }) {
  const { width, height } = useWindowDimensions();
  const insets = useWindowInsets();
  const [page, setPage] = useState(acilis);
  const [choices, setChoices] = useState<Record<string, number>>({});
  const [yakin, setYakin] = useState(false);
  const [pinching, setPinching] = useState(false);

  // The jeweler may take products and photos away while they are looked at.
  const within = (index: number, list: readonly unknown[]) => Math.max(0, Math.min(index, list.length - 1));
  const current = within(page, urunler);
  const urun = urunler[current];
  const chosenOf = (each: VitrinUrunu) => within(choices[each.id] ?? 0, urunFotolari(each));
  const photos = urun ? urunFotolari(urun) : [];
  const panel = PANEL_HEIGHT + insets.bottom;
  const frame = { width, height: height - panel };

  const report = useEffectEvent(() => urun && gosterildi?.(urun));
  useEffect(() => void report(), [urun?.id]);

  const swipe = useSwipeEnd(width, urunler.length, (index) => {
    setPage(index);
    setYakin(false);
  });

  return (
    <>
      <StatusBar style="light" />
      <FlatList
        testID="gallery-pages"
        data={urunler}
        keyExtractor={({ id }) => String(id)}
        horizontal
        pagingEnabled
        scrollEnabled={!yakin && !pinching}
        showsHorizontalScrollIndicator={false}
        initialScrollIndex={within(acilis, urunler)}
        getItemLayout={(_, index) => ({ index, length: width, offset: index * width })}
        initialNumToRender={1}
        windowSize={5}
        {...swipe}
        renderItem={({ item, index }) => {
          const uri = urunFotolari(item)[chosenOf(item)];
          return (
            // A page that is only sliding past can't be zoomed.
            <View
              aria-hidden
              pointerEvents={index === current ? 'auto' : 'none'}
              style={[styles.page, frame]}
            >
              {uri ? (
                <ZoomFoto
                  key={uri}
                  uri={uri}
                  en={frame.width}
                  boy={frame.height}
                  yakin={yakin && index === current}
                  setYakin={setYakin}
                  setPinching={setPinching}
                />
              ) : (
                <Text allowFontScaling={false} style={styles.ring}>
                  💍
                </Text>
              )}
            </View>
          );
        }}
      />
      <TopBar
        top={insets.top + 8}
        counter={urunler.length > 1 ? `${current + 1} / ${urunler.length}` : null}
        kapat={kapat}
        share={urun && { label: `${urun.name} ürününü paylaş`, onPress: () => paylas(urun) }}
      />
      {urun && photos.length > 1 && (
        <Thumbnails
          photos={photos}
          chosen={chosenOf(urun)}
          bottom={panel + 12}
          choose={(index) => {
            setChoices({ ...choices, [urun.id]: index });
            setYakin(false);
          }}
        />
      )}
      {urun && <UrunPaneli urun={urun} inset={insets.bottom} islemler={islemler} />}
    </>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: '#0d0a0b' },
  page: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  ring: { fontSize: 60 },
});
