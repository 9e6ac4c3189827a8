import { type Href, router } from 'expo-router';
import { useEffect, useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { quietly } from '@/core/base/async';
import { fixed, serif } from '@/core/theme';
import { storage } from '@/platform/storage';
import { YENILIKLER_ANAHTAR } from '@/shell/device/intro-flags';
import { sekmeyeGit } from '@/shell/navigation/stacked-screens';
import { useApp } from '@/shell/state/use-app';
import { bekleyenGuncellemeyiUygula, guncellemeyiErtele } from '@/shell/updates/ota';
import { Icon } from '@/ui/icon';
import { useAyril } from '@/ui/screen/use-leave';
import { YENILIKLER, type YenilikKalemi } from './items';

/** A sheet needs this long to go down; two moves of the stack at once would lose one. */
const KAPANMA_MS = 550;

const git = (yol: Href) => {
  if (String(yol).startsWith('/(tabs)')) sekmeyeGit(yol);
  else router.navigate(yol);
};

/** What this version has added, each with a way there. */
export function YeniliklerScreen() {
  const { colors } = useApp();
  const kenar = useSafeAreaInsets();
  const ayril = useAyril('/(tabs)');
  const baglantiyla = useRef(false);

  useEffect(() => {
    quietly(storage.set(YENILIKLER_ANAHTAR, '1'));
    const birak = guncellemeyiErtele();
    return () => {
      birak();
      // A restart would throw the user out of the page he is on his way to.
      if (!baglantiyla.current) bekleyenGuncellemeyiUygula();
    };
  }, []);

  const izle = (yol: Href) => {
    if (baglantiyla.current) return;
    baglantiyla.current = true;
    ayril();
    setTimeout(git, KAPANMA_MS, yol);
  };

  return (
    <View style={[styles.ekran, { backgroundColor: colors.appBg }]}>
      <View style={[styles.bant, { paddingTop: kenar.top + 18 }]}>
        <View style={styles.surum}>
          <Text maxFontSizeMultiplier={1.4} style={styles.surumYazisi}>
            SÜRÜM 2.0
          </Text>
        </View>
        <Text role="heading" maxFontSizeMultiplier={1.6} style={styles.baslik}>
          Neler yeni?
        </Text>
        <Text style={styles.altBaslik}>Bu sürümde uygulamaya eklenenler</Text>
        <Pressable
          role="button"
          aria-label="Kapat"
          onPress={ayril}
          style={({ pressed }) => [styles.kapat, { top: kenar.top + 10 }, pressed && styles.basili]}
        >
          <Text maxFontSizeMultiplier={1.3} style={styles.kapatYazisi}>
            ✕
          </Text>
        </Pressable>
      </View>
      <ScrollView contentContainerStyle={[styles.liste, { paddingBottom: kenar.bottom + 112 }]}>
        <VideoSatiri bas={() => izle('/tanitim-video')} />
        {YENILIKLER.map((kalem) => (
          <YenilikKarti key={kalem.baslik} kalem={kalem} izle={izle} />
        ))}
      </ScrollView>
      <View
        style={[
          styles.altBar,
          { paddingBottom: kenar.bottom + 14, backgroundColor: colors.appBg, borderTopColor: colors.hair },
        ]}
      >
        <Pressable
          role="button"
          onPress={ayril}
          style={({ pressed }) => [styles.basla, pressed && { backgroundColor: fixed.bordoMid }]}
        >
          <Text maxFontSizeMultiplier={1.6} style={styles.baslaYazisi}>
            Başla
          </Text>
        </Pressable>
      </View>
    </View>
  );
}

function VideoSatiri({ bas }: { bas: () => void }) {
  return (
    <Pressable
      role="button"
      aria-label="Tanıtım videosunu izle"
      onPress={bas}
      style={({ pressed }) => [styles.video, pressed && { backgroundColor: fixed.bordoMid }]}
    >
      <View style={styles.videoSimgesi}>
        <Icon name="play" size={20} color={fixed.bordo2} style={styles.oynat} />
      </View>
      <View style={styles.esnek}>
        <Text style={styles.videoBaslik}>Tanıtım videosunu izle</Text>
        <Text style={styles.videoAlt}>Sesli ve altyazılı · 50 saniye</Text>
      </View>
      <Icon name="chevron-forward" size={20} color={fixed.goldBright} />
    </Pressable>
  );
}

function YenilikKarti({ kalem, izle }: { kalem: YenilikKalemi; izle: (yol: Href) => void }) {
  const { colors } = useApp();
  const { ikon, baslik, metin, yol, dugme } = kalem;
  return (
    <View style={[styles.kart, { backgroundColor: colors.card, borderColor: colors.cardEdge }]}>
      <View aria-hidden style={[styles.daire, { backgroundColor: colors.appBg2 }]}>
        <Icon name={ikon} size={22} color={colors.accent} />
      </View>
      <View style={styles.esnek}>
        <Text role="heading" aria-level={2} style={[styles.kartBaslik, { color: colors.ink }]}>
          {baslik}
        </Text>
        <Text style={[styles.kartMetin, { color: colors.inkDim }]}>{metin}</Text>
        {yol && (
          <Pressable
            role="link"
            onPress={() => izle(yol)}
            style={({ pressed }) => [styles.baglanti, pressed && { opacity: 0.55 }]}
          >
            <Text style={[styles.baglantiYazisi, { color: colors.accent }]}>{dugme} ›</Text>
          </Pressable>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  ekran: { flex: 1 },
  esnek: { flex: 1 },
  bant: {
    paddingHorizontal: 20,
    paddingBottom: 18,
    backgroundColor: fixed.bordo,
    borderBottomWidth: 2,
    borderBottomColor: fixed.gold,
    alignItems: 'flex-start',
  },
  surum: {
    borderWidth: 1,
    borderColor: fixed.gold,
    borderRadius: 11,
    paddingHorizontal: 10,
    paddingVertical: 3,
  },
  surumYazisi: { fontSize: 11, fontWeight: '700', letterSpacing: 1.3, color: fixed.goldBright },
  baslik: { marginTop: 10, fontFamily: serif, fontSize: 29, lineHeight: 36, color: fixed.cream },
  altBaslik: { marginTop: 3, fontSize: 15, lineHeight: 21, color: fixed.creamDim },
  kapat: {
    position: 'absolute',
    right: 12,
    width: 46,
    height: 46,
    borderRadius: 23,
    alignItems: 'center',
    justifyContent: 'center',
  },
  basili: { backgroundColor: fixed.bordo2 },
  kapatYazisi: { fontSize: 20, color: fixed.cream },
  liste: { width: '100%', maxWidth: 560, alignSelf: 'center', padding: 16, gap: 12 },
  video: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    padding: 14,
    borderRadius: 18,
    backgroundColor: fixed.bordo,
  },
  videoSimgesi: {
    width: 44,
    height: 44,
    borderRadius: 22,
    backgroundColor: fixed.goldBright,
    alignItems: 'center',
    justifyContent: 'center',
  },
  oynat: { marginLeft: 3 },
  videoBaslik: { fontSize: 16, lineHeight: 22, fontWeight: '700', color: fixed.cream },
  videoAlt: { fontSize: 13.5, lineHeight: 19, color: fixed.creamDim },
  kart: { flexDirection: 'row', gap: 14, padding: 16, borderRadius: 18, borderWidth: 1 },
  daire: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  kartBaslik: { fontSize: 16.5, lineHeight: 23, fontWeight: '700' },
  kartMetin: { marginTop: 3, fontSize: 14.5, lineHeight: 21 },
  // Its touch area reaches into the card's edge, its text does not.
  baglanti: { alignSelf: 'flex-start', minHeight: 44, marginBottom: -12, justifyContent: 'center' },
  baglantiYazisi: { fontSize: 15, fontWeight: '700' },
  altBar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    borderTopWidth: 1,
    paddingHorizontal: 16,
    paddingTop: 12,
  },
  basla: {
    width: '100%',
    maxWidth: 528,
    alignSelf: 'center',
    minHeight: 52,
    padding: 8,
    borderRadius: 26,
    backgroundColor: fixed.bordo,
    alignItems: 'center',
    justifyContent: 'center',
  },
  baslaYazisi: { fontSize: 17, fontWeight: '700', color: fixed.cream },
});
