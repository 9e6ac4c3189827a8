// What the server holds of this phone and can be given back to it.
import { TIMED_OUT, withTimeLimit } from '@/core/base/async';
import { readRecord } from '@/core/base/readers';
import { bulutaYaz, type TakipKaydi, takipleriGetir } from '@/directory/follows/follows';
import { documents } from '@/platform/documents/documents';
import { cihazIdAl } from '@/shell/device/device';
import { takmaAdiKaldir, takmaAdKaydet } from '@/shell/invites/invites';
import { TakmaAdKaldirmaHatasi } from '@/shell/invites/sharing';
import { pushKaydiniGeriKur, pushKaydiniSil } from '@/shell/notifications/push-registration';

type AdimSonucu = 'degisti' | 'yok';

export interface GeriAlinirAdim {
  ad: string;
  sil(): Promise<AdimSonucu>;
  geriYazilsin(outcome: PromiseSettledResult<AdimSonucu>): boolean;
  /** True when it is done. */
  geriYaz(): Promise<boolean>;
  /** What mends it later, when `geriYaz` doesn't. */
  sonra: string;
}

const PUSH_LIMIT_MS = 30_000;
const FOLLOWS_LIMIT_MS = 10_000;

async function within<T>(ms: number, work: Promise<T>): Promise<T> {
  const result = await withTimeLimit(work, ms);
  if (result === TIMED_OUT) throw new Error('Sunucuya ulaşılamadı');
  return result;
}

export async function takipKaydiniBosalt(): Promise<AdimSonucu> {
  if (!documents) return 'yok';
  const path = `takipler/${await cihazIdAl()}`;
  try {
    await within(
      FOLLOWS_LIMIT_MS,
      documents.update(path, { kuyumcular: [], updatedAt: Date.now() } satisfies TakipKaydi),
    );
    return 'degisti';
  } catch (error) {
    if (readRecord(error).code === 'not-found') return 'yok';
    throw error;
  }
}

/** A list that can't be read is not written back as an empty one. */
async function takipGeriYaz(): Promise<boolean> {
  if (!documents) return true;
  return within(FOLLOWS_LIMIT_MS, takipleriGetir().then(bulutaYaz)).then(
    () => true,
    () => false,
  );
}

/** A step that failed may still have reached the server. */
const mayHaveChanged = (outcome: PromiseSettledResult<AdimSonucu>) =>
  outcome.status === 'rejected' || outcome.value === 'degisti';

/** Made afresh for every deletion: the nickname's step remembers what it took away. */
export function geriAlinirAdimlar(): GeriAlinirAdim[] {
  let takmaAd: string | null | undefined;
  return [
    {
      ad: 'bildirim kaydın ve fiyat alarmların',
      sil: async () => ((await within(PUSH_LIMIT_MS, pushKaydiniSil())) === 'yok' ? 'yok' : 'degisti'),
      geriYazilsin: mayHaveChanged,
      geriYaz: pushKaydiniGeriKur,
      sonra: 'uygulamayı yeniden açınca telefondaki alarm ve tercihlerinle kendiliğinden kurulur',
    },
    {
      ad: 'takip listen',
      sil: takipKaydiniBosalt,
      geriYazilsin: mayHaveChanged,
      geriYaz: takipGeriYaz,
      sonra: 'bir kuyumcuyu takip ettiğinde ya da bıraktığında telefondaki listeyle yeniden yazılır',
    },
    {
      ad: 'takma adın',
      async sil() {
        try {
          takmaAd = await takmaAdiKaldir();
        } catch (error) {
          if (error instanceof TakmaAdKaldirmaHatasi) takmaAd = error.eski;
          throw error;
        }
        return takmaAd ? 'degisti' : 'yok';
      },
      geriYazilsin: () => Boolean(takmaAd),
      geriYaz: async () => !takmaAd || (await takmaAdKaydet(takmaAd)).tamam,
      sonra: 'Tavsiye et ekranından yeniden koyabilirsin',
    },
  ];
}
