/*
 * Serves an HTML page of buttons that change the running world, and carries out their presses.
 * `controlPanel` checks the caller, then either draws the page or handles a POST and redirects
 * back to it, so a reload doesn't press again. A button is known only by its position, group and
 * place, in the list from `groupsOf`; drawing and pressing both build that list anew. The page
 * keeps no state of its own: what is lit is read from the world.
 */
import type { IncomingMessage } from 'node:http';
import type { Fault } from './faults';
import { Reply, readBody, refuse, toRefusal } from './http';
import { escapeHtml, page } from './pages';
import type { World } from './world';

// "/kumanda": the world's switches as buttons, for trying the app by hand.

interface Switch {
  label: string;
  /**
   * Toggles look at the world when pressed, not when the page was drawn, so a press on an old page
   * flips whatever holds by then.
   */
  turn: (world: World) => void;
  /**
   * Left out for one-off actions; the button then gets no aria-pressed at all.
   */
  isOn?: (world: World) => boolean;
}

/**
 * Matches one exact kind of pause: with `alarmDurdur` in the comparison, the two 'bakim' buttons,
 * alarms stopped or left on, are never lit together.
 */
const stopped =
  (neden: string, alarmDurdur = true) =>
  ({ board: { publication: p } }: World) =>
    p.durum === 'durduruldu' && p.neden === neden && p.alarmDurdur === alarmDurdur;

const closed =
  (tabela: boolean) =>
  ({ board: { publication: p } }: World) =>
    p.durum === 'kapali' && p.tabela === tabela;

/**
 * Each Fault is a single object for the life of the module. `faultSwitches` finds the active one
 * with ===, so an equal copy made elsewhere would light no button.
 */
const FAULTS: [string, Fault][] = [
  ['Yarıda takılan gövde', { tur: 'yarim' }],
  ['Yarıda kopan gövde', { tur: 'kesik' }],
  ['Yanıtsız kopuş', { tur: 'kopuk' }],
  ['HTML, durum 200', { tur: 'html' }],
  ['Hata 500', { tur: 'durum', durum: 500 }],
  ['Hata 503', { tur: 'durum', durum: 503 }],
  ['5 saniye gecikme', { tur: 'gecikme', ms: 5000 }],
];

const PIYASA = '/api/jeweler/piyasa';
/** Asked too often, with each header that may say how long to wait. */
const TOO_OFTEN = (
  [
    ['retry-after', '12'],
    ['ratelimit-reset', '20'],
    ['ratelimit', 'limit=100, remaining=0, reset=45'],
  ] as const
).map(([header, value]): [string, Fault] => [
  `429, ${header}: ${value}`,
  { tur: 'durum', durum: 429, basliklar: { [header]: value } },
]);
const TOO_OFTEN_SILENT: [string, Fault] = ['429, süresiz', { tur: 'durum', durum: 429 }];

const DUNKU = '/api/doviz/dunku';
const NOT_FOUND: Fault = { tur: 'durum', durum: 404 };
const TOO_MANY: Fault = { tur: 'durum', durum: 429, mesaj: 'Çok sık denendi, biraz sonra tekrar dene.' };

/**
 * A toggle, unlike the rows of `faultSwitches`: pressing the lit button passes null to clear the
 * fault, while pressing an unlit one passes its own.
 */
const inviteFault = (label: string, fault: Fault): Switch => {
  const isOn = (world: World) => world.faultOf('/api/kampanya') === fault;
  return { label, turn: (world) => world.davetArizasi(isOn(world) ? null : fault), isOn };
};

/**
 * A row to choose from: pressing a lit fault sets it again, and within the row only the first
 * button clears the path. Presses go through `ariza`, and the lit state is read back from
 * `faults()`.
 */
const faultSwitches = (path: string, more: [string, Fault][] = []): Switch[] => [
  {
    label: 'Arıza yok',
    turn: (world) => world.ariza(path, null),
    // Compares whole paths: a fault listed for /api/doviz/dunku doesn't count for /api/doviz.
    isOn: (world) => !world.faults().some(([place]) => place === path),
  },
  ...[...FAULTS, ...more].map(([label, fault]) => ({
    label,
    turn: (world: World) => world.ariza(path, fault),
    isOn: (world: World) => world.faults().some(([place, now]) => place === path && now === fault),
  })),
];

const failing = (path: string): Switch => ({
  label: `${path} dinlenemiyor`,
  // `readError` decides the direction: an error already there is lifted, otherwise the listeners
  // on that document start to fail.
  turn: ({ documents }) =>
    documents.readError(path) ? documents.restore(path) : documents.failListeners(path),
  isOn: ({ documents }) => documents.readError(path) !== null,
});

const versions = (label: string, minVersion: string, latestVersion: string): Switch => ({
  label,
  turn: (world) => world.surumAyari({ minVersion, latestVersion }),
  // Lit only when both versions match; without a document the first comparison is already false,
  // which is why the second needs no `?.`.
  isOn: ({ documents }) => {
    const now = documents.get('app/config');
    return now?.minVersion === minVersion && now.latestVersion === latestVersion;
  },
});

/**
 * The order is part of how presses are found: a button's value is its group and place here,
 * counted from 0, so '6.1' is the invite 404, second in the seventh group.
 */
const GROUPS: [string, Switch[]][] = [
  [
    'Fiyat yayını',
    [
      {
        label: 'Açık',
        turn: (world) => world.yayinAc(),
        isOn: (world) => world.board.publication.durum === 'acik',
      },
      {
        label: 'Ara: kaynak',
        turn: (world) => world.yayinDurdur({ neden: 'kaynak' }),
        isOn: stopped('kaynak'),
      },
      { label: 'Ara: oynak', turn: (world) => world.yayinDurdur({ neden: 'oynak' }), isOn: stopped('oynak') },
      { label: 'Ara: bakım', turn: (world) => world.yayinDurdur({ neden: 'bakim' }), isOn: stopped('bakim') },
      {
        label: 'Ara: bakım, alarmlar açık',
        turn: (world) => world.yayinDurdur({ neden: 'bakim', alarmDurdur: false }),
        isOn: stopped('bakim', false),
      },
      {
        label: 'Ara: odanın kendi sözü',
        turn: (world) =>
          world.yayinDurdur({ neden: 'diger', mesaj: 'Oda toplantısı bitince fiyatlar yeniden yayında.' }),
        isOn: stopped('diger'),
      },
      { label: 'Kapalı, tabelalı', turn: (world) => world.yayinKapat(), isOn: closed(true) },
      {
        label: 'Kapalı, tabelasız',
        turn: (world) => world.yayinKapat({ tabela: false }),
        isOn: closed(false),
      },
      {
        label: 'Bayat fiyat',
        turn: (world) => world.eskiYap(!world.board.stale),
        isOn: (world) => world.board.stale,
      },
    ],
  ],
  ['Fiyat ucu (/api/prices)', faultSwitches('/api/prices')],
  [
    'Döviz kurları',
    [
      {
        label: 'Elle kayıtsız eski sunucu',
        turn: ({ rates }) => {
          rates.olderServer = !rates.olderServer;
        },
        isOn: ({ rates }) => rates.olderServer,
      },
      {
        label: 'Elle kurlar: CHF 2, AUD 4, CAD 11 günlük',
        turn: ({ rates }) => rates.elleGir({ CHFTRY: 2, AUDTRY: 4, CADTRY: 11 }),
        // CADTRY stands for all three: its 11 days reach the limit of 10, while a null age counts
        // as 0 and leaves the button unlit.
        isOn: ({ rates }) => (rates.elleYasi('CADTRY') ?? 0) >= 10,
      },
      {
        label: 'Bayat kur',
        turn: ({ rates }) => rates.eskiYap(!rates.isStale),
        isOn: ({ rates }) => rates.isStale,
      },
      {
        label: 'Makas değişti',
        turn: ({ rates }) => {
          rates.edited = !rates.edited;
        },
        isOn: ({ rates }) => rates.edited,
      },
      {
        label: 'Dünün kuru yok (404)',
        // Puts NOT_FOUND in place of any other fault on this path, and clears the path only when
        // NOT_FOUND itself is set.
        turn: (world) => world.ariza(DUNKU, world.faultOf(DUNKU) === NOT_FOUND ? null : NOT_FOUND),
        isOn: (world) => world.faultOf(DUNKU) === NOT_FOUND,
      },
    ],
  ],
  ['Döviz ucu (/api/doviz)', faultSwitches('/api/doviz')],
  [
    'Canlı piyasa',
    [
      {
        label: 'Sustu (12 dk)',
        turn: ({ market }) => market.sustur(!market.isSilent),
        isOn: ({ market }) => market.isSilent,
      },
      {
        label: 'Tek listeli eski sunucu',
        turn: ({ market }) => {
          market.olderServer = !market.olderServer;
        },
        isOn: ({ market }) => market.olderServer,
      },
      {
        label: 'Boş liste',
        turn: ({ market }) => {
          market.empty = !market.empty;
        },
        isOn: ({ market }) => market.empty,
      },
      {
        label: 'Hesaplara kapalı (403)',
        turn: ({ market }) => {
          market.refusal = market.refusal === null ? 'Canlı piyasa aidat ödenene kadar kapalı' : null;
        },
        isOn: ({ market }) => market.refusal !== null,
      },
    ],
  ],
  ['Canlı piyasa ucu (/api/jeweler/piyasa)', faultSwitches(PIYASA, [...TOO_OFTEN, TOO_OFTEN_SILENT])],
  [
    'Davet ve kampanya',
    [
      {
        label: 'Davet sistemi kapalı',
        turn: ({ davet }) => {
          davet.kapali = !davet.kapali;
        },
        isOn: ({ davet }) => davet.kapali,
      },
      inviteFault('Sunucuda davet yok (404)', NOT_FOUND),
      inviteFault('Çok istek (429)', TOO_MANY),
      { label: 'Kampanyayı bitir, ödül ver', turn: ({ davet }) => davet.kampanyaBitir() },
      { label: 'Ödüller teslim edildi', turn: ({ davet }) => davet.odulleriTeslimEt() },
      { label: 'Yeni kampanya', turn: ({ davet }) => davet.kampanyaBaslat() },
      {
        label: 'Kampanya yok',
        turn: ({ davet }) => {
          davet.campaign = null;
        },
        isOn: ({ davet }) => davet.campaign === null,
      },
    ],
  ],
  [
    'Uygulama sürümü',
    [
      versions('Güncel', '', ''),
      versions('Yenisi var', '', '99.0'),
      versions('Güncelleme gerekli', '99.0', '99.0'),
    ],
  ],
  ['Bütün uçlar', faultSwitches('/')],
  [
    'Canlı belgeler',
    [
      {
        label: 'Eski nabız',
        turn: (world) => world.nabizEski(!world.isHeartbeatOld),
        isOn: (world) => world.isHeartbeatOld,
      },
      {
        label: 'Fiyatsız belge',
        turn: (world) => world.fiyatlarEksik(!world.arePricesMissing),
        isOn: (world) => world.arePricesMissing,
      },
      failing('app/prices'),
      failing('app/nabiz'),
      {
        label: 'Bildiri: bilgi',
        turn: (world) => world.bildiri('Oda genel kurulu cumartesi 14:00’te Saathane Salonu’nda.'),
        // A missing document reads as {} and counts as no notice. Any `tur` but 'uyari' counts as
        // plain information, so an open notice without one lights this button too.
        isOn: ({ documents }) => {
          const { acik, tur } = documents.get('app/bildiri') ?? {};
          return acik === true && tur !== 'uyari';
        },
      },
      {
        label: 'Bildiri: uyarı',
        turn: (world) => world.bildiri('Çarşıda sahte gram altın görüldü; sertifikasına bakın.', 'uyari'),
        isOn: ({ documents }) => documents.get('app/bildiri')?.tur === 'uyari',
      },
      { label: 'Bildiriyi kaldır', turn: (world) => world.bildiri(null) },
    ],
  ],
];

/**
 * Built from the accounts of the moment, jewelers before admins, so it can't stand in GROUPS,
 * which is made once and without a world.
 */
const sessionSwitches = (world: World): Switch[] =>
  [...world.jewelerUsers.all(), ...world.admins.all()].map(({ username }) => ({
    label: username,
    turn: () => world.oturumlariKapat(username),
  }));

/**
 * `panel` relies on the repair group being the last one here, so a new group has to go before it.
 */
const groupsOf = (world: World): [string, Switch[]][] => [
  ...GROUPS,
  ['Oturumlarını kapat', sessionSwitches(world)],
  ['Hepsi', [{ label: 'Her şeyi düzelt', turn: () => world.duzelt() }]],
];

const STYLE = `
section{scroll-margin-top:1rem;background:var(--card);border:1px solid var(--edge);border-radius:14px;padding:1rem;margin-top:1rem}
form{display:flex;flex-wrap:wrap;gap:.5rem;margin:0}
button,select,input{font:inherit;font-size:.92rem;color:inherit;background:transparent;border:1px solid var(--edge);border-radius:10px;padding:.5rem .8rem;min-height:2.6rem}
button{cursor:pointer}button:hover{border-color:var(--gold)}
button[aria-pressed=true]{background:var(--accent);border-color:var(--accent);color:var(--card)}
input{width:8rem}`;

function panel(world: World): Reply {
  // The numbers are given before the last group is moved to the front, so that one keeps its own:
  // it is drawn first but still sends '11.0'.
  const groups = groupsOf(world).map(([title, switches], g) => {
    const buttons = switches.map(
      ({ label, isOn }, i) =>
        `<button name="dugme" value="${g}.${i}"${isOn ? ` aria-pressed="${isOn(world)}"` : ''}>${escapeHtml(label)}</button>`,
    );
    return `<section id="g${g}"><h2>${escapeHtml(title)}</h2><form method="post" action="/kumanda">${buttons.join('')}</form></section>`;
  });
  // Whoever has broken something looks for the way back first.
  groups.unshift(...groups.splice(-1));
  const options = world.board
    .rows()
    .map(
      ({ id, title, sell }) => `<option value="${escapeHtml(id)}">${escapeHtml(title)} (${sell} ₺)</option>`,
    );
  // Sends `urun` and `satis` but no `dugme`, so publishing a price turns no switch.
  const price = `<section><h2>Elle fiyat</h2><form method="post" action="/kumanda">
<select name="urun" aria-label="Ürün">${options.join('')}</select>
<input name="satis" type="number" min="1" step="any" required placeholder="Satış ₺" aria-label="Satış fiyatı">
<button>Yayınla</button></form></section>`;
  return page('Kumanda', `<p>Yerel odanın durumunu buradan değiştir.</p>${price}${groups.join('')}`, STYLE);
}

const LOOPBACK = /^(::ffff:)?127\.|^::1$/;

/** Only this machine's own browser, on a page that the chamber itself served, may press the buttons. */
function checkPeer({ socket, headers }: IncomingMessage) {
  // Both the peer address and the Host header must be local, so a page reached under some other
  // name that leads here is refused as well.
  const host = headers.host ?? '';
  const isLocal =
    LOOPBACK.test(socket.remoteAddress ?? '') && /^(127\.0\.0\.1|localhost|\[::1\])(:\d+)?$/.test(host);
  // Requests without an Origin header pass, as when the address is simply typed in; one that has
  // it must name the same host and port.
  const isOwnPage = headers.origin === undefined || headers.origin === `http://${host}`;
  if (!isLocal || !isOwnPage) refuse(403, 'Kumanda yalnız bu bilgisayardan açılır.');
}

export async function controlPanel(world: World, request: IncomingMessage): Promise<Reply> {
  try {
    checkPeer(request);
    if (request.method !== 'POST') return panel(world);
    const form = new URLSearchParams((await readBody(request, 10_000)).toString('utf8'));
    // '6.1' gives [6, 1]. Without `dugme` the empty string gives [0], since Number('') is 0, so
    // group is 0 and place -1: no switch is found there and nothing turns.
    const [group = -1, place = -1] = (form.get('dugme') ?? '').split('.').map(Number);
    groupsOf(world)[group]?.[1][place]?.turn(world);
    // A missing field is null and becomes 0, and text becomes NaN; neither is above 0, so a button
    // press publishes no price.
    const sell = Number(form.get('satis'));
    const product = world.board.rows().find(({ id }) => id === form.get('urun'));
    if (product && sell > 0) world.fiyatYayinla({ [product.id]: { sell } });
    // Back to the pressed button, not to the top of a long page.
    return new Reply('', 'text/plain', 303, { Location: `/kumanda${group > 0 ? `#g${group}` : ''}` });
  } catch (error) {
    // The refusal from `checkPeer`, and whatever is thrown while reading the body or turning a
    // switch, becomes a reply here.
    return toRefusal(error);
  }
}
