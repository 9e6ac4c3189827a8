import Constants from 'expo-constants';
import { router, usePathname } from 'expo-router';
import { type ReactNode, useEffect, useState } from 'react';
import { BackHandler, Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { readText } from '@/core/base/readers';
import { fixed, serif } from '@/core/theme';
import { documents } from '@/platform/documents/documents';
import { magazayaGit } from '@/platform/links/app-store';
import { ustteEkranVar } from '@/shell/navigation/stacked-screens';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { windowsClosed } from '@/ui/sheet/window';
import { useTheme } from '@/ui/theme';
import { TouchRest } from '@/ui/touch-rest';
import { gateShut } from './shut';
import { surumKucukMu } from './version';

const MARGIN = 24;

/** What the chamber asks of installed versions. */
interface SurumAyari {
  minVersion: string;
  latestVersion: string;
  guncellemeNotu: string;
}

function useVersionSettings(): SurumAyari | null {
  const [settings, setSettings] = useState<SurumAyari | null>(null);
  useEffect(
    () =>
      documents?.listen(
        'app/config',
        (stored) =>
          setSettings({
            minVersion: readText(stored?.minVersion),
            latestVersion: readText(stored?.latestVersion),
            guncellemeNotu: readText(stored?.guncellemeNotu),
          }),
        () => setSettings(null),
      ),
    [],
  );
  return settings;
}

/** While `active`, the hardware back button only does this. */
function useBackButton(active: boolean, action: () => void) {
  useEffect(() => {
    if (!active) return;
    const listener = BackHandler.addEventListener('hardwareBackPress', () => {
      action();
      return true;
    });
    return () => listener.remove();
  });
}

/** Lies over every screen: blocks versions that are too old, and offers newer ones. */
export function SurumKapisi() {
  const { adminToken } = useApp();
  const { colors } = useTheme();
  const path = usePathname();
  const insets = useSafeAreaInsets();
  const settings = useVersionSettings();
  const [dismissed, setDismissed] = useState(false);

  const installed = Constants.expoConfig?.version ?? '';
  const isBelow = (version = '') => installed !== '' && version !== '' && surumKucukMu(installed, version);
  const tooOld = isBelow(settings?.minVersion);
  const blocked = tooOld && !adminToken;
  const offers = !blocked && !dismissed && (tooOld || isBelow(settings?.latestVersion));
  const dismiss = () => {
    setDismissed(true);
    windowsClosed.set((count) => count + 1);
  };

  useBackButton(blocked || offers, blocked ? () => undefined : dismiss);
  // Sheets lie above the gate on a phone: they go, and so does whatever a tap or a link opens later.
  useEffect(() => {
    gateShut.set(blocked);
    if (blocked && ustteEkranVar()) router.dismissAll();
  }, [blocked, path]);

  if (blocked) {
    return (
      <View
        role="alertdialog"
        aria-modal
        accessibilityViewIsModal
        style={[
          styles.whole,
          styles.block,
          { paddingTop: insets.top + MARGIN, paddingBottom: insets.bottom + MARGIN },
        ]}
      >
        <Image aria-hidden source={require('../../../assets/seal-large.webp')} style={styles.seal} />
        <Words
          title="Güncelleme gerekli"
          text={
            settings?.guncellemeNotu ||
            'Uygulamayı kullanmaya devam etmek için mağazadan güncellemen gerekiyor.'
          }
          version={installed}
          size={26}
          colors={[fixed.goldBright, fixed.cream, fixed.creamDim]}
        />
        <Buttons>
          <Button look="gold" label="Mağazadan Güncelle" onPress={magazayaGit} />
        </Buttons>
      </View>
    );
  }
  if (!offers) return null;
  return (
    <View
      role="dialog"
      aria-modal
      accessibilityViewIsModal
      style={[
        styles.whole,
        styles.veil,
        { paddingTop: insets.top + MARGIN, paddingBottom: insets.bottom + MARGIN },
      ]}
    >
      <Card style={styles.card}>
        <Words
          title="Yeni sürüm var"
          text={settings?.guncellemeNotu || 'Yeni sürümde iyileştirmeler var. Güncellemek ister misin?'}
          version={installed}
          size={20}
          colors={[colors.accent, colors.ink, colors.inkDim]}
        />
        <Buttons>
          <Button label="Mağazadan Güncelle" onPress={magazayaGit} />
          <Button look="text" label="Sonra" onPress={dismiss} />
        </Buttons>
      </Card>
    </View>
  );
}

interface WordsProps {
  title: string;
  text: string;
  version: string;
  /** Of the title. */
  size: number;
  colors: [title: string, text: string, version: string];
}

/** A long note scrolls: the way out below it always stays in sight. */
function Words({ title, text, version, size, colors }: WordsProps) {
  return (
    <ScrollView style={styles.words} contentContainerStyle={styles.wordsContent}>
      <Text role="heading" style={[styles.title, { fontSize: size, color: colors[0] }]}>
        {title}
      </Text>
      <Text style={[styles.text, { color: colors[1] }]}>{text}</Text>
      <Text style={[styles.version, { color: colors[2] }]}>Yüklü sürüm {version}</Text>
    </ScrollView>
  );
}

/** The gate comes by itself, and perhaps under a finger that meant the screen beneath. */
const Buttons = ({ children }: { children: ReactNode }) => (
  <TouchRest since="gate" atFirst style={styles.buttons}>
    {children}
  </TouchRest>
);

const styles = StyleSheet.create({
  whole: {
    ...StyleSheet.absoluteFill,
    zIndex: 1000,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: MARGIN,
  },
  block: { backgroundColor: fixed.bordo },
  seal: { width: 132, height: 132, marginBottom: 24 },
  veil: { backgroundColor: 'rgba(0,0,0,0.55)' },
  card: {
    width: '100%',
    maxWidth: 380,
    borderRadius: 18,
    flexShrink: 1,
    paddingTop: 22,
    alignItems: 'center',
  },
  words: { flexGrow: 0, flexShrink: 1, alignSelf: 'stretch' },
  wordsContent: { alignItems: 'center' },
  title: { fontFamily: serif, textAlign: 'center' },
  text: { marginTop: 12, maxWidth: 320, fontSize: 16, lineHeight: 24, textAlign: 'center' },
  version: { marginTop: 10, fontSize: 13 },
  buttons: { minWidth: 240, marginTop: 10, gap: 8 },
});
