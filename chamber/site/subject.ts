import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { ODA_ADI, UYGULAMA_ADI } from '@/core/settings';
import { subject } from '../base/subject';
import { faultSwitches } from '../base/switches';
import type { Call } from '../http/call';
import { Reply } from '../http/reply';
import { escapeHtml, page } from './page';

const download = () =>
  page(UYGULAMA_ADI, `<p>Tolvaz’ın güncel altın fiyatları cebinde.</p><p><a href="/">Tarayıcıda aç</a></p>`);

const privacy = () =>
  page(
    'KVKK Aydınlatma Metni',
    `<p>${escapeHtml(ODA_ADI)} deneme sunucusu. Burada yazılanlar yalnız bu bilgisayarın belleğinde durur ve sunucu kapanınca silinir; hiçbir yere gönderilmez.</p>`,
  );

/** A few seconds that stand in for the film about the app. Phones ask for it piece by piece. */
const film = ({ headers }: Call) => {
  const data = readFileSync(join(__dirname, 'intro.mp4'));
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(headers.range ?? '') ?? [];
  if (!from || (to && Number(to) < Number(from)))
    return new Reply(data, 'video/mp4', 200, { 'Accept-Ranges': 'bytes' });
  if (Number(from) >= data.length)
    return new Reply('', 'video/mp4', 416, { 'Content-Range': `bytes */${data.length}` });
  const piece = data.subarray(Number(from), to ? Number(to) + 1 : undefined);
  const range = `bytes ${from}-${Number(from) + piece.length - 1}/${data.length}`;
  return new Reply(piece, 'video/mp4', 206, { 'Content-Range': range });
};

/** The chamber's public site, as far as the app links to it and no other subject owns the page. */
export const site = subject({
  routes: {
    'GET /indir': download,
    'GET /gizlilik': privacy,
    'GET /gizlilik.html': privacy,
    'GET /video/tanitim-2.0.mp4': film,
  },
  switches: (_, { faults }) => [{ title: 'Bütün uçlar ve sayfalar', switches: faultSwitches(faults, '/') }],
});
