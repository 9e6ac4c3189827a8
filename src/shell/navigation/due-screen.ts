import { router } from 'expo-router';
import { storage } from '@/platform/storage';
import { tanitimGosterilmeli, YENILIKLER_ANAHTAR } from '@/shell/device/intro-flags';

/** Opens the intro, or the what's-new list, when it is due. */
export async function openDueScreen(): Promise<void> {
  try {
    const [tanitim, yenilikler] = await Promise.all([tanitimGosterilmeli(), storage.get(YENILIKLER_ANAHTAR)]);
    // Not pushed: a browser that is reloaded on one of them already shows it.
    if (tanitim) router.navigate({ pathname: '/tanitim', params: { ilk: '1' } });
    else if (yenilikler === null) router.navigate('/yenilikler');
  } catch {
    // A phone whose storage fails cannot tell whether the user has seen them; he is left in peace.
  }
}
