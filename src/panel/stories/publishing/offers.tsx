// What a jeweler whose package holds no stories, or too few, is offered.

import { Pressable, StyleSheet, Text, View } from 'react-native';
import { GELISTIRICI_TEL } from '@/core/settings';
import { fixed, serif } from '@/core/theme';
import { whatsappAc } from '@/platform/links/links';
import { useApp } from '@/shell/state/use-app';
import { Button } from '@/ui/controls/button';
import { StoryCard } from '../controls';

function useWriteToUs(text: string) {
  const { jeweler } = useApp();
  const sender = jeweler ? `\n\n— Gönderen —\nKuyumcu: ${jeweler.name}\nÜye No: ${jeweler.id}` : '';
  return () => whatsappAc(GELISTIRICI_TEL, GELISTIRICI_TEL, text + sender);
}

export function PackageCard() {
  const { colors } = useApp();
  const write = useWriteToUs('Merhaba, hikâye paylaşımı ve üyelik paketleri hakkında bilgi almak istiyorum.');
  return (
    <StoryCard edge={fixed.gold}>
      <View style={styles.card}>
        <Text role="heading" style={[styles.title, { color: colors.accent }]}>
          Hikâye paylaşımı paketinde yok
        </Text>
        <Text style={[styles.text, { color: colors.inkDim }]}>
          Hikâye uygulamanın en üstünde, fiyatların hemen üzerinde 24 saat görünür; seni takip edenlere
          bildirimle duyurulur. Bilgi için bize yaz.
        </Text>
        <Button label="💬 WhatsApp'tan yaz" onPress={write} />
      </View>
    </StoryCard>
  );
}

export function PremiumLink() {
  const { colors } = useApp();
  const write = useWriteToUs('Merhaba, Premium paket (sınırsız hikâye) hakkında bilgi almak istiyorum.');
  return (
    <Pressable role="button" hitSlop={8} onPress={write}>
      <Text style={[styles.link, { color: colors.goldDim }]}>
        ★ Premium'da hikâye sınırsız — bilgi için bize yaz ›
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  title: { fontFamily: serif, fontSize: 19, fontWeight: '700' },
  text: { fontSize: 14, lineHeight: 20 },
  link: { fontSize: 13, lineHeight: 18, fontWeight: '700' },
});
