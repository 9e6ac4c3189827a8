import type { AppPart } from './app-provider';
import type { AppEylemleri, AppStore } from './app-state';

type OturumEylemleri = Omit<AppEylemleri, 'refresh' | 'temaAyarla' | 'buyukYaziAyarla' | 'rehberYenile'>;

export function sessions(_store: AppStore): AppPart<OturumEylemleri> {
  const bos = () => undefined;
  return {
    eylemler: {
      setRole: bos,
      setJeweler: bos,
      setJewelerToken: bos,
      kuyumcuGiris: () => 'gecersiz',
      vekaletenGir: bos,
      kuyumcuHesabinaGec: bos,
      kuyumcuHesabiKaldir: bos,
      setAdminInfo: bos,
      setAdminToken: bos,
      cikisYap: () => false,
      jetonunOturumunuKapat: bos,
      hesapDegistir: bos,
    },
    start: () => bos,
  };
}
