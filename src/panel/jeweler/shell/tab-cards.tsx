// Which cards each tab holds, and in which order.

import type { ReactNode } from 'react';
import type { PanelHesapBilgisi } from '@/core/api/records';
import { AccountCards } from '@/panel/access/account-cards';
import { SozlesmeYenidenOnayKarti } from '@/panel/access/contract/cards';
import { AltinAyarEkrani } from '@/panel/gold-settings/screen/screen';
import { Muted } from '@/panel/kit/text';
import { TvDuyuruKarti } from '@/panel/messages/tv/card';
import { KapaliMakasKarti } from '@/panel/pricing/closed-hours/card';
import { DovizFarkKarti, VEKALET_DOVIZ_METNI } from '@/panel/pricing/currencies/card';
import { Card } from '@/ui/card';
import { KuyumcuDuyurulari } from '../announcements/card';
import { ProfilTamamlamaKarti } from '../home/completeness-card';
import { HizliIsler } from '../home/quick-actions';
import { PanelUyeKarti } from '../membership/block';
import type { HaftaOzeti } from '../membership/week';
import { YetkiYokKarti } from '../offers/no-permission';
import { PremiumTanitimKarti } from '../offers/premium';
import { DestekKarti } from '../offers/support';
import { KampanyaTeslimKarti } from '../prizes/card';
import { UrunVitrini } from '../showcase/showcase';
import { MagazaIstatistikKarti } from '../statistics/card';
import { MagazaBilgileri } from '../store/details';
import { VitrinHikayeleri } from '../stories/row';
import { type PanelGorunumu, type Sekme, sekmeAcilirMi } from './tabs';

interface Props {
  sekme: Sekme;
  gorunum: PanelGorunumu;
  hafta: HaftaOzeti;
  hesapOkundu: (me: PanelHesapBilgisi) => void;
  sec: (sekme: Sekme) => void;
  /** Scrolls the tab to its top, and gives the way back. */
  basaDon: () => () => void;
  /** The member card fills the screen. */
  tamEkran: boolean;
  setTamEkran: (open: boolean) => void;
  hesapSeridi: ReactNode;
  hesapEkle: () => void;
  sozlesmeOnaylandi: () => void;
}

export function TabCards(props: Props) {
  const { sekme, gorunum, hesapSeridi, hesapEkle, sozlesmeOnaylandi } = props;
  // A right may go while its tab is open.
  if (!sekmeAcilirMi(sekme, gorunum)) return null;
  switch (sekme) {
    case 'ozet':
      return gorunum.gizli ? <ManagementHome {...props} /> : <Home {...props} />;
    case 'vitrin':
      return <ShowcaseTab {...props} />;
    case 'istatistik':
      return <MagazaIstatistikKarti anaHesap={gorunum.anaHesap} />;
    case 'magaza':
      return <MagazaBilgileri />;
    case 'altin':
      return <GoldTab />;
    case 'doviz':
      return (
        <DovizFarkKarti
          kapsam="kuyumcu"
          kilit={gorunum.ekranlar.saltOkunur ? VEKALET_DOVIZ_METNI : undefined}
        />
      );
    case 'hesap':
      return (
        <AccountCards
          {...gorunum}
          hesapSeridi={hesapSeridi}
          hesapEkle={hesapEkle}
          sozlesmeOnaylandi={sozlesmeOnaylandi}
          destek={<DestekKarti />}
        />
      );
  }
}

function Home({ gorunum, hafta, hesapOkundu, tamEkran, setTamEkran, sozlesmeOnaylandi, sec }: Props) {
  const { izinler, ozellik } = gorunum;
  return (
    <>
      {gorunum.anaHesap && gorunum.sozlesmeNeden !== null && (
        <SozlesmeYenidenOnayKarti neden={gorunum.sozlesmeNeden} onaylandi={sozlesmeOnaylandi} />
      )}
      <PanelUyeKarti
        premium={gorunum.premium}
        bitis={gorunum.bitis}
        paket={gorunum.paket}
        paketBilgi={gorunum.paketBilgi}
        hesapOkundu={hesapOkundu}
        hafta={hafta}
        calisanGoster={gorunum.anaHesap && !gorunum.uygulamaVekili}
        gecisGoster={gorunum.anaHesap}
        vitrinSekmesi={izinler.vitrin === true}
        istatistikAc={gorunum.istatistikAcik ? () => sec('istatistik') : undefined}
        git={sec}
        tamEkran={tamEkran}
        tamEkranAc={() => setTamEkran(true)}
        tamEkranKapat={() => setTamEkran(false)}
      />
      <HizliIsler vitrinVar={izinler.vitrin === true} vitrinAc={() => sec('vitrin')} />
      {gorunum.kapaliMakasKarti && <KapaliMakasKarti saltOkunur={gorunum.vekil} />}
      {gorunum.tvKarti && <TvDuyuruKarti saltOkunur={gorunum.vekil} />}
      <KuyumcuDuyurulari />
      <KampanyaTeslimKarti />
      <ProfilTamamlamaKarti
        vitrin={ozellik.vitrin}
        webInstagram={ozellik.webInstagram}
        git={sec}
        izinler={izinler}
      />
    </>
  );
}

function ManagementHome({ gorunum: { tvKarti, anaHesap, vekil, yetkiler, ekranlar } }: Props) {
  if (tvKarti) return <TvDuyuruKarti saltOkunur={vekil} />;
  return <YetkiYokKarti anaHesap={anaHesap || vekil} yetkiler={yetkiler} ekranlar={ekranlar} />;
}

function ShowcaseTab({ gorunum: { ozellik, paket, paketBilgi, premiumDoldu }, basaDon }: Props) {
  if (ozellik.vitrin)
    return (
      <UrunVitrini
        paketAdi={paketBilgi?.ad}
        doldu={premiumDoldu}
        hikayeAcik={ozellik.hikaye}
        basaDon={basaDon}
      />
    );
  return (
    <>
      {ozellik.hikaye && <VitrinHikayeleri />}
      <PremiumTanitimKarti paket={paket} doldu={premiumDoldu} />
    </>
  );
}

function GoldTab() {
  return (
    <>
      <Card title="Altın fiyatları">
        <Muted>
          Fiyat kurallarını (milyem, fark, yuvarlama) buradan ayarlarsınız; kaynak seçimi (oda / kendi /
          manuel) yönetimdedir. Oda kaynağı yayındayken kayıt yedek olarak saklanır, müşteri fiyatı değişmez.
          Her kayıt adınızla işlem günlüğüne düşer.
        </Muted>
      </Card>
      <AltinAyarEkrani />
    </>
  );
}
