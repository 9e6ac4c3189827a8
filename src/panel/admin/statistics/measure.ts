import { DeviceEventEmitter } from 'react-native';
import { istatistikGetir, istatistikV2Al } from '@/core/api/admin/operations';
import { ISTATISTIK_OLAY } from '@/panel/kit/changes/summary-events';
import { gecmiseEkle, gecmisleriBirlestir, type IstatistikOlcumu, olcumMu } from './history';
import { storedHistory } from './stored-history';

const OKUNAMADI =
  'Cihaz kayıtları okunamadı (geçici olabilir) — önceki ölçüm gösteriliyor. Biraz sonra yeniden deneyin.';

/** Asks the server, stores its reply and gives the new history. `shown`: what the card holds when the reply comes. */
export async function measure(token: string, shown: () => IstatistikOlcumu[]): Promise<IstatistikOlcumu[]> {
  const olcum = await istatistikGetir(token);
  if (!olcumMu(olcum)) throw new Error('İşlem yapılamadı');
  return storedHistory.enqueue(async () => {
    const stored = await storedHistory.direct.read().catch(() => null);
    // Either may know more: the card after a failed write, the storage after a failed read.
    const known = gecmisleriBirlestir(shown(), stored ?? []);
    if (olcum.v2 && !istatistikV2Al(olcum) && known.length > 0) throw new Error(OKUNAMADI);
    const gecmis = gecmiseEkle(known, olcum);
    if (stored)
      await storedHistory.direct.write(gecmis).then(
        () => DeviceEventEmitter.emit(ISTATISTIK_OLAY),
        () => {},
      );
    return gecmis;
  });
}
