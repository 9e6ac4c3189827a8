import { KuyumcuDuyuruKarti } from '@/panel/messages/jewelers/card';
import { HerkeseDuyuruKarti } from '@/panel/messages/public/card';
import { GunlukOzetKarti } from '@/panel/messages/pushes/daily-card';
import { BildirimGonderKarti } from '@/panel/messages/pushes/send-card';
import { SesAyarKarti } from '@/panel/messages/pushes/sound-card';

/** İçerik › Bildirim */
export function PushesTab() {
  return (
    <>
      <HerkeseDuyuruKarti />
      <BildirimGonderKarti />
      <KuyumcuDuyuruKarti />
      <GunlukOzetKarti />
      <SesAyarKarti />
    </>
  );
}
