import { useIsFocused, useLocalSearchParams, useNavigation } from 'expo-router';
import { usePreventRemove } from 'expo-router/react-navigation';
import { useEffect } from 'react';
import { quietly } from '@/core/base/async';
import { readText } from '@/core/base/readers';
import { onHardwareBack } from '@/platform/screen/hardware-back';
import { useInSight } from '@/ui/use-in-sight';
import type { GunEkrani } from './controller';
import type { EkranDurumu } from './state';

interface Navigation {
  setParams(params: Record<string, undefined>): void;
}

/** Used up, so that the same link or reminder works again. */
function clear(navigation: Navigation, name: string) {
  try {
    navigation.setParams({ [name]: undefined });
  } catch {
    // It has been followed; only a second link of the same kind would be missed.
  }
}

/** Ties the screen to its route: the focus, the back button, and the parameters of links and reminders. */
export function useGunRotasi(ekran: GunEkrani, { gunler, yarim }: EkranDurumu, pencere: boolean) {
  const focused = useIsFocused();
  const navigation = useNavigation<Navigation>();
  const params = useLocalSearchParams();
  const katil = readText(params.katil).toLowerCase();
  const grup = readText(params.grup);

  useInSight(ekran.yukle);
  useEffect(() => (focused ? onHardwareBack(ekran.geri) : undefined), [ekran, focused]);
  // A tab keeps its form; a window's goes with it.
  usePreventRemove(pencere && yarim, ({ repeat }) => ekran.birak(repeat));

  useEffect(() => {
    if (!/^[a-z2-9]{8}$/.test(katil)) return;
    clear(navigation, 'katil');
    quietly(ekran.katil(katil));
  }, [katil]);

  useEffect(() => {
    if (ekran.grubuAc(grup)) clear(navigation, 'grup');
  }, [grup, gunler]);
}
