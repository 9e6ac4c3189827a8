import { useDeferredValue, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Press } from '@/ui/controls/press';
import { Icon, type IconName } from '@/ui/icon';
import { BoundedText } from '@/ui/text/bounded-text';
import { useTheme } from '@/ui/theme';
import { useInSight } from '@/ui/use-in-sight';
import { useStore } from '@/ui/use-store';
import {
  type goruldu,
  gorulenleriHazirla,
  type HalkaOgesi,
  halkalar,
  hikayeleriYenile,
  hikayeOnbellekYukle,
  storyState,
} from '../store';
import { layout, PlaceholderRow, StripFrame } from './frame';
import { RingItem } from './ring-item';

/** The story rings above the prices. */
export function HikayeHalkalari() {
  const { feed, isSeen } = useStore(storyState);
  const [settled, setSettled] = useState(false);

  useEffect(() => {
    gorulenleriHazirla();
    hikayeOnbellekYukle();
  }, []);
  const refresh = () => hikayeleriYenile().then(() => setSettled(true));
  // A phone keeps the app for days: whoever comes back to it in the morning would see yesterday's stories.
  useInSight(refresh);

  function retry() {
    setSettled(false);
    void refresh();
  }

  const rings = halkalar(feed, isSeen);
  return (
    <StripFrame>
      {rings.length > 0 ? (
        <Rings rings={rings} isSeen={isSeen} />
      ) : feed ? (
        <Notice
          icon="sparkles-outline"
          title="Bugün hikâye yok"
          text="Kuyumcuların kampanya ve duyuruları burada görünür."
        />
      ) : settled ? (
        <Press spoken="Hikâyeler yüklenemedi. Yeniden dene" onPress={retry} style={styles.fill}>
          <Notice
            icon="cloud-offline-outline"
            title="Hikâyeler yüklenemedi"
            text="Yeniden denemek için dokunun."
          />
        </Press>
      ) : (
        <PlaceholderRow />
      )}
    </StripFrame>
  );
}

function Rings({ rings, isSeen }: { rings: HalkaOgesi[]; isSeen: typeof goruldu }) {
  // At the start the tabs come first, and the empty rings stay for a moment.
  const ready = useDeferredValue(true, false);
  if (!ready) return <PlaceholderRow />;
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={layout.row}>
      {rings.map(({ idler, ...ring }) => (
        <RingItem key={ring.anahtar} {...ring} seen={idler.every((id) => isSeen(id))} />
      ))}
    </ScrollView>
  );
}

function Notice({ icon, title, text }: { icon: IconName; title: string; text: string }) {
  const { colors } = useTheme();
  return (
    <View style={styles.notice}>
      <View
        style={[layout.ring, { borderWidth: 1.5, borderColor: colors.hair, backgroundColor: colors.appBg2 }]}
      >
        <Icon name={icon} size={22} color={colors.inkFaint} />
      </View>
      <View style={styles.fill}>
        <Text numberOfLines={1} maxFontSizeMultiplier={1.2} style={[styles.title, { color: colors.ink }]}>
          {title}
        </Text>
        <BoundedText
          numberOfLines={2}
          maxFontSizeMultiplier={1.2}
          style={[styles.text, { color: colors.inkFaint }]}
        >
          {text}
        </BoundedText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  notice: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  title: { fontSize: 13.5, fontWeight: '700', marginBottom: 2 },
  text: { fontSize: 12, lineHeight: 16 },
});
