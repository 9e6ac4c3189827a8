import { yanitBelirsizMi } from '@/core/api/client';
import { bildir, olmadi } from '@/panel/kit/dialogs';
import { islemBelirsiz } from './outcome';

/** Sends a change and reloads its list whatever comes of it. Tells of a failure itself; true when it went through. */
export async function yapVeYenile(request: Promise<unknown>, yenile: () => Promise<unknown[] | null>) {
  try {
    await request;
  } catch (error) {
    const renewed = (await yenile()) !== null;
    if (yanitBelirsizMi(error)) bildir('Olmadı', islemBelirsiz(renewed));
    else olmadi(error);
    return false;
  }
  await yenile();
  return true;
}
