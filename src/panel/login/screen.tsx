import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { panelTouched } from '@/core/session/panel-use';
import { HesapSeridi, KuyumcuHesabiEkleKarti } from '@/panel/access/accounts/strips';
import { KimlikPenceresi } from '@/panel/access/credentials/window';
import { Page, PageHead, Spinner } from '@/panel/kit/frame/page';
import { Muted } from '@/panel/kit/text';
import { panelClosed } from '@/panel/messages/kept';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { useLeave } from '@/ui/screen/use-leave';
import { useTheme } from '@/ui/theme';
import { useLoad } from '@/ui/use-load';
import { LoginForm } from './form';

const ROL_ETIKETLERI = { kuyumcu: 'Kuyumcu', admin: 'Süper Admin' } as const;

/** A customer's start doesn't carry the panels. They come while the password is being typed. */
const loadPanels = () => import('./panels');

function noteTouch() {
  panelTouched();
  return false;
}

/** The door to both panels: it logs in, and shows the panel of the session in use. */
export function GirisScreen() {
  const { colors } = useTheme();
  useEffect(() => panelClosed, []);
  useEffect(panelTouched, []);
  return (
    <View
      onStartShouldSetResponderCapture={noteTouch}
      style={[styles.screen, { backgroundColor: colors.appBg2 }]}
    >
      <Face />
      <KimlikPenceresi />
    </View>
  );
}

function Face() {
  const { role, jewelerToken, adminToken, kuyumcuPanelAnahtari } = useApp();
  const [ekliyor, setEkliyor] = useState(false);
  const panels = useLoad('panels', loadPanels);
  const kapat = useLeave('/');
  const panel = role === 'kuyumcu' && jewelerToken ? role : role === 'admin' && adminToken ? role : null;
  const title = panel ? `${ROL_ETIKETLERI[panel]} Paneli` : 'Giriş';
  const hesapEkle = () => setEkliyor(true);
  const paneleDon = () => setEkliyor(false);

  if (!panel || ekliyor)
    return (
      <Page>
        <PageHead title={title} onClose={kapat} />
        <LoginForm ekHesap={panel !== null} onGiris={paneleDon} />
        {panel && <Button look="text" tone="accent" label="Vazgeç, panele dön" onPress={paneleDon} />}
      </Page>
    );
  if (!panels.value)
    return (
      <Page>
        <PageHead title={title} onClose={kapat} />
        {panels.loading ? (
          <Spinner />
        ) : (
          <Card title="Panel açılamadı">
            <Muted>Bağlantı kurulamadı — internetini kontrol edip tekrar dene.</Muted>
            <Button label="Tekrar dene" onPress={panels.reload} />
          </Card>
        )}
      </Page>
    );

  const { AdminPanel, KuyumcuPanel } = panels.value;
  const hesapSeridi =
    jewelerToken && adminToken ? (
      <HesapSeridi />
    ) : panel === 'admin' ? (
      <KuyumcuHesabiEkleKarti onPress={hesapEkle} />
    ) : null;
  if (panel === 'admin') return <AdminPanel hesapSeridi={hesapSeridi} kapat={kapat} />;
  // The key keeps one account's drafts from being sent with another's token.
  return (
    <KuyumcuPanel key={kuyumcuPanelAnahtari} hesapSeridi={hesapSeridi} kapat={kapat} hesapEkle={hesapEkle} />
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
