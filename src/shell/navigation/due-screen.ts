import { router } from 'expo-router';
import { storage } from '@/platform/storage';
import { introDueThisRun, YENILIKLER_ANAHTAR } from '@/shell/device/intro-flags';

let asked = false;

/** The intro was cut off: Android has taken the screens away, and not the app. It comes again with the next screens. */
export const introCutOff = (): void => {
  asked = false;
};

/** Opens the intro, or the what's-new list, when it is due. Once in a run, though Android may build the screens anew. */
export async function openDueScreen(): Promise<void> {
  if (asked) return;
  asked = true;
  try {
    const [tanitim, yenilikler] = await Promise.all([introDueThisRun(), storage.get(YENILIKLER_ANAHTAR)]);
    // Not pushed: a browser that is reloaded on one of them already shows it.
    if (tanitim) router.navigate({ pathname: '/tanitim', params: { ilk: '1' } });
    else if (yenilikler === null) router.navigate('/yenilikler');
  } catch {
    // A phone whose storage fails cannot tell whether the user has seen them; he is left in peace.
  }
}
