// The pages on which alarms are set.
import { router } from 'expo-router';
import { dovizAlarmKodu } from '@/core/alarms/record';
import { useAppValue } from '@/shell/state/use-app';

/** The presets are what the page's alarm card starts with. */
export function openPage(kod: string, presets?: { esik: string; yon: string; taraf: string }): void {
  if (dovizAlarmKodu(kod)) router.navigate({ pathname: '/doviz/[kod]', params: { kod, ...presets } });
  else router.navigate({ pathname: '/urun/[code]', params: { code: kod, ...presets } });
}

/** The board without its prices, so that a new price redraws nothing here. */
export function useBoardProducts() {
  const names = useAppValue(({ products }) =>
    JSON.stringify(products.map(({ code, name }) => ({ code, name }))),
  );
  const products: { code: string; name: string }[] = JSON.parse(names);
  const hasPage = (kod: string) => dovizAlarmKodu(kod) || products.some(({ code }) => code === kod);
  return { products, hasPage };
}
