import { Fragment, type ReactNode } from 'react';
import { CikisKarti } from '@/panel/access/accounts/logout';
import { PanelKullanicilari } from '@/panel/access/staff/cards';
import { KampanyaYonetimKarti } from '@/panel/campaigns/card';
import { AltinAyarEkrani } from '@/panel/gold-settings/screen/screen';
import { adminOzetTazele } from '@/panel/kit/changes/summary-events';
import { KuyumcuEkleKarti } from '@/panel/members/add/card';
import { UyelikYonetimi } from '@/panel/members/list/list';
import { YaklasanYenilemeler } from '@/panel/members/renewals/upcoming';
import { GelenKutusuKarti } from '@/panel/messages/inbox/card';
import { KuyumcuDuyuruKarti } from '@/panel/messages/jewelers/card';
import { HerkeseDuyuruKarti } from '@/panel/messages/public/card';
import { GunlukOzetKarti } from '@/panel/messages/pushes/daily-card';
import { BildirimGonderKarti } from '@/panel/messages/pushes/send-card';
import { SesAyarKarti } from '@/panel/messages/pushes/sound-card';
import { DovizFarkKarti } from '@/panel/pricing/currencies/card';
import { FiyatYayiniKarti } from '@/panel/pricing/feed/card';
import { FiyatSaatleriKarti } from '@/panel/pricing/feed/hours-card';
import { BildiriKarti } from '@/panel/pricing/notice-card';
import { HesapAyarlariKarti } from '@/panel/pricing/treats/card';
import { PanoDovizKarti } from '@/panel/pricing/tv-band-card';
import { HikayeYonetimKarti } from '@/panel/stories/moderation/card';
import { YoneticiGunluguKarti } from './activity/card';
import { AdminDikkat } from './home/attention-list';
import { AdminHizli } from './home/quick-actions';
import { HaftalikRaporKarti } from './report/card';
import { AdminAyarlar } from './settings/account-card';
import { MobilAyarKarti } from './settings/sharing-card';
import { SurumKapisiKarti } from './settings/version-gate-card';
import { IstatistikKarti } from './statistics/card';
import type { AdminOzet } from './summary/summary';
import type { Bolum, Git } from './tab-list';

interface Frame {
  veri: AdminOzet;
  git: Git;
  hesapSeridi: ReactNode;
}

/** Which card stands on which tab. */
const CARDS: Record<Bolum, (frame: Frame) => ReactNode> = {
  ozet: ({ veri, git }) => (
    <>
      <AdminDikkat veri={veri} git={git} />
      <AdminHizli git={git} />
      <IstatistikKarti />
      <HaftalikRaporKarti />
    </>
  ),
  uyelikler: () => (
    <>
      <YaklasanYenilemeler />
      <UyelikYonetimi />
    </>
  ),
  ekle: () => <KuyumcuEkleKarti />,
  gelen: () => <GelenKutusuKarti degisti={adminOzetTazele} />,
  hikaye: () => <HikayeYonetimKarti />,
  bildirim: () => (
    <>
      <HerkeseDuyuruKarti />
      <BildirimGonderKarti />
      <KuyumcuDuyuruKarti />
      <GunlukOzetKarti />
      <SesAyarKarti />
    </>
  ),
  // Going to the open tab scrolls to its top, where the form is.
  kampanya: ({ git }) => <KampanyaYonetimKarti onEdit={() => git('kampanya')} />,
  kaynak: () => (
    <>
      <AltinAyarEkrani />
      <HesapAyarlariKarti />
    </>
  ),
  doviz: () => (
    <>
      <DovizFarkKarti />
      <PanoDovizKarti />
    </>
  ),
  saatler: () => (
    <>
      <FiyatYayiniKarti />
      <FiyatSaatleriKarti />
    </>
  ),
  serit: () => <BildiriKarti />,
  ayarlar: ({ hesapSeridi }) => (
    <>
      {hesapSeridi}
      <PanelKullanicilari />
      <AdminAyarlar />
      <MobilAyarKarti />
      <SurumKapisiKarti />
      <YoneticiGunluguKarti />
      <CikisKarti />
    </>
  ),
};

/** Only the open tab's cards are mounted, so each loads anew when its tab opens. */
export function TabCards({ bolum, ...frame }: Frame & { bolum: Bolum }) {
  return <Fragment key={bolum}>{CARDS[bolum](frame)}</Fragment>;
}
