import { router } from 'expo-router';
import { storage } from '@/platform/storage';
import { tanitimGosterilmeli, YENILIKLER_ANAHTAR } from './intro-flags';

/** The intro and the what's-new list are being built; until then neither opens by itself. */
const KENDILIGINDEN_ACILIR = false;

let soruldu = false;

/** Opens the intro, or the what's-new list, when it is due. Asks once in a run. */
export async function openDueScreen(): Promise<void> {
  if (soruldu || !KENDILIGINDEN_ACILIR) return;
  soruldu = true;
  try {
    const [tanitim, yenilikler] = await Promise.all([tanitimGosterilmeli(), storage.get(YENILIKLER_ANAHTAR)]);
    if (tanitim) router.push({ pathname: '/tanitim', params: { ilk: '1' } });
    else if (yenilikler === null) router.push('/yenilikler');
  } catch {
    // A phone whose storage fails cannot tell whether the user has seen them; he is left in peace.
  }
}
