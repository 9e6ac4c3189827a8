import Constants from 'expo-constants';
import { router, usePathname } from 'expo-router';
import { useEffect, useState } from 'react';
import { BackHandler, Image, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { readText } from '@/core/base/readers';
import { fixed, serif } from '@/core/theme';
import { documents } from '@/platform/documents/documents';
import { magazayaGit } from '@/platform/links/app-store';
import { ustteEkranVar } from '@/shell/navigation/stacked-screens';
import { useApp } from '@/shell/state/use-app';
import { surumKucukMu } from './version';

const BOSLUK = 24;

/** What the chamber asks of installed versions. */
interface SurumAyari {
  minVersion: string;
  latestVersion: string;
  guncellemeNotu: string;
}

function useSurumAyari(): SurumAyari | null {
  const [ayar, setAyar] = useState<SurumAyari | null>(null);
  useEffect(
    () =>
      documents?.listen(
        'app/config',
        (belge) =>
          setAyar({
            minVersion: readText(belge?.minVersion),
            latestVersion: readText(belge?.latestVersion),
            guncellemeNotu: readText(belge?.guncellemeNotu),
          }),
        () => setAyar(null),
      ),
    [],
  );
  return ayar;
}

/** While `acik`, the hardware back button only does this. */
function useGeriTusu(acik: boolean, eylem: () => void) {
  useEffect(() => {
    if (!acik) return;
    const dinleyen = BackHandler.addEventListener('hardwareBackPress', () => {
      eylem();
      return true;
    });
    return () => dinleyen.remove();
  });
}

/** Lies over every screen: blocks versions that are too old, and offers newer ones. */
export function SurumKapisi() {
  const { adminToken, colors } = useApp();
  const yol = usePathname();
  const kenar = useSafeAreaInsets();
  const ayar = useSurumAyari();
  const [ertelendi, setErtelendi] = useState(false);

  const yuklu = Constants.expoConfig?.version ?? '';
  const eskiMi = (surum = '') => yuklu !== '' && surum !== '' && surumKucukMu(yuklu, surum);
  const yetersiz = eskiMi(ayar?.minVersion);
  const engelli = yetersiz && !adminToken;
  const teklif = !engelli && !ertelendi && (yetersiz || eskiMi(ayar?.latestVersion));
  const ertele = () => setErtelendi(true);

  useGeriTusu(engelli || teklif, engelli ? () => undefined : ertele);
  // Sheets lie above the gate on a phone: they go, and so does whatever a tap or a link opens later.
  useEffect(() => {
    if (engelli && ustteEkranVar()) router.dismissAll();
  }, [engelli, yol]);

  if (engelli) {
    return (
      <View
        role="alertdialog"
        aria-modal
        accessibilityViewIsModal
        style={[
          styles.tam,
          styles.engel,
          { paddingTop: kenar.top + BOSLUK, paddingBottom: kenar.bottom + BOSLUK },
        ]}
      >
        <Image aria-hidden source={require('../../../assets/seal-large.webp')} style={styles.muhur} />
        <Metinler
          baslik="Güncelleme gerekli"
          metin={
            ayar?.guncellemeNotu || 'Uygulamayı kullanmaya devam etmek için mağazadan güncellemen gerekiyor.'
          }
          surum={yuklu}
          boy={26}
          renkler={[fixed.goldBright, fixed.cream, fixed.creamDim]}
        />
        <Dugme yazi="Mağazadan Güncelle" bas={magazayaGit} zemin={fixed.goldBright} renk={fixed.bordo2} />
      </View>
    );
  }
  if (!teklif) return null;
  return (
    <View
      role="dialog"
      aria-modal
      accessibilityViewIsModal
      style={[
        styles.tam,
        styles.perde,
        { paddingTop: kenar.top + BOSLUK, paddingBottom: kenar.bottom + BOSLUK },
      ]}
    >
      <View style={[styles.kart, { backgroundColor: colors.card }]}>
        <Metinler
          baslik="Yeni sürüm var"
          metin={ayar?.guncellemeNotu || 'Yeni sürümde iyileştirmeler var. Güncellemek ister misin?'}
          surum={yuklu}
          boy={20}
          renkler={[colors.accent, colors.ink, colors.inkDim]}
        />
        <Dugme yazi="Mağazadan Güncelle" bas={magazayaGit} zemin={fixed.bordo} renk={fixed.cream} />
        <Dugme yazi="Sonra" bas={ertele} renk={colors.inkDim} />
      </View>
    </View>
  );
}

interface MetinlerProps {
  baslik: string;
  metin: string;
  surum: string;
  /** Of the title. */
  boy: number;
  renkler: [baslik: string, metin: string, surum: string];
}

/** A long note scrolls: the way out below it always stays in sight. */
function Metinler({ baslik, metin, surum, boy, renkler }: MetinlerProps) {
  return (
    <ScrollView style={styles.metinler} contentContainerStyle={styles.metinlerIci}>
      <Text role="heading" style={[styles.baslik, { fontSize: boy, color: renkler[0] }]}>
        {baslik}
      </Text>
      <Text style={[styles.metin, { color: renkler[1] }]}>{metin}</Text>
      <Text style={[styles.surum, { color: renkler[2] }]}>Yüklü sürüm {surum}</Text>
    </ScrollView>
  );
}

function Dugme({ yazi, bas, renk, zemin }: { yazi: string; bas: () => void; renk: string; zemin?: string }) {
  return (
    <Pressable
      role="button"
      onPress={bas}
      style={({ pressed }) => [styles.dugme, { backgroundColor: zemin, opacity: pressed ? 0.8 : 1 }]}
    >
      <Text style={[styles.dugmeYazisi, { color: renk }]}>{yazi}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tam: {
    ...StyleSheet.absoluteFill,
    zIndex: 1000,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: BOSLUK,
  },
  engel: { backgroundColor: fixed.bordo },
  muhur: { width: 132, height: 132, marginBottom: 24 },
  perde: { backgroundColor: 'rgba(0,0,0,0.55)' },
  kart: {
    width: '100%',
    maxWidth: 380,
    flexShrink: 1,
    borderRadius: 18,
    paddingTop: 22,
    paddingHorizontal: 22,
    paddingBottom: 12,
    alignItems: 'center',
  },
  metinler: { flexGrow: 0, flexShrink: 1, alignSelf: 'stretch' },
  metinlerIci: { alignItems: 'center' },
  baslik: { fontFamily: serif, textAlign: 'center' },
  metin: { marginTop: 12, maxWidth: 320, fontSize: 16, lineHeight: 24, textAlign: 'center' },
  surum: { marginTop: 10, marginBottom: 10, fontSize: 13 },
  dugme: {
    minHeight: 48,
    minWidth: 220,
    marginTop: 8,
    paddingHorizontal: 24,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dugmeYazisi: { fontSize: 15.5, fontWeight: '700' },
});
