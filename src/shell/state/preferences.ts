import { quietly, serialQueue } from '@/core/base/async';
import { palette } from '@/core/theme';
import { firstRead } from '@/platform/lifecycle/first-reads';
import { onPhoneScheme, phoneIsDark } from '@/platform/screen/color-scheme';
import { storage } from '@/platform/storage';
import type { AppPart } from './app-part';
import type { AppEylemleri, AppStore, TemaTercihi } from './app-state';
import { BUYUK_YAZI, TEMA } from './first-keys';

const temaMi = (deger: unknown): deger is TemaTercihi =>
  deger === 'acik' || deger === 'koyu' || deger === 'sistem';

/** The look: colours and large text. It is set before the first drawing, so that a dark phone sees no light flash. */
export function preferences(store: AppStore): AppPart<Pick<AppEylemleri, 'temaAyarla' | 'buyukYaziAyarla'>> {
  const kuyruk = serialQueue();
  const sakla = (anahtar: string, deger: string) => quietly(kuyruk(() => storage.set(anahtar, deger)));

  function temayiUygula(temaTercih: TemaTercihi) {
    const isDark = temaTercih === 'sistem' ? phoneIsDark() : temaTercih === 'koyu';
    store.patch({ temaTercih, isDark, colors: isDark ? palette.dark : palette.light });
  }
  const telefonaUy = () => temayiUygula(store.get().temaTercih);

  telefonaUy();
  firstRead([TEMA, BUYUK_YAZI], (saklanan) => {
    if (temaMi(saklanan[TEMA])) temayiUygula(saklanan[TEMA]);
    store.patch({ buyukYazi: saklanan[BUYUK_YAZI] === '1' });
  });

  return {
    actions: {
      temaAyarla(tercih) {
        temayiUygula(tercih);
        sakla(TEMA, tercih);
      },
      buyukYaziAyarla(acik) {
        store.patch({ buyukYazi: acik });
        sakla(BUYUK_YAZI, acik ? '1' : '0');
      },
    },
    start() {
      telefonaUy();
      return onPhoneScheme(telefonaUy);
    },
  };
}
