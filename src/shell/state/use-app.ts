import { createContext, useContext, useState, useSyncExternalStore } from 'react';
import {
  type AppDegerleri,
  type AppDurumu,
  type AppEylemleri,
  type AppStore,
  ILK_DEGERLER,
} from './app-state';

export interface AppBaglami {
  store: AppStore;
  eylemler: AppEylemleri;
}

export const AppContext = createContext<AppBaglami | null>(null);

const ALANLAR = Object.keys(ILK_DEGERLER) as (keyof AppDegerleri)[];

/**
 * Gives one component the app state and redraws it only when a field that it has read changes: a new price does not
 * touch a screen that shows none. The record is a new one whenever one of those fields changed.
 */
class Izleyici {
  readonly okunan = new Set<keyof AppDegerleri>();
  deger: AppDegerleri;
  private kayit: AppDurumu;

  constructor(private baglam: AppBaglami) {
    this.deger = baglam.store.get();
    this.kayit = this.yeniKayit();
  }

  getSnapshot = (): AppDurumu => {
    const eski = this.deger;
    const yeni = this.baglam.store.get();
    if (yeni !== eski) {
      this.deger = yeni;
      for (const alan of this.okunan) {
        if (!Object.is(eski[alan], yeni[alan])) {
          this.kayit = this.yeniKayit();
          break;
        }
      }
    }
    return this.kayit;
  };

  private yeniKayit(): AppDurumu {
    return Object.assign(Object.create(OKUYUCU), this.baglam.eylemler, { izleyici: this });
  }
}

/** Reading a field here is what makes its component listen to it. */
const OKUYUCU = {} as { izleyici: Izleyici };
for (const alan of ALANLAR) {
  Object.defineProperty(OKUYUCU, alan, {
    get(this: { izleyici: Izleyici }) {
      this.izleyici.okunan.add(alan);
      return this.izleyici.deger[alan];
    },
  });
}

const DISARIDA = 'useApp, AppProvider içinde kullanılmalı';

export function useApp(): AppDurumu {
  const baglam = useContext(AppContext);
  if (!baglam) throw new Error(DISARIDA);
  const [izleyici] = useState(() => new Izleyici(baglam));
  return useSyncExternalStore(baglam.store.subscribe, izleyici.getSnapshot, izleyici.getSnapshot);
}

/** One plain value worked out from the state; its component is redrawn only when this value changes. */
export function useAppValue<T extends string | number | boolean | null>(
  sec: (degerler: AppDegerleri) => T,
): T {
  const baglam = useContext(AppContext);
  if (!baglam) throw new Error(DISARIDA);
  const oku = () => sec(baglam.store.get());
  return useSyncExternalStore(baglam.store.subscribe, oku, oku);
}
