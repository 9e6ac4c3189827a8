import Constants from 'expo-constants';
import { router, usePathname } from 'expo-router';
import { useEffect, useState } from 'react';
import { BackHandler, Pressable, StyleSheet, Text, View } from 'react-native';
import { metinOku } from '@/core/readers';
import { fixed, serif } from '@/core/theme';
import { magazayaGit } from '@/platform/app-store';
import { documents } from '@/platform/documents';
import { ustteEkranVar } from './stacked-screens';
import { useApp } from './use-app';
import { surumKucukMu } from './version';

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
            minVersion: metinOku(belge?.minVersion),
            latestVersion: metinOku(belge?.latestVersion),
            guncellemeNotu: metinOku(belge?.guncellemeNotu),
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

  const surum = `Yüklü sürüm ${yuklu}`;
  if (engelli) {
    return (
      <View role="alertdialog" aria-modal accessibilityViewIsModal style={[styles.tam, styles.engel]}>
        <Text role="heading" style={styles.engelBaslik}>
          Güncelleme gerekli
        </Text>
        <Text style={styles.engelMetin}>
          {ayar?.guncellemeNotu || 'Uygulamayı kullanmaya devam etmek için mağazadan güncellemen gerekiyor.'}
        </Text>
        <Text style={styles.engelSurum}>{surum}</Text>
        <Dugme yazi="Mağazadan Güncelle" bas={magazayaGit} zemin={fixed.goldBright} renk={fixed.bordo2} />
      </View>
    );
  }
  if (!teklif) return null;
  return (
    <View role="dialog" aria-modal accessibilityViewIsModal style={[styles.tam, styles.perde]}>
      <View style={[styles.kart, { backgroundColor: colors.card }]}>
        <Text role="heading" style={[styles.baslik, { color: colors.accent }]}>
          Yeni sürüm var
        </Text>
        <Text style={[styles.metin, { color: colors.ink }]}>
          {ayar?.guncellemeNotu || 'Yeni sürümde iyileştirmeler var. Güncellemek ister misin?'}
        </Text>
        <Text style={[styles.surum, { color: colors.inkDim }]}>{surum}</Text>
        <Dugme yazi="Mağazadan Güncelle" bas={magazayaGit} zemin={fixed.bordo} renk={fixed.cream} />
        <Dugme yazi="Sonra" bas={ertele} renk={colors.inkDim} />
      </View>
    </View>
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
  tam: { ...StyleSheet.absoluteFill, zIndex: 1000, alignItems: 'center', justifyContent: 'center' },
  engel: { backgroundColor: fixed.bordo, padding: 32 },
  engelBaslik: { fontFamily: serif, fontSize: 26, color: fixed.goldBright, textAlign: 'center' },
  engelMetin: {
    marginTop: 14,
    maxWidth: 320,
    fontSize: 16,
    lineHeight: 24,
    color: fixed.cream,
    textAlign: 'center',
  },
  engelSurum: { marginTop: 12, marginBottom: 16, fontSize: 13, color: fixed.creamDim },
  perde: { backgroundColor: 'rgba(0,0,0,0.55)', padding: 24 },
  kart: { width: '100%', maxWidth: 380, borderRadius: 18, padding: 22, alignItems: 'center' },
  baslik: { fontFamily: serif, fontSize: 20, textAlign: 'center' },
  metin: { marginTop: 10, fontSize: 15, lineHeight: 22, textAlign: 'center' },
  surum: { marginTop: 10, marginBottom: 8, fontSize: 13 },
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
