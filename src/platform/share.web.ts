// The browser's share sheet where there is one. Elsewhere a file is downloaded, and a text copied and shown.
import { showAlert } from './alert';
import type { FileShare } from './share';

export const canShareFiles = async (): Promise<boolean> => true;

export async function shareFile(adres: string, { type, title }: FileShare): Promise<void> {
  const icerik = await (await fetch(adres)).blob();
  const ad = `tolvaz-altin-fiyatlari.${type.split('/')[1]}`;
  const files = [new File([icerik], ad, { type })];
  if (navigator.canShare?.({ files }) && (await sayfadaPaylas({ files, title }))) return;
  const baglanti = document.createElement('a');
  baglanti.href = URL.createObjectURL(icerik);
  baglanti.download = ad;
  baglanti.click();
  setTimeout(() => URL.revokeObjectURL(baglanti.href), 60_000);
}

export async function shareText(message: string): Promise<void> {
  if (typeof navigator.share === 'function' && (await sayfadaPaylas({ text: message }))) return;
  const kopyalandi = await navigator.clipboard?.writeText(message).then(
    () => true,
    () => false,
  );
  showAlert(kopyalandi ? 'Metin kopyalandı' : 'Paylaşılacak metin', message);
}

/** False when the browser refuses to open its sheet; one that the user dismisses has done its work. */
async function sayfadaPaylas(icerik: ShareData): Promise<boolean> {
  try {
    await navigator.share(icerik);
    return true;
  } catch (hata) {
    return hata instanceof DOMException && hata.name === 'AbortError';
  }
}
