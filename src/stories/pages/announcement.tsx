import { Image, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { gorsel } from '@/core/api/images';
import type { Hikaye } from '@/core/stories/feed';
import { fixed, serif } from '@/core/theme';
import { BoundedText } from '@/ui/text/bounded-text';
import { MAX_SCALE } from './sizes';

const LONG_TITLE = 40;

interface Props {
  h: Hikaye;
  ust: number;
  onPhoto: () => void;
}

/** An announcement of the chamber, or news of the app. */
export function DuyuruSayfa({ h, ust, onPhoto }: Props) {
  const { bottom } = useSafeAreaInsets();
  const uri = gorsel(h.gorsel, 1200);
  return (
    <View style={[styles.page, { paddingTop: ust + 90, paddingBottom: bottom + (h.baglanti ? 84 : 16) }]}>
      <View style={styles.badge}>
        <Text maxFontSizeMultiplier={MAX_SCALE} style={styles.badgeText}>
          {h.tur === 'oda' ? 'ODA DUYURUSU' : 'YENİ'}
        </Text>
      </View>
      <BoundedText
        role="heading"
        maxFontSizeMultiplier={1.1}
        style={[styles.title, h.baslik.length > LONG_TITLE && styles.longTitle]}
      >
        {h.baslik}
      </BoundedText>
      {h.aciklama !== '' && (
        <BoundedText maxFontSizeMultiplier={MAX_SCALE} style={styles.text}>
          {h.aciklama}
        </BoundedText>
      )}
      {uri && (
        <Image
          key={h.id}
          source={{ uri }}
          resizeMode="cover"
          onLoadEnd={onPhoto}
          // Android tells of a failure by this alone.
          onError={onPhoto}
          style={styles.photo}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    ...StyleSheet.absoluteFill,
    overflow: 'hidden',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 26,
    backgroundColor: '#f6ead8',
  },
  badge: { paddingHorizontal: 14, paddingVertical: 6, borderRadius: 99, backgroundColor: fixed.bordo },
  badgeText: { fontSize: 11, fontWeight: '800', letterSpacing: 1.6, color: fixed.cream },
  title: {
    maxWidth: '100%',
    fontFamily: serif,
    fontSize: 32,
    lineHeight: 38,
    fontWeight: '700',
    textAlign: 'center',
    color: fixed.bordo,
  },
  longTitle: { fontSize: 25, lineHeight: 30 },
  text: { maxWidth: '100%', fontSize: 16, lineHeight: 23, textAlign: 'center', color: '#71585d' },
  // Square where there is room; else it takes what the texts and the button leave.
  photo: { width: '100%', aspectRatio: 1, flexShrink: 1, marginTop: 6, borderRadius: 22 },
});
