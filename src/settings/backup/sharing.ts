// The backup's two ways off the phone. Both fail when the share sheet does.
import { yerelIso } from '@/core/base/calendar';
import { showAlert } from '@/platform/alert';
import { cacheFiles } from '@/platform/media/cache-files';
import { shareFile, shareText } from '@/platform/one-share';
import { canShareFiles } from '@/platform/share';
import { paylasimMetni } from './texts';

const TITLE = 'Verilerimin yedeği';
const PREFIX = 'tolvaz-altin-yedek-';

/** Never fails. */
export async function yedekDosyalariniSil(keep?: string): Promise<void> {
  const names = await cacheFiles.list().catch(() => []);
  const backups = names.filter((name) => name.startsWith(PREFIX) && name.endsWith('.json') && name !== keep);
  await Promise.allSettled(backups.map((name) => cacheFiles.remove(name)));
}

export async function dosyaPaylas(json: string): Promise<void> {
  if (!(await canShareFiles()))
    return showAlert(
      'Paylaşım kapalı',
      "Bu cihazda dosya paylaşımı kullanılamıyor. 'Metin olarak paylaş'ı dene.",
    );
  const name = `${PREFIX}${yerelIso(Date.now())}.json`;
  await yedekDosyalariniSil(name);
  await shareFile(await cacheFiles.write(name, json), { type: 'application/json', title: TITLE, name });
}

export const metinPaylas = (json: string): Promise<void> => shareText(paylasimMetni(json, Date.now()), TITLE);
