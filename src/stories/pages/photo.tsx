import { useEffect, useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { gorsel } from '@/core/api/images';
import type { Hikaye } from '@/core/stories/feed';
import { pictureSize } from '@/platform/media/capture';
import { Waiting } from '@/ui/waiting';
import { Shade } from './shade';

const TALL = 1.6;
/** Most photos are at hand, and a sign of loading would only flash. */
const SLOW_MS = 300;

/** A shade's opacities from its top to its bottom, evenly apart. Each fades to nothing towards the photo's middle. */
const TOP_SHADE = Array.from({ length: 9 }, (_, i) => 0.45 * (1 - (i / 8) ** 2 * (3 - i / 4)));
const BOTTOM_SHADE = Array.from({ length: 15 }, (_, i) => 0.82 * (i / 14) ** 1.4);

/** A jeweler's photo: a tall one fills the screen, any other stands whole on its own blur. */
export function KuyumcuSayfa({ h, onPhoto }: { h: Hikaye; onPhoto: () => void }) {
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
        // Its own for each story: a phone would keep the last photo up, under the new story's price.
        <Photo key={h.id} uri={uri} tall={tall} onLoadEnd={onPhoto} />
      )}
      <Shade opacities={TOP_SHADE} style={styles.top} />
      <Shade opacities={BOTTOM_SHADE} style={styles.bottom} />
    </View>
  );
}

function Photo({ uri, tall, onLoadEnd }: { uri: string; tall: boolean; onLoadEnd: () => void }) {
  const { top, bottom } = useSafeAreaInsets();
  const [waiting, setWaiting] = useState(false);
  const slow = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    slow.current = setTimeout(() => setWaiting(true), SLOW_MS);
    return () => clearTimeout(slow.current);
  }, []);
  function ended() {
    clearTimeout(slow.current);
    setWaiting(false);
    onLoadEnd();
  }
  return (
    <View style={StyleSheet.absoluteFill}>
      {waiting && <Waiting spoken="Yükleniyor" color="#fff" style={styles.waiting} />}
      <Image
        source={{ uri }}
        resizeMode="cover"
        blurRadius={tall ? 0 : 40}
        onLoadEnd={ended}
        // Android tells of a failure by this alone.
        onError={ended}
        style={StyleSheet.absoluteFill}
      />
      {!tall && (
        <View style={[styles.veil, { paddingTop: top + 60, paddingBottom: bottom + 190 }]}>
          <Image testID="whole-photo" source={{ uri }} resizeMode="contain" style={styles.whole} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, overflow: 'hidden', backgroundColor: '#000' },
  waiting: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.35)' },
  whole: { flex: 1 },
  top: { position: 'absolute', top: 0, left: 0, right: 0, height: '20%' },
  bottom: { position: 'absolute', bottom: 0, left: 0, right: 0, height: '52%' },
});
