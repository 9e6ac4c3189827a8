import { BOYLAR } from '@/core/api/images';
import { jewelerCaller, mayKeep } from '../accounts/callers';
import { subject } from '../base/subject';
import { faultSwitches } from '../base/switches';
import type { Call } from '../http/call';
import { Reply, refuse } from '../http/reply';
import { packageOf } from '../members/packages';
import { isTooLarge, type Picture, Pictures } from './pictures';

const UPLOAD_LIMIT = 15_000_000;

/** Keeps the picture in the part `image` of a multipart body, and gives its address. */
async function receivePicture(call: Call): Promise<string> {
  const body = new Uint8Array(await call.bytes(UPLOAD_LIMIT));
  const headers = { 'content-type': call.headers['content-type'] ?? '' };
  const form = await new Response(body, { headers }).formData().catch(() => null);
  const part = (form as { get(name: string): unknown } | null)?.get('image') as
    | Blob
    | string
    | null
    | undefined;
  if (!part || typeof part === 'string') refuse(400, 'Fotoğraf gönderilmedi');
  const bytes = Buffer.from(await part.arrayBuffer());
  if (isTooLarge(bytes)) refuse(413, 'Fotoğraf çok büyük');
  const url = await call.wait(call.use(Pictures).add(bytes));
  return url ?? refuse(415, 'Yalnız JPEG ya da PNG fotoğraf yüklenebilir');
}

const serve = (picture: Picture | undefined) =>
  picture
    ? new Reply(picture.bytes, picture.type, 200, { 'Cache-Control': 'max-age=86400' })
    : refuse(404, 'Görsel bulunamadı');

export const pictures = subject({
  state: Pictures,
  routes: {
    'POST /api/jeweler/upload': async (call) => {
      const caller = jewelerCaller(call);
      const hasUse =
        mayKeep(caller, 'magaza') ||
        mayKeep(caller, 'vitrin') ||
        packageOf(call, caller.jeweler).ozellik.hikaye;
      if (!hasUse) refuse(403, 'Fotoğraf yükleme iznin yok', 'YETKI_YOK');
      return { url: await receivePicture(call) };
    },
    'GET /uploads/:file': ({ use, params: { file = '' } }) => serve(use(Pictures).get(file)),
    'GET /uploads-boy/:size/:file': async ({ use, params: { size, file = '' } }) => {
      const width = BOYLAR.find((known) => String(known) === size);
      return serve(width ? await use(Pictures).resized(file, width) : undefined);
    },
  },
  switches: (_, { faults }) => [
    { title: 'Fotoğraf yükleme', switches: faultSwitches(faults, '/api/jeweler/upload') },
  ],
});
