import { useEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { AltinGunuGrubu } from '@/core/goldday/group';
import { takvimMetni } from '@/core/goldday/messages';
import { RUNNING_PLATFORM } from '@/platform/running-platform';
import { useAltBarPayi } from '@/shell/frame/tab-bar';
import { useApp } from '@/shell/state/use-app';
import { RetryButton } from '@/ui/controls/retry-button';
import { shareImage } from '@/ui/picture/share-image';
import { useCardShot } from '@/ui/picture/use-card-shot';
import { useKeyboardHeight } from '@/ui/screen/use-keyboard';
import { Theme, useTheme } from '@/ui/theme';
import { TouchRest } from '@/ui/touch-rest';
import { useStore } from '@/ui/use-store';
import { Detay } from './detail/detail';
import { PaylasimKarti } from './detail/share-card';
import { AltinGunuFormu } from './form/form';
import { createGunEkrani, type GunEkrani } from './screen/controller';
import { baglantiPaylas, SORUN } from './screen/dialogs';
import { Header } from './screen/header';
import { Liste, Tanitim } from './screen/list';
import { geriMod, modBasligi } from './screen/mode';
import { Sheets } from './screen/sheets';
import { type EkranDurumu, latestGroup } from './screen/state';
import { useGunRotasi } from './screen/use-route';
import { useBirimFiyatlari } from './screen/use-unit-prices';
import { Metin, shared } from './text';

export function GunlerScreen() {
  return <AltinGunuEkrani />;
}

/** One page for the list, a group and the form. With `kapat` it stands in a window of its own, not in its tab. */
export function AltinGunuEkrani({ kapat }: { kapat?: () => void }) {
  const { buyukYazi } = useApp();
  const { colors } = useTheme();
  const insets = useSafeAreaInsets();
  const tabBar = useAltBarPayi();
  const keyboard = useKeyboardHeight();
  const [ekran] = useState(createGunEkrani);
  const durum = useStore(ekran.store);
  const { mod, gunler } = durum;
  useEffect(ekran.izle, [ekran]);
  useGunRotasi(ekran, durum, kapat !== undefined);

  const page = useRef<ScrollViewInstance>(null);
  useEffect(() => {
    page.current?.scrollTo({ y: 0, animated: false });
  }, [mod.tur, mod.id]);

  const grup = latestGroup(durum);
  const shown = mod.tur === 'detay' ? grup : undefined;
  const { card, drawing, capture } = useCardShot();
  const paylas = (g: AltinGunuGrubu) =>
    shareImage({ capture, title: 'Altın gününü paylaş', metin: () => takvimMetni(g) });

  return (
    <Theme large={buyukYazi}>
      <TouchRest since={`${mod.tur} ${mod.id}`} style={[shared.fill, { backgroundColor: colors.appBg }]}>
        <Header
          title={modBasligi(mod, grup)}
          geri={geriMod(mod, gunler) ? ekran.geri : undefined}
          kapat={kapat && (() => ekran.birak(kapat))}
          inset={kapat ? insets.top : 0}
        />
        <ScrollView
          ref={page}
          keyboardShouldPersistTaps="handled"
          automaticallyAdjustKeyboardInsets
          // Android draws on under its keyboard; a page that ends above it keeps the field in sight.
          style={RUNNING_PLATFORM === 'android' && { marginBottom: keyboard }}
          contentContainerStyle={[styles.page, { paddingBottom: (kapat ? insets.bottom : tabBar) + 30 }]}
        >
          {!gunler ? (
            durum.okunamadi && (
              <View style={styles.failure}>
                <Metin role="alert" tone="inkDim" center>
                  {SORUN}
                </Metin>
                <RetryButton busy={durum.okunuyor} onPress={ekran.yukle} />
              </View>
            )
          ) : mod.tur === 'form' ? (
            <>
              {mod.id === undefined && gunler.length === 0 && <Tanitim />}
              <AltinGunuFormu
                key={grup?.id ?? 'yeni'}
                mevcut={grup}
                kaydet={ekran.kaydet}
                setYarim={ekran.setYarim}
                sil={grup && (() => ekran.sil(grup))}
              />
            </>
          ) : (
            <Priced ekran={ekran} durum={durum} g={shown} paylas={paylas} />
          )}
        </ScrollView>
        {drawing && shown && <PaylasimKarti ref={card} g={shown} />}
        <Sheets ekran={ekran} durum={durum} />
      </TouchRest>
    </Theme>
  );
}

interface PricedProps {
  ekran: GunEkrani;
  durum: EkranDurumu;
  g?: AltinGunuGrubu;
  paylas: (g: AltinGunuGrubu) => void;
}

/** The detail or the list: all that a new price draws again. */
function Priced({ ekran, durum, g, paylas }: PricedProps) {
  const fiyat = useBirimFiyatlari();
  if (!g) return <Liste gunler={durum.gunler ?? []} fiyat={fiyat} ac={ekran.ac} yeni={ekran.yeni} />;
  return (
    <Detay
      g={g}
      fiyat={fiyat}
      acikTur={durum.acikTur}
      setAcikTur={ekran.setAcikTur}
      isaretle={ekran.isaretle}
      paylas={() => paylas(g)}
      duzenle={ekran.duzenle}
      baglantiPaylas={() => g.ortak && baglantiPaylas(g.ad, g.ortak.kod)}
      ayril={() => ekran.sil(g)}
      benDegis={() => ekran.beniSor(g.id)}
    />
  );
}

const styles = StyleSheet.create({
  page: { width: '100%', maxWidth: 640, alignSelf: 'center', paddingHorizontal: 16, paddingTop: 6, gap: 14 },
  failure: { gap: 14, paddingTop: 60 },
});
