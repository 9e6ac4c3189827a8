import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CikisKarti } from '@/panel/access/accounts/logout';
import { HesapSecici } from '@/panel/access/accounts/saved-accounts';
import { VekaletSeridi } from '@/panel/access/accounts/strips';
import { SetupFace } from '@/panel/access/setup/face';
import { AltinAyarSaglayici, VEKALET_ALTIN_METNI } from '@/panel/gold-settings/provider/provider';
import { AltinAyarAltCubuk } from '@/panel/gold-settings/screen/bar';
import { Spinner } from '@/panel/kit/frame/page';
import { PanelAltCubuk } from '@/panel/kit/frame/tab-bar';
import { panelStyles } from '@/panel/kit/styles';
import { Muted } from '@/panel/kit/text';
import { leaveForm, useAskedLeave } from '@/panel/kit/unsaved';
import { DovizAltCubuk } from '@/panel/pricing/currencies/bar';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { useKeyboard, useKeyboardRoom } from '@/ui/screen/use-keyboard';
import { TouchRest } from '@/ui/touch-rest';
import { useHaftaOzeti } from '../membership/use-week';
import { TabCards } from './tab-cards';
import { panelGorunumu, sekmeListesi } from './tabs';
import { PanelUstCubuk } from './top-bar';
import { usePanelHesabi } from './use-account';
import { useSekme } from './use-tab';

interface Props {
  hesapSeridi: ReactNode;
  kapat: () => void;
  hesapEkle: () => void;
}

/** The jeweler's panel: it waits for the account's record, has a due setup done, and then opens its tabs. */
export function KuyumcuPanel({ hesapSeridi, kapat, hesapEkle }: Props) {
  const { jeweler, jewelerToken, vekil, kuyumcuHesaplari } = useApp();
  const { hesap, error, retry, change, take } = usePanelHesabi();
  const gorunum = hesap && panelGorunumu(hesap, vekil !== null);
  const { sekme, sec, scrolling, basaDon } = useSekme(gorunum);
  const [pickerOpen, setPickerOpen] = useState(false);
  const [tamEkran, setTamEkran] = useState(false);
  const typing = useKeyboard();
  const keyboardRoom = useKeyboardRoom();
  useAskedLeave();

  const gizli = hesap?.gizli ?? jeweler?.rehberdeGizli === true;
  const kurulumda = hesap?.kurulumGerekli === true && vekil === null;
  const hafta = useHaftaOzeti({ hazir: hesap !== null && !kurulumda, gizli });
  // The member card names the shop there.
  const anaSayfa = hesap !== null && !gizli && sekme === 'ozet';
  const altinAktif = sekme === 'altin' && gorunum?.ekranlar.altin === true;
  const saltOkunur = gorunum ? gorunum.ekranlar.saltOkunur : vekil !== null;
  const hesapDegistir = kuyumcuHesaplari.length > 1 && vekil === null ? () => setPickerOpen(true) : undefined;

  return (
    <>
      {kurulumda ? (
        <SetupFace
          calisan={!hesap.anaHesap}
          gizli={gizli}
          onDone={() => change({ kurulumGerekli: false, sozlesmeNeden: null })}
          kapat={kapat}
          hesapDegistir={hesapDegistir}
        />
      ) : (
        <View style={styles.face}>
          <PanelUstCubuk
            baslik={anaSayfa ? undefined : jeweler?.name || 'Kuyumcu Paneli'}
            altBaslik={gizli ? 'Yönetim hesabı · rehberde görünmez' : undefined}
            kartGoster={anaSayfa ? () => setTamEkran(true) : undefined}
            hesapDegistir={hesapDegistir}
            kapat={() => leaveForm(kapat)}
          />
          <AltinAyarSaglayici
            rol="kuyumcu"
            token={jewelerToken ?? ''}
            kullanici={jeweler?.id ?? 'kuyumcu'}
            aktif={altinAktif}
            kilit={saltOkunur ? VEKALET_ALTIN_METNI : null}
          >
            <ScrollView
              {...scrolling}
              {...keyboardRoom}
              keyboardShouldPersistTaps="handled"
              contentContainerStyle={[panelStyles.content, styles.content]}
            >
              <VekaletSeridi leave={leaveForm} />
              {gorunum ? (
                <TouchRest since={sekme} style={styles.cards}>
                  <TabCards
                    sekme={sekme}
                    gorunum={gorunum}
                    hafta={hafta}
                    hesapOkundu={take}
                    sec={sec}
                    basaDon={basaDon}
                    tamEkran={tamEkran}
                    setTamEkran={setTamEkran}
                    hesapSeridi={hesapSeridi}
                    hesapEkle={hesapEkle}
                    sozlesmeOnaylandi={() => change({ sozlesmeNeden: null })}
                  />
                </TouchRest>
              ) : (
                <Waiting error={error} retry={retry} />
              )}
            </ScrollView>
            {altinAktif && !typing && <AltinAyarAltCubuk />}
            {!typing && <DovizAltCubuk />}
          </AltinAyarSaglayici>
          {gorunum && !typing && <PanelAltCubuk sekmeler={sekmeListesi(gorunum)} deger={sekme} sec={sec} />}
        </View>
      )}
      <HesapSecici
        acik={pickerOpen}
        kapat={() => setPickerOpen(false)}
        leave={leaveForm}
        hesapEkle={hesapEkle}
      />
    </>
  );
}

/** An account whose record can't be read can still be left. */
function Waiting({ error, retry }: { error: string | null; retry: () => void }) {
  if (error === null) return <Spinner />;
  return (
    <>
      <Card title="Hesap bilgisi alınamadı">
        <Muted>{error}</Muted>
        <Button label="Tekrar dene" onPress={retry} />
      </Card>
      <CikisKarti />
    </>
  );
}

const styles = StyleSheet.create({
  face: { flex: 1 },
  content: { paddingTop: 6, paddingBottom: 28 },
  cards: { gap: panelStyles.content.gap },
});
