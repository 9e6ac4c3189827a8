import type { ReactNode } from 'react';
import type { KuyumcuYetkileri } from '@/core/api/records';
import { CikisKarti } from './accounts/logout';
import { KayitliHesaplarKarti } from './accounts/saved-accounts';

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
export function AccountCards({ hesapSeridi, hesapEkle, destek }: Props) {
  return (
    <>
      {hesapSeridi}
      <KayitliHesaplarKarti hesapEkle={hesapEkle} />
      {destek}
      <CikisKarti />
    </>
  );
}
