// "Verilerimi yedekle" and "Yedekten geri yükle". Each settles when its dialog or notice shows, and never fails.
import { showAlert } from '@/platform/alert';
import { clipboardText, panoOkunabilir } from '@/platform/clipboard';
import { failureAs, unlessBusy } from '@/settings/under-way';
import { yedekUygula } from './apply';
import { yedekOlustur } from './build';
import { type CozulenYedek, ozetParcalari } from './document';
import { yedekCoz } from './reader';
import { showRestart, startOver } from './restart';
import { dosyaPaylas, metinPaylas } from './sharing';
import { geriYuklemeMetni, hazirMetni } from './texts';

async function offerBackup(): Promise<void> {
  const belge = await yedekOlustur();
  if (ozetParcalari(belge.veri).length === 0)
    return showAlert(
      'Yedeklenecek kayıt yok',
      'Birikimim, altın günü, zekat kaydı, fiyat alarmı, takip ya da adisyon kaydın olmadığı için yedek alınmadı.',
    );
  const json = JSON.stringify(belge);
  const notShared = failureAs('Yedek paylaşılamadı');
  showAlert('Yedeğin hazır', hazirMetni(belge.veri, json.length), [
    { text: 'Vazgeç', style: 'cancel' },
    { text: 'Dosya olarak kaydet', onPress: () => dosyaPaylas(json).catch(notShared) },
    { text: 'Metin olarak paylaş', onPress: () => metinPaylas(json).catch(notShared) },
  ]);
}

export const veriYedekle = (): Promise<void> => unlessBusy(offerBackup).catch(failureAs('Yedek alınamadı'));

/** Gives what to tell the user. */
async function restore(yedek: CozulenYedek): Promise<() => void> {
  let written = false;
  try {
    await yedekUygula(yedek, () => {
      written = true;
    });
  } catch {
    return () => {
      // Half done: the screens hold records that are gone, and the groups have no reminders.
      if (written) startOver();
      showAlert('Geri yüklenemedi', 'Kayıtlar yazılamadı. Tekrar dene.');
    };
  }
  return () =>
    showRestart('Yedek geri yüklendi', 'Kayıtların ekranlara gelmesi için uygulama şimdi yeniden başlıyor.');
}

async function offerRestore(): Promise<void> {
  if (!panoOkunabilir)
    return showAlert(
      'Pano okunamıyor',
      'Bu sürümde yedek panodan okunamıyor. Uygulamayı mağazadan güncelleyip tekrar dene.',
    );
  const result = yedekCoz(await clipboardText().catch(() => ''));
  if (!result.ok) return showAlert(result.baslik, result.neden);
  const telefon = await yedekOlustur();
  showAlert('Yedek geri yüklensin mi?', geriYuklemeMetni(result.yedek, telefon.veri), [
    { text: 'Vazgeç', style: 'cancel' },
    {
      text: 'Üzerine yaz',
      style: 'destructive',
      onPress: () => unlessBusy(() => restore(result.yedek), 'Geri yükleniyor…'),
    },
  ]);
}

export const yedektenGeriYukle = (): Promise<void> =>
  unlessBusy(offerRestore).catch(failureAs('Yedek okunamadı'));
