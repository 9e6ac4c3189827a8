import { sleep } from '@/core/base/async';

const LOOK_MS = 100;

export const appAddress = (path: string): string => `${location.origin}/${path}`;

/** The address that the window loaded; the app that starts in it rewrites its address bar at once. */
function loadedAddress(popup: Window): string | undefined {
  try {
    return popup.performance.getEntriesByType('navigation')[0]?.name;
  } catch {
    return undefined; // still at another site
  }
}

export async function browseUntil(page: string, returnAddress: string): Promise<string | null> {
  const popup = window.open(page, '_blank', 'popup,width=440,height=760');
  if (!popup) throw new Error('Tarayıcı yeni pencereyi engelledi. İzin verip yeniden dene.');
  while (!popup.closed) {
    const address = loadedAddress(popup);
    if (address?.split('?')[0] === returnAddress) {
      popup.close();
      return address;
    }
    await sleep(LOOK_MS);
  }
  return null;
}
