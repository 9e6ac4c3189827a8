import { type ReactNode, useState } from 'react';
import { AccountCards } from '@/panel/access/account-cards';
import { CikisKarti } from '@/panel/access/accounts/logout';
import { HesapSecici } from '@/panel/access/accounts/saved-accounts';
import { VekaletSeridi } from '@/panel/access/accounts/strips';
import { SetupFace } from '@/panel/access/setup/face';
import { Card } from '@/panel/kit/card';
import { Chip } from '@/panel/kit/chips';
import { BordoBtn } from '@/panel/kit/form';
import { Page, PageHead, Spinner } from '@/panel/kit/page';
import { Muted } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { usePanelHesabi } from './use-account';

interface Props {
  hesapSeridi: ReactNode;
  kapat: () => void;
  hesapEkle: () => void;
}

/** The jeweler's panel: it waits for the account's record, has a due setup done, and then opens. */
export function KuyumcuPanel({ hesapSeridi, kapat, hesapEkle }: Props) {
  const { jeweler, vekil, kuyumcuHesaplari } = useApp();
  const { hesap, error, retry, change } = usePanelHesabi();
  const [pickerOpen, setPickerOpen] = useState(false);
  const hesapDegistir = kuyumcuHesaplari.length > 1 && vekil === null ? () => setPickerOpen(true) : undefined;
  return (
    <>
      {hesap?.kurulumGerekli && vekil === null ? (
        <SetupFace
          calisan={!hesap.anaHesap}
          gizli={hesap.gizli}
          onDone={() => change({ kurulumGerekli: false, sozlesmeNeden: null })}
          kapat={kapat}
          hesapDegistir={hesapDegistir}
        />
      ) : (
        <Page>
          <PageHead title={jeweler?.name || 'Kuyumcu Paneli'} onClose={kapat}>
            {hesapDegistir && <Chip label="Hesap" spoken="Hesap değiştir" onPress={hesapDegistir} />}
          </PageHead>
          {(hesap?.gizli ?? jeweler?.rehberdeGizli === true) && (
            <Muted>Yönetim hesabı · rehberde görünmez</Muted>
          )}
          <VekaletSeridi />
          {hesap ? (
            <AccountCards
              {...hesap}
              hesapSeridi={hesapSeridi}
              hesapEkle={hesapEkle}
              sozlesmeOnaylandi={() => change({ sozlesmeNeden: null })}
            />
          ) : error === null ? (
            <Spinner />
          ) : (
            <>
              <Card title="Hesap bilgisi alınamadı">
                <Muted>{error}</Muted>
                <BordoBtn label="Tekrar dene" onPress={retry} />
              </Card>
              <CikisKarti />
            </>
          )}
        </Page>
      )}
      <HesapSecici acik={pickerOpen} kapat={() => setPickerOpen(false)} hesapEkle={hesapEkle} />
    </>
  );
}
