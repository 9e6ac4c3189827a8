import { router } from 'expo-router';
import { quietly } from '@/core/base/async';
import { ANDROID_MAGAZA_ADRESI, GIZLILIK_ADRESI, IOS_MAGAZA_ADRESI, UYGULAMA_ADI } from '@/core/settings';
import { showAlert } from '@/platform/alert';
import { magazayaGit } from '@/platform/links/app-store';
import { baglantiAc } from '@/platform/links/links';
import { shareText } from '@/platform/one-share';
import { RUNNING_PLATFORM } from '@/platform/running-platform';
import { storage } from '@/platform/storage';
import { Bolum, Satir } from '@/settings/kit';
import { TANITIM_ANAHTAR } from '@/shell/device/intro-flags';
import { kampanyaDavetMetni } from '@/shell/invites/sharing';
import { gelistiriciyeYaz } from './developer';

const ONERI = `Tolvaz'ın güncel altın fiyatları, kuyumcu rehberi, birikim takibi, altın günü, döviz ve gümüş tek uygulamada:

iPhone: ${IOS_MAGAZA_ADRESI}
Android: ${ANDROID_MAGAZA_ADRESI}`;

/** The intro writes the key again when it opens: a removal that came later would bring it back at the next start. */
async function showIntro() {
  await storage.remove(TANITIM_ANAHTAR).catch(() => undefined);
  router.navigate('/tanitim');
}

async function rate() {
  if (!(await magazayaGit()))
    showAlert('Değerlendirme', 'Mağaza sayfası şu an açılamadı, sonra tekrar dene.');
}

const share = () => quietly(shareText(kampanyaDavetMetni() ?? ONERI));

const feedback = () =>
  gelistiriciyeYaz(`Merhaba, ${UYGULAMA_ADI} uygulaması hakkında bir geri bildirimim var:\n\n`);

export function Uygulama({ openWidgetSheet }: { openWidgetSheet: () => void }) {
  return (
    <Bolum baslik="UYGULAMA">
      <Satir
        ilk
        ikon="play-circle-outline"
        yazi="Tanıtımı tekrar göster"
        alt="Uygulamanın ne yaptığını baştan gez"
        bas={showIntro}
      />
      <Satir
        ikon="videocam-outline"
        yazi="Tanıtım videosu"
        alt="Sesli ve altyazılı · 50 saniye"
        bas={() => router.navigate('/tanitim-video')}
      />
      <Satir
        ikon="gift-outline"
        yazi="2.0'da neler yeni"
        alt="Bu sürümde eklenenler"
        bas={() => router.navigate('/yenilikler')}
      />
      <Satir
        ikon="star-outline"
        yazi="Uygulamayı değerlendir"
        alt="Beğendiysen mağazada puan ver"
        bas={rate}
      />
      {RUNNING_PLATFORM === 'android' && (
        <Satir
          ikon="grid-outline"
          yazi="Ana ekran widget'ı"
          alt="Nasıl eklenir, hangi ürünler görünsün"
          bas={openWidgetSheet}
        />
      )}
      <Satir ikon="share-social-outline" yazi="Uygulamayı paylaş" alt="Tanıdıklarına öner" bas={share} />
      <Satir
        ikon="chatbubble-ellipses-outline"
        yazi="Hata bildir / öneri gönder"
        alt="WhatsApp'tan doğrudan bize ulaş"
        bas={feedback}
      />
      <Satir
        ikon="shield-checkmark-outline"
        yazi="Gizlilik Politikası"
        bas={() => baglantiAc(GIZLILIK_ADRESI)}
      />
    </Bolum>
  );
}
