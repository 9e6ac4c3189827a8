// "Verilerimi sil": the server first and the phone last, so that a deletion that fails can simply be tried again.
import { showAlert } from '@/platform/alert';
import { yedekOlustur } from '@/settings/backup/build';
import { showRestart } from '@/settings/backup/restart';
import { failureAs, unlessBusy } from '@/settings/under-way';
import { gunleriEksiksizOku } from '@/shell/goldday/list';
import { PUSH_DESTEKLI } from '@/shell/notifications/permission';
import { yereldenSil } from './phone';
import { sunucudanSil } from './server';
import { onayMetni, yarimKaldiMetni } from './texts';

interface Options {
  davetKodu?: string | null;
  /** Hears when the deletion starts and when it ends. */
  durum?: (deleting: boolean) => void;
}

/** Gives what went wrong, in words; null when all is gone. */
async function deleteAll(): Promise<string | null> {
  try {
    const gruplar = await gunleriEksiksizOku();
    const sonuc = await sunucudanSil(gruplar);
    if (sonuc.silinemeyen.length > 0) return yarimKaldiMetni(sonuc);
    await yereldenSil(gruplar);
    return null;
  } catch {
    return 'Bir sorun oldu. Tekrar dene.';
  }
}

/** Settles when the question shows. Never fails. */
export function verilerimiSil({ davetKodu, durum }: Options = {}): Promise<void> {
  async function confirmed() {
    durum?.(true);
    const failure = await deleteAll();
    durum?.(false);
    return () =>
      failure
        ? showAlert('Silinemedi', failure)
        : showRestart('Verilerin silindi', 'Uygulama şimdi yeniden başlıyor.');
  }
  async function ask() {
    const { veri } = await yedekOlustur();
    showAlert(
      'Verilerin silinsin mi?',
      onayMetni(veri, { davetli: Boolean(davetKodu), bildirimli: PUSH_DESTEKLI }),
      [
        { text: 'Vazgeç', style: 'cancel' },
        { text: 'Sil', style: 'destructive', onPress: () => unlessBusy(confirmed, 'Siliniyor…') },
      ],
    );
  }
  return unlessBusy(ask).catch(failureAs('Silinemedi'));
}
