import { quietly, serialQueue } from '@/core/base/async';
import { palette } from '@/core/theme';
import { firstRead } from '@/platform/lifecycle/first-reads';
import { onPhoneScheme, phoneIsDark } from '@/platform/screen/color-scheme';
import { storage } from '@/platform/storage';
import type { AppPart } from './app-part';
import type { AppDegerleri, AppEylemleri, AppStore, TemaTercihi } from './app-state';
import { BUYUK_YAZI, TEMA } from './first-keys';

/** Whoever asks for large text hardly reads the faintest words. */
const strong = {
  light: { ...palette.light, inkFaint: palette.light.inkDim },
  dark: { ...palette.dark, inkFaint: palette.dark.inkDim },
};

const temaMi = (deger: unknown): deger is TemaTercihi =>
  deger === 'acik' || deger === 'koyu' || deger === 'sistem';

/** The look: colours and large text. It is set before the first drawing, so that a dark phone sees no light flash. */
export function preferences(store: AppStore): AppPart<Pick<AppEylemleri, 'temaAyarla' | 'buyukYaziAyarla'>> {
  const kuyruk = serialQueue();
  const keep = (anahtar: string, deger: string) => quietly(kuyruk(() => storage.set(anahtar, deger)));

  function uygula({ temaTercih, buyukYazi }: Pick<AppDegerleri, 'temaTercih' | 'buyukYazi'>) {
    const isDark = temaTercih === 'sistem' ? phoneIsDark() : temaTercih === 'koyu';
    store.patch({
      temaTercih,
      buyukYazi,
      isDark,
      colors: (buyukYazi ? strong : palette)[isDark ? 'dark' : 'light'],
    });
  }
  const applyTheme = (temaTercih: TemaTercihi) => uygula({ ...store.get(), temaTercih });
  const followPhone = () => applyTheme(store.get().temaTercih);

  followPhone();
  firstRead([TEMA, BUYUK_YAZI], (stored) => {
    if (temaMi(stored[TEMA])) applyTheme(stored[TEMA]);
    uygula({ ...store.get(), buyukYazi: stored[BUYUK_YAZI] === '1' });
  });

  return {
    actions: {
      temaAyarla(preference) {
        applyTheme(preference);
        keep(TEMA, preference);
      },
      buyukYaziAyarla(acik) {
        uygula({ ...store.get(), buyukYazi: acik });
        keep(BUYUK_YAZI, acik ? '1' : '0');
      },
    },
    start() {
      followPhone();
      return onPhoneScheme(followPhone);
    },
  };
}
