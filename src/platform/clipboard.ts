type Pano = Pick<typeof import('expo-clipboard'), 'getStringAsync'>;

/** A build without the clipboard's native part still runs, without pasting. */
function yukle(): Pano | null {
  try {
    return require('expo-clipboard') as Pano;
  } catch {
    return null;
  }
}

const pano = yukle();

export const panoOkunabilir = pano !== null;

/** The clipboard's text; fails when it can't be read. */
export const panoMetni = async (): Promise<string> => (await pano?.getStringAsync()) ?? '';
