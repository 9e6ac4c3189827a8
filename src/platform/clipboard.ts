type Clipboard = Pick<typeof import('expo-clipboard'), 'getStringAsync' | 'setStringAsync'>;

/** A build without the clipboard's native part still runs, without pasting and copying. */
function load(): Clipboard | null {
  try {
    return require('expo-clipboard') as Clipboard;
  } catch {
    return null;
  }
}

const clipboard = load();

export const panoOkunabilir = clipboard !== null;
export const canCopy = clipboard !== null;

/** The clipboard's text; fails when it can't be read. */
export const clipboardText = async (): Promise<string> => (await clipboard?.getStringAsync()) ?? '';

/** Whether the text is on the clipboard now. Never fails. */
export const copyText = async (text: string): Promise<boolean> =>
  (await clipboard?.setStringAsync(text).catch(() => false)) ?? false;
