import { type ReactNode, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { serif } from '@/core/theme';
import { useApp } from '@/shell/state/use-app';
import { HikayeYonetimKarti } from '@/stories/moderation/card';
import { useAyril } from '@/ui/screen/use-leave';
import { CikisKarti, HesapSeridi, KayitliHesaplarKarti, KuyumcuHesabiEkleKarti } from './account-cards';
import { Card } from './kit';
import { LoginForm } from './login-form';

const ROL_ETIKETLERI = { kuyumcu: 'Kuyumcu', admin: 'Süper Admin' } as const;

/** The door to both panels: it logs in, and shows whose session is in use. */
export function GirisScreen() {
  const { role, jewelerToken, adminToken } = useApp();
  const [ekliyor, setEkliyor] = useState(false);
  const panel = role === 'kuyumcu' && jewelerToken ? role : role === 'admin' && adminToken ? role : null;
  const baslik = panel ? `${ROL_ETIKETLERI[panel]} Paneli` : 'Giriş';
  if (panel && !ekliyor)
    return (
      <Sayfa baslik={baslik}>
        <Accounts panel={panel} hesapEkle={() => setEkliyor(true)} />
      </Sayfa>
    );
  return (
    <Sayfa baslik={baslik}>
      <LoginForm ekHesap={panel !== null} onGiris={() => setEkliyor(false)} />
      {panel && <Vazgec onPress={() => setEkliyor(false)} />}
    </Sayfa>
  );
}

/** Stands where the panels will: the accounts can be used already, the tools are being built. */
function Accounts({ panel, hesapEkle }: { panel: 'kuyumcu' | 'admin'; hesapEkle: () => void }) {
  const { colors, jeweler, jewelerToken, adminInfo, adminToken } = useApp();
  return (
    <>
      <Card title={(panel === 'kuyumcu' ? jeweler?.name : adminInfo?.username) ?? ROL_ETIKETLERI[panel]}>
        <Text style={[styles.metin, { color: colors.inkDim }]}>Panelin araçları hazırlanıyor.</Text>
      </Card>
      {panel === 'admin' && <HikayeYonetimKarti />}
      {jewelerToken && adminToken ? (
        <HesapSeridi />
      ) : (
        panel === 'admin' && <KuyumcuHesabiEkleKarti onPress={hesapEkle} />
      )}
      {panel === 'kuyumcu' && <KayitliHesaplarKarti hesapEkle={hesapEkle} />}
      <CikisKarti />
    </>
  );
}

function Vazgec({ onPress }: { onPress: () => void }) {
  const { colors } = useApp();
  return (
    <Pressable role="button" hitSlop={10} onPress={onPress} style={styles.vazgec}>
      <Text style={[styles.baglanti, { color: colors.accent }]}>Vazgeç, panele dön</Text>
    </Pressable>
  );
}

function Sayfa({ baslik, children }: { baslik: string; children: ReactNode }) {
  const { colors } = useApp();
  const kenar = useSafeAreaInsets();
  const kapat = useAyril('/');
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
      style={{ backgroundColor: colors.appBg2 }}
      contentContainerStyle={[
        styles.icerik,
        { paddingTop: kenar.top + 18, paddingBottom: kenar.bottom + 24 },
      ]}
    >
      <View style={styles.ust}>
        <Text role="heading" style={[styles.baslik, { color: colors.accent }]}>
          {baslik}
        </Text>
        <Pressable role="button" aria-label="Kapat" hitSlop={10} onPress={kapat}>
          <Text style={[styles.baglanti, { color: colors.inkDim }]}>Kapat ✕</Text>
        </Pressable>
      </View>
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  icerik: { paddingHorizontal: 16, gap: 14 },
  ust: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  baslik: { flexShrink: 1, fontFamily: serif, fontSize: 20, fontWeight: '700' },
  baglanti: { fontSize: 14, fontWeight: '700' },
  metin: { fontSize: 14, lineHeight: 20 },
  vazgec: { alignSelf: 'center', paddingVertical: 8 },
});
