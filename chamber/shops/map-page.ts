// Where a jeweler marks the shop's door: a drawing of the invented town, so that it needs no map service.
import { createHash } from 'node:crypto';
import type { Call } from '../http/call';
import { escapeHtml, page } from '../site/page';

const DISTRICTS: [name: string, x: number, y: number][] = [
  ['Hisarönü', 75, 62],
  ['Yenimahalle', 310, 52],
  ['Çarşıbaşı', 195, 168],
  ['Saathane', 322, 190],
  ['Bakırcılar', 72, 212],
  ['Köprübaşı', 200, 282],
  ['Dörtyol', 330, 400],
  ['Gümüşdere', 85, 412],
  ['İskele', 205, 452],
];

const MAP = `<svg viewBox="0 0 400 480" tabindex="0" role="img" aria-label="Tolvaz haritası">
<rect width="400" height="480" fill="#efe6d2"/>
<g fill="#cfe0b8"><circle cx="60" cy="40" r="62"/><rect x="285" y="232" width="90" height="52" rx="14"/><circle cx="40" cy="460" r="48"/></g>
<rect x="140" y="122" width="112" height="92" rx="10" fill="#ecd49b"/>
<path d="M-10 330C80 290 130 350 210 325S340 300 410 345" fill="none" stroke="#a9cfe2" stroke-width="26"/>
<g fill="none" stroke="#fff" stroke-linecap="round"><path stroke-width="4" d="M0 150H400M0 245L400 215M40 100L60 290M330 0L350 300M0 385H400M90 345V480M300 335L285 480M130 30H400M0 440L400 430"/>
<path stroke-width="9" d="M0 105L400 92M128 0L135 480M262 0L255 480"/></g>
<g font-size="14" font-weight="600" text-anchor="middle" fill="#6b5647" stroke="#efe6d2" stroke-width="3" paint-order="stroke">${DISTRICTS.map(([name, x, y]) => `<text x="${x}" y="${y}">${name}</text>`).join('')}</g>
<path id="pin" visibility="hidden" d="M0 0C-4-12-13-17-13-27a13 13 0 1 1 26 0C13-17 4-12 0 0Z" fill="#7a1f2b" stroke="#fff" stroke-width="2"/></svg>`;

// One unit of the drawing is STEP degrees, counted from its north-west corner.
const SCRIPT = `
const NORTH = 40.512, WEST = 30.24, STEP = 0.00005;
const map = document.querySelector('svg'), pin = document.getElementById('pin'), save = document.querySelector('button');
let x = 200, y = 240, chosen;
function mark(lat, lng) {
  chosen = { lat, lng };
  x = Math.min(400, Math.max(0, (lng - WEST) / STEP));
  y = Math.min(480, Math.max(0, (NORTH - lat) / STEP));
  pin.setAttribute('transform', 'translate(' + x + ' ' + y + ')');
  pin.setAttribute('visibility', 'visible');
  document.querySelector('output').textContent = lat + ', ' + lng;
  save.disabled = false;
}
const markAt = (x, y) => mark(+(NORTH - y * STEP).toFixed(6), +(WEST + x * STEP).toFixed(6));
map.addEventListener('click', (event) => {
  const point = new DOMPoint(event.clientX, event.clientY).matrixTransform(map.getScreenCTM().inverse());
  markAt(point.x, point.y);
});
map.addEventListener('keydown', (event) => {
  const step = { ArrowLeft: [-5, 0], ArrowRight: [5, 0], ArrowUp: [0, -5], ArrowDown: [0, 5] }[event.key];
  if (step) { event.preventDefault(); markAt(x + step[0], y + step[1]); }
});
save.addEventListener('click', () => location.replace(save.dataset.ret + '?' + new URLSearchParams(chosen)));
const start = ['lat', 'lng'].map((key) => parseFloat(new URLSearchParams(location.search).get(key)));
if (start.every(Number.isFinite)) mark(...start);
`;

const STYLE = `body{max-width:28rem;padding:1rem}
svg{display:block;width:100%;max-height:66vh;margin:.8rem 0;border-radius:14px;cursor:crosshair}
output{color:var(--dim)}
button{width:100%;min-height:3rem;border:0;border-radius:14px;background:#5a1520;color:#f7ecdd;font:600 1rem system-ui}
button:disabled{opacity:.5}`;

const POLICY = `default-src 'none'; style-src 'unsafe-inline'; script-src 'sha256-${createHash('sha256').update(SCRIPT).digest('base64')}'; form-action 'none'; frame-ancestors 'none'; base-uri 'none'`;

export function mapPage({ query, headers }: Call) {
  // Anything else would make the chamber's site a way to send people anywhere.
  const ours = ['tavumobil://konum', `http://${headers.host}/konum`, `https://${headers.host}/konum`];
  const ret = ours.find((address) => address === query.get('ret'));
  if (!ret)
    return page('Konum seçilemedi', '<p>Bu sayfa yalnız uygulamanın içinden açılır.</p>', { status: 400 });
  return page(
    'Konumunu işaretle',
    `<p>Haritada dükkânının kapısına dokun.</p>${MAP}<p><output>Henüz bir yer seçmedin.</output></p>
<button disabled data-ret="${escapeHtml(ret)}">Bu konumu kullan</button><script>${SCRIPT}</script>`,
    { style: STYLE, headers: { 'Content-Security-Policy': POLICY } },
  );
}
