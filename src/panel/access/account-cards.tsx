import type { ReactNode } from 'react';
import type { KuyumcuYetkileri } from '@/core/api/records';
import { useApp } from '@/shell/state/use-app';
import { HesapCard } from './accounts/deletion';
import { CikisKarti } from './accounts/logout';
import { PasswordCard } from './accounts/password';
import { KayitliHesaplarKarti } from './accounts/saved-accounts';
import { SozlesmemKarti, SozlesmeYenidenOnayKarti } from './contract/cards';
import { CalisanHesaplari } from './staff/cards';

interface Props {
  hesapSeridi: ReactNode;
  hesapEkle: () => void;
  anaHesap: boolean;
  /** A management account. */
  gizli: boolean;
  /** The server says that this token is a proxy's. */
  sunucuVekil: boolean;
  yetkiler: KuyumcuYetkileri;
  /** Why the contract must be approved again, if it must. */
  sozlesmeNeden: string | null;
  sozlesmeOnaylandi: () => void;
  /** The support card, which stands among these. */
  destek?: ReactNode;
}

/** The cards of a jeweler's account page. */
export function AccountCards(props: Props) {
  const {
    hesapSeridi,
    hesapEkle,
    anaHesap,
    gizli,
    sunucuVekil,
    yetkiler,
    sozlesmeNeden,
    sozlesmeOnaylandi,
    destek,
  } = props;
  const vekil = useApp().vekil !== null || (gizli && sunucuVekil);
  const sahip = anaHesap && !vekil;
  return (
    <>
      {hesapSeridi}
      <KayitliHesaplarKarti hesapEkle={hesapEkle} />
      {sahip && (!gizli || yetkiler.doviz) && <CalisanHesaplari gizli={gizli} yetkiler={yetkiler} />}
      {!vekil && <PasswordCard />}
      {sahip && !gizli && (
        <>
          {sozlesmeNeden !== null && (
            <SozlesmeYenidenOnayKarti neden={sozlesmeNeden} onaylandi={sozlesmeOnaylandi} />
          )}
          <SozlesmemKarti />
        </>
      )}
      {destek}
      <HesapCard sahip={anaHesap} vekil={vekil} />
      <CikisKarti />
    </>
  );
}
