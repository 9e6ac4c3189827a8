import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { gorsel } from '@/core/api/images';
import type { Hikaye } from '@/core/stories/feed';
import { pictureSize } from '@/platform/media/capture';
import { Shade } from './shade';

const TALL = 1.6;

/** A shade's opacities from its top to its bottom, evenly apart. Each fades to nothing towards the photo's middle. */
const TOP_SHADE = Array.from({ length: 9 }, (_, i) => 0.45 * (1 - (i / 8) ** 2 * (3 - i / 4)));
const BOTTOM_SHADE = Array.from({ length: 15 }, (_, i) => 0.82 * (i / 14) ** 1.4);

/** A jeweler's photo: a tall one fills the screen, any other stands whole on its own blur. */
export function KuyumcuSayfa({ h, onPhoto }: { h: Hikaye; onPhoto: () => void }) {
  const { top, bottom } = useSafeAreaInsets();
  const uri = gorsel(h.gorsel, 1200);
  const [tall, setTall] = useState(true);

  useEffect(() => {
    if (!uri) return;
    let wanted = true;
    pictureSize(uri).then(
      ({ width, height }) => wanted && setTall(!(height / width < TALL)),
      () => wanted && setTall(true),
    );
    return () => {
      wanted = false;
    };
  }, [uri]);

  return (
    <View aria-hidden style={styles.page}>
      {uri && (
        // A view of its own for each story: a phone would keep the last photo up, under the new story's price.
        <View key={h.id} style={StyleSheet.absoluteFill}>
          <Image
            source={{ uri }}
            resizeMode="cover"
            blurRadius={tall ? 0 : 40}
            onLoadEnd={onPhoto}
            style={StyleSheet.absoluteFill}
          />
          {!tall && (
            <View style={[styles.veil, { paddingTop: top + 60, paddingBottom: bottom + 190 }]}>
              <Image testID="whole-photo" source={{ uri }} resizeMode="contain" style={styles.whole} />
            </View>
          )}
        </View>
      )}
      <Shade opacities={TOP_SHADE} style={styles.top} />
      <Shade opacities={BOTTOM_SHADE} style={styles.bottom} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, overflow: 'hidden', backgroundColor: '#000' },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.35)' },
  whole: { flex: 1 },
  top: { position: 'absolute', top: 0, left: 0, right: 0, height: '20%' },
  bottom: { position: 'absolute', bottom: 0, left: 0, right: 0, height: '52%' },
});
