// The browser's share sheet where there is one. Elsewhere a file is downloaded, and a text copied and shown.
import { showAlert } from './alert';
import { copyText } from './clipboard';
import type { FileShare } from './share';

export const canShareFiles = async (): Promise<boolean> => true;

export async function shareFile(
  uri: string,
  { type, title, name = `tolvaz-altin-fiyatlari.${type.split('/')[1]}` }: FileShare,
): Promise<void> {
  const content = await (await fetch(uri)).blob();
  const files = [new File([content], name, { type })];
  if (navigator.canShare?.({ files }) && (await openSheet({ files, title }))) return;
  const link = document.createElement('a');
  link.href = URL.createObjectURL(content);
  link.download = name;
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
}

export async function shareText(message: string, title?: string): Promise<void> {
  if (typeof navigator.share === 'function' && (await openSheet({ text: message, title }))) return;
  const copied = await copyText(message);
  showAlert(copied ? 'Metin kopyalandı' : 'Paylaşılacak metin', message);
}

/** False when the browser refuses to open its sheet; one that the user dismisses has done its work. */
async function openSheet(content: ShareData): Promise<boolean> {
  try {
    await navigator.share(content);
    return true;
  } catch (error) {
    return error instanceof DOMException && error.name === 'AbortError';
  }
}
