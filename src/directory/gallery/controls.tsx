// What floats over the gallery's photo. Only the buttons take touches; the rest goes to the photo.
import { Image, StyleSheet, Text, View } from 'react-native';
import { gorsel } from '@/core/api/images';
import { Close } from '@/ui/controls/close';
import { Press } from '@/ui/controls/press';
import { Icon } from '@/ui/icon';

interface TopBarProps {
  top: number;
  counter: string | null;
  kapat(): void;
  share?: { label: string; onPress(): void };
}

export function TopBar({ top, counter, kapat, share }: TopBarProps) {
  return (
    <View pointerEvents="box-none" style={[styles.bar, { top }]}>
      <Close color="#fff" hitSlop={10} onPress={kapat} style={styles.round} />
      <View pointerEvents="none" style={styles.middle}>
        {counter && (
          <View style={styles.counter}>
            <Text style={styles.counterText}>{counter}</Text>
          </View>
        )}
      </View>
      {share && (
        <Press spoken={share.label} hitSlop={10} onPress={share.onPress} style={styles.round}>
          <Icon name="share-outline" size={22} color="#fff" />
        </Press>
      )}
    </View>
  );
}

interface ThumbnailsProps {
  photos: string[];
  chosen: number;
  bottom: number;
  choose(index: number): void;
}

export function Thumbnails({ photos, chosen, bottom, choose }: ThumbnailsProps) {
  return (
    <View pointerEvents="box-none" style={[styles.thumbnails, { bottom }]}>
      {photos.map((photo, index) => (
        <Press
          // biome-ignore lint/suspicious/noArrayIndexKey: a photo is known by its place, and an address may come twice
          key={index}
          spoken={`Fotoğraf ${index + 1} / ${photos.length}`}
          aria-selected={index === chosen}
          onPress={() => choose(index)}
          style={[styles.thumbnail, index === chosen ? styles.chosen : styles.other]}
        >
          <Image source={{ uri: gorsel(photo, 200) }} style={StyleSheet.absoluteFill} />
        </Press>
      ))}
    </View>
  );
}

/** Shows on the dark ground and on a white photo alike. */
const SMOKE = 'rgba(58,52,54,0.72)';

const styles = StyleSheet.create({
  bar: { position: 'absolute', left: 14, right: 14, flexDirection: 'row', alignItems: 'center', gap: 10 },
  middle: { flex: 1, alignItems: 'flex-end' },
  round: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: SMOKE,
  },
  counter: { borderRadius: 999, paddingHorizontal: 12, paddingVertical: 6, backgroundColor: SMOKE },
  counterText: { fontSize: 13, fontWeight: '700', fontVariant: ['tabular-nums'], color: '#fff' },
  thumbnails: {
    position: 'absolute',
    left: 14,
    right: 14,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: 8,
  },
  thumbnail: { width: 50, height: 50, borderRadius: 10, overflow: 'hidden', backgroundColor: SMOKE },
  chosen: { borderWidth: 2.5, borderColor: '#fff' },
  other: { opacity: 0.55 },
});
