// Browsers hand out the clipboard only on safe pages, and some not at all.
const clipboard = typeof navigator === 'undefined' ? undefined : navigator.clipboard;

export const panoOkunabilir = typeof clipboard?.readText === 'function';
export const canCopy = typeof clipboard?.writeText === 'function';

export const clipboardText = async (): Promise<string> => (await clipboard?.readText?.()) ?? '';

export const copyText = async (text: string): Promise<boolean> =>
  (await clipboard?.writeText?.(text).then(
    () => true,
    () => false,
  )) ?? false;
