// Browsers hand out the clipboard only on safe pages, and some not at all.
const pano = typeof navigator === 'undefined' ? undefined : navigator.clipboard;

export const panoOkunabilir = typeof pano?.readText === 'function';

export const panoMetni = async (): Promise<string> => (await pano?.readText?.()) ?? '';
