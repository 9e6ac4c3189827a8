import { type Href, router } from 'expo-router';
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { quietly } from '@/core/base/async';
import { fixed, serif } from '@/core/theme';
import { storage } from '@/platform/storage';
import { YENILIKLER_ANAHTAR } from '@/shell/device/intro-flags';
import { sekmeyeGit } from '@/shell/navigation/stacked-screens';
import { bekleyenGuncellemeyiUygula, guncellemeyiErtele } from '@/shell/updates/ota';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Close } from '@/ui/controls/close';
import { Press } from '@/ui/controls/press';
import { Icon } from '@/ui/icon';
import { useLeave } from '@/ui/screen/use-leave';
import { BoundedText } from '@/ui/text/bounded-text';
import { useTheme } from '@/ui/theme';
import { YENILIKLER, type YenilikKalemi } from './items';

/** A sheet needs this long to go down; two moves of the stack at once would lose one. */
const CLOSING_MS = 550;

const open = (yol: Href) => {
  if (String(yol).startsWith('/(tabs)')) sekmeyeGit(yol);
  else router.navigate(yol);
};

/** What this version has added, each with a way there. */
export function YeniliklerScreen() {
  const { colors } = useTheme();
  const insets = useSafeAreaInsets();
  const leave = useLeave('/(tabs)');
  const byLink = useRef(false);

  useEffect(() => {
    quietly(storage.set(YENILIKLER_ANAHTAR, '1'));
    const release = guncellemeyiErtele();
    return () => {
      release();
      // A restart would throw the user out of the page he is on his way to.
      if (!byLink.current) bekleyenGuncellemeyiUygula();
    };
  }, []);

  const follow = (yol: Href) => {
    if (byLink.current) return;
    byLink.current = true;
    leave();
    setTimeout(open, CLOSING_MS, yol);
  };

  return (
    <View style={[styles.fill, { backgroundColor: colors.appBg }]}>
      <View style={[styles.band, { paddingTop: insets.top + 18 }]}>
        <View style={styles.version}>
          <Text maxFontSizeMultiplier={1.4} style={styles.versionText}>
            SÜRÜM 2.0
          </Text>
        </View>
        <BoundedText role="heading" maxFontSizeMultiplier={1.6} style={styles.title}>
          Neler yeni?
        </BoundedText>
        <Text style={styles.subtitle}>Bu sürümde uygulamaya eklenenler</Text>
        <Close color={fixed.cream} onPress={leave} style={[styles.close, { top: insets.top + 10 }]} />
      </View>
      <ScrollView contentContainerStyle={[styles.list, { paddingBottom: insets.bottom + 112 }]}>
        <VideoRow onPress={() => follow('/tanitim-video')} />
        {YENILIKLER.map((kalem) => (
          <NewsCard key={kalem.baslik} kalem={kalem} follow={follow} />
        ))}
      </ScrollView>
      <View
        style={[
          styles.bar,
          { paddingBottom: insets.bottom + 14, backgroundColor: colors.appBg, borderTopColor: colors.hair },
        ]}
      >
        <Button label="Başla" onPress={leave} style={styles.start} />
      </View>
    </View>
  );
}

function VideoRow({ onPress }: { onPress: () => void }) {
  return (
    <Press spoken="Tanıtım videosunu izle" onPress={onPress} style={styles.video}>
      <View style={styles.playDisc}>
        <Icon name="play" size={20} color={fixed.bordo2} style={styles.play} />
      </View>
      <View style={styles.fill}>
        <Text style={styles.videoTitle}>Tanıtım videosunu izle</Text>
        <Text style={styles.videoLine}>Sesli ve altyazılı · 50 saniye</Text>
      </View>
      <Icon name="chevron-forward" size={20} color={fixed.goldBright} />
    </Press>
  );
}

function NewsCard({ kalem, follow }: { kalem: YenilikKalemi; follow: (yol: Href) => void }) {
  const { colors } = useTheme();
  const { ikon, baslik, metin, yol, dugme } = kalem;
  return (
    <Card style={styles.card}>
      <View aria-hidden style={[styles.disc, { backgroundColor: colors.appBg2 }]}>
        <Icon name={ikon} size={22} color={colors.accent} />
      </View>
      <View style={styles.fill}>
        <Text role="heading" aria-level={2} style={[styles.cardTitle, { color: colors.ink }]}>
          {baslik}
        </Text>
        <Text style={[styles.cardText, { color: colors.inkDim }]}>{metin}</Text>
        {yol && (
          <Press role="link" onPress={() => follow(yol)} style={styles.link}>
            <Text style={[styles.linkText, { color: colors.accent }]}>{dugme} ›</Text>
          </Press>
        )}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  band: {
    paddingHorizontal: 20,
    paddingBottom: 18,
    backgroundColor: fixed.bordo,
    borderBottomWidth: 2,
    borderBottomColor: fixed.gold,
    alignItems: 'flex-start',
  },
  version: {
    borderWidth: 1,
    borderColor: fixed.gold,
    borderRadius: 11,
    paddingHorizontal: 10,
    paddingVertical: 3,
  },
  versionText: { fontSize: 11, fontWeight: '700', letterSpacing: 1.3, color: fixed.goldBright },
  title: { marginTop: 10, fontFamily: serif, fontSize: 29, lineHeight: 36, color: fixed.cream },
  subtitle: { marginTop: 3, fontSize: 15, lineHeight: 21, color: fixed.creamDim },
  close: { position: 'absolute', right: 12, width: 46, height: 46 },
  list: { width: '100%', maxWidth: 560, alignSelf: 'center', padding: 16, gap: 12 },
  video: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    padding: 14,
    borderRadius: 16,
    backgroundColor: fixed.bordo,
  },
  playDisc: {
    width: 44,
    height: 44,
    borderRadius: 22,
    backgroundColor: fixed.goldBright,
    alignItems: 'center',
    justifyContent: 'center',
  },
  play: { marginLeft: 3 },
  videoTitle: { fontSize: 16, lineHeight: 22, fontWeight: '700', color: fixed.cream },
  videoLine: { fontSize: 13.5, lineHeight: 19, color: fixed.creamDim },
  card: { flexDirection: 'row', gap: 14 },
  disc: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  cardTitle: { fontSize: 16.5, lineHeight: 23, fontWeight: '700' },
  cardText: { marginTop: 3, fontSize: 14.5, lineHeight: 21 },
  // Its touch area reaches into the card's edge, its text does not.
  link: { alignSelf: 'flex-start', minHeight: 44, marginBottom: -12, justifyContent: 'center' },
  linkText: { fontSize: 15, fontWeight: '700' },
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    borderTopWidth: 1,
    paddingHorizontal: 16,
    paddingTop: 12,
  },
  start: { width: '100%', maxWidth: 528, alignSelf: 'center' },
});
