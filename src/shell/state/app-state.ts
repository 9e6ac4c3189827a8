import { createStore } from '@/core/base/store';
import { type FiyatKaynagi, type FiyatUrunu, YAYIN_ACIK, type YayinDurumu } from '@/core/feed/types';
import type { AdminKaydi, Bildiri, KuyumcuProfili, OdaBilgisi, RehberKuyumcusu } from '@/core/members/types';
import type { Rol } from '@/core/session/sessions';
import { type Palette, palette } from '@/core/theme';

export type TemaTercihi = 'acik' | 'koyu' | 'sistem';

export interface HesapSatiri {
  yuva: string;
  ad: string;
  gizli: boolean;
  kullanici: string | null;
  aktif: boolean;
}

/** The values of the app-wide state. */
export interface AppDegerleri {
  colors: Palette;
  isDark: boolean;
  temaTercih: TemaTercihi;
  buyukYazi: boolean;

  products: FiyatUrunu[];
  lastUpdate: string;
  updatedAtIso: string;
  degisimAtIso: string | null;
  mode: string;
  modeText: string;
  fiyatKaynagi: FiyatKaynagi | null;
  fiyatEski: boolean;
  /** When this board was last known to be the newest, in ms; null for none. */
  fiyatTeyidi: number | null;
  /** It is the one that the phone remembers: no board has come since the start. */
  fiyatHatirlanan: boolean;
  yayin: YayinDurumu;
  priceError: string | null;
  refreshing: boolean;

  shops: RehberKuyumcusu[];
  odaInfo: OdaBilgisi | null;
  bildiri: Bildiri | null;

  role: Rol;
  jeweler: KuyumcuProfili | null;
  jewelerToken: string | null;
  yonetimHesabi: boolean;
  kuyumcuMu: boolean;
  kuyumcuHesaplari: HesapSatiri[];
  kuyumcuHesapSiniri: number;
  kuyumcuPanelAnahtari: string;
  acikOturumSayisi: number;
  adminInfo: AdminKaydi | null;
  adminToken: string | null;
  cikisJetonu: string | null;
  vekil: string | null;
  /** The saved sessions have been read; before that "no session" means nothing yet. */
  oturumYuklendi: boolean;
}

/** The actions of the app-wide state; each keeps its identity for the provider's lifetime. */
export interface AppEylemleri {
  temaAyarla(preference: TemaTercihi): void;
  buyukYaziAyarla(acik: boolean): void;
  refresh(): Promise<void>;
  rehberYenile(): Promise<void>;
  setRole(rol: Rol): void;
  setJeweler(profil: KuyumcuProfili, jeton?: string): void;
  setJewelerToken(yeni: string, eski?: string): void;
  kuyumcuGiris(jeton: string, profil: KuyumcuProfili): 'eklendi' | 'guncellendi' | 'dolu' | 'gecersiz';
  vekaletenGir(jeton: string, profil: KuyumcuProfili): void;
  kuyumcuHesabinaGec(yuva: string): void;
  kuyumcuHesabiKaldir(yuva: string): void;
  setAdminInfo(admin: AdminKaydi | null): void;
  /** Given `eski`, only that token is replaced: a renewal that comes after a logout opens no login. */
  setAdminToken(jeton: string | null, eski?: string): void;
  cikisYap(hepsi?: boolean, confirmedToken?: string | null): boolean;
  jetonunOturumunuKapat(jeton: string): void;
  hesapDegistir(): void;
}

/** What `useApp` gives every screen. */
export type AppDurumu = AppDegerleri & AppEylemleri;

export const ILK_DEGERLER: AppDegerleri = {
  colors: palette.light,
  isDark: false,
  temaTercih: 'sistem',
  buyukYazi: false,
  products: [],
  lastUpdate: '—',
  updatedAtIso: '',
  degisimAtIso: null,
  mode: 'manual',
  modeText: '',
  fiyatKaynagi: null,
  fiyatEski: false,
  fiyatTeyidi: null,
  fiyatHatirlanan: false,
  yayin: YAYIN_ACIK,
  priceError: null,
  refreshing: false,
  shops: [],
  odaInfo: null,
  bildiri: null,
  role: null,
  jeweler: null,
  jewelerToken: null,
  yonetimHesabi: false,
  kuyumcuMu: false,
  kuyumcuHesaplari: [],
  kuyumcuHesapSiniri: 3,
  kuyumcuPanelAnahtari: 'yok',
  acikOturumSayisi: 0,
  adminInfo: null,
  adminToken: null,
  cikisJetonu: null,
  vekil: null,
  oturumYuklendi: false,
};

/** The one holder of the values. Each part of the state patches its own fields. */
export interface AppStore {
  get(): AppDegerleri;
  /** Sets the given fields; listeners hear of it only when one of them really changed. */
  patch(fields: Partial<AppDegerleri>): void;
  subscribe(listener: () => void): () => void;
}

export function createAppStore(ilk: Partial<AppDegerleri> = {}): AppStore {
  const store = createStore<AppDegerleri>({ ...ILK_DEGERLER, ...ilk });
  return {
    get: store.get,
    subscribe: store.subscribe,
    patch(fields) {
      const eski = store.get();
      const degisti = (Object.keys(fields) as (keyof AppDegerleri)[]).some(
        (alan) => !Object.is(fields[alan], eski[alan]),
      );
      if (degisti) store.set({ ...eski, ...fields });
    },
  };
}
