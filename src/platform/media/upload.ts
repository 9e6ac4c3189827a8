import { jsonOku, judge, readMessage, sureliIstek } from '@/core/api/client';
import { filledText } from '@/core/base/readers';
import { API_BASE } from '@/core/settings';
import { appendFile } from './file-part';

const FAILED = 'Fotoğraf yüklenemedi';
const LIMIT_MS = 60_000;

/** Sends a jeweler's photo that lies on the phone; gives its address on the server. */
export async function uploadImage(token: string, uri: string): Promise<string> {
  // A data address has no file name, only megabytes of picture.
  const name = (uri.startsWith('data:') ? '' : uri.split('/').at(-1)) || 'logo.jpg';
  const ending = /\.([a-z0-9]{2,5})$/i.exec(name)?.[1]?.toLowerCase() ?? 'jpg';
  const form = new FormData();
  await appendFile(form, 'image', uri, name, `image/${ending === 'jpg' ? 'jpeg' : ending}`).catch(() => {
    throw new Error(FAILED);
  });
  // No content type of our own: the client sets it together with the boundary of the parts.
  const request = { method: 'POST', headers: { Authorization: `Bearer ${token}` }, body: form };
  const { res, veri } = await sureliIstek(`${API_BASE}/api/jeweler/upload`, request, jsonOku, LIMIT_MS);
  const url = judge(res, veri) === 'ok' && filledText(veri.url);
  if (!url) throw new Error(readMessage(veri) ?? FAILED);
  return url;
}
