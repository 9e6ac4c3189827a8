// The phone's part in the referral scheme: registers it, keeps the last answer, follows the running campaign and sends
// a friend's code that was entered without a connection. Nothing here ever fails for a caller.
import { useSyncExternalStore } from 'react';
import type { DavetYaniti } from '@/core/api/client';
import { davetKayitIstek, davetKullanIstek, davetTakmaAdIstek, kampanyaGetir } from '@/core/api/invites';
import { quietly } from '@/core/base/async';
import { trTakvimGunu } from '@/core/base/clock';
import { keepIfEqual } from '@/core/base/equal';
import { untilFinished } from '@/core/base/unfinished';
import { bekleyenOdul } from '@/core/invites/prize';
import { type DavetDeposu, type DavetDurumu, durumCoz, kampanyaCoz } from '@/core/invites/state';
import { showAlert } from '@/platform/alert';
import { RUNNING_PLATFORM } from '@/platform/running-platform';
import { cihazIdAl } from '@/shell/device/device';
import { odulBildirimleri } from './prize-notices';
import {
  bekleyenKodOku,
  bekleyenKodYaz,
  davetKaydiOku,
  davetKaydiSil,
  davetKaydiYaz,
  dropPendingCode,
} from './record';
import { createDavetIslemleri, type DavetKoduSonucu } from './sharing';
import { davetDeposu } from './store';

const ENROL_EVERY_MS = 600_000;
const FORCE_EVERY_MS = 20_000;
const CAMPAIGN_EVERY_MS = 900_000;

const son = { deneme: 0, kayit: 0, kodDenemesi: 0, tazeleme: 0 };
/** The Turkish day of the last registration. */
let kayitGunu: string | null = null;
let kodBekliyor = false;
let refreshing = false;
/** The registration, or the sending of a kept code, that is under way. */
let ongoing: Promise<DavetDurumu | null> | null = null;

const held = () => davetDeposu.get().durum;
/** A clock that was set back has also left the moment behind. */
const gecti = (an: number, ms: number) => Date.now() - an >= ms || Date.now() < an;

const odulu = (durum: DavetDurumu | null) => bekleyenOdul(durum)?.odul.kampanyaId;
/** The last prize that this run has heard of. A server that has forgotten it for a while brings no new one. */
let sonOdul: ReturnType<typeof odulu>;

function kaydet(durum: DavetDurumu): void {
  sonOdul = odulu(held()) ?? sonOdul;
  const odul = odulu(durum);
  // Whoever has closed the campaign's card has not closed the card of a prize won since.
  const kazandi = odul !== undefined && odul !== sonOdul;
  davetDeposu.set((eski) =>
    keepIfEqual(eski, { durum, erisim: 'var', kartKapali: eski.kartKapali && !kazandi }),
  );
  quietly(davetKaydiYaz(durum, kayitGunu));
  quietly(odulBildirimleri(durum));
}

/** Changes the state held now, which may be newer than the one from before a request. */
function degistir(changed: Partial<DavetDurumu>): void {
  const durum = held();
  if (durum) kaydet({ ...durum, ...changed });
}

/** Every refusal tells whether the server has switched the invites off. True when it has. */
function closedBy(reply: DavetYaniti): boolean {
  if (reply.tur !== 'hata' || !reply.kapali) return false;
  if (held()) degistir({ kapali: true });
  else davetDeposu.set((eski) => ({ ...eski, erisim: 'kapali' }));
  return true;
}

// ---- what the phone has kept

let loading: Promise<void> | null = null;

async function yukle(): Promise<void> {
  const kayit = await davetKaydiOku();
  kayitGunu ??= kayit.gun;
  kodBekliyor ||= kayit.kodBekliyor;
  davetDeposu.set((eski) =>
    eski.durum || eski.erisim === 'yok' || !kayit.durum ? eski : { ...eski, durum: kayit.durum },
  );
}

/** Once in a run, unless the phone's storage failed. */
function cache(): Promise<void> {
  loading ??= yukle().catch(() => {
    loading = null;
  });
  return loading;
}

// ---- a friend's code that was entered without a connection

/** Tells of a refusal for which no screen is left: whoever has entered the code has gone on, and would think that it counts. */
export async function gecReddiSoyle({
  tamam,
  kapali,
  sonraDenenecek,
  mesaj,
}: DavetKoduSonucu): Promise<void> {
  if (!mesaj || tamam || kapali || sonraDenenecek) return;
  await untilFinished();
  showAlert('Davet kodu', mesaj);
}

async function keepPendingCode(kod: string): Promise<string | null> {
  const before = await bekleyenKodYaz(kod);
  kodBekliyor = true;
  return before;
}

/** How often the user himself is sending a code just now. It is kept already, and must not be sent beside that. */
let redeeming = 0;

async function sendPendingCode(): Promise<void> {
  if (redeeming > 0) return;
  const kod = await bekleyenKodOku();
  const durum = held();
  if (!kod) kodBekliyor = false;
  if (!kod || !durum || durum.kapali) return;
  let ret: DavetKoduSonucu | null = null;
  if (durum.kodGirilebilir && !durum.davetEdildi) {
    const reply = await davetKullanIstek(await cihazIdAl(), kod);
    if (reply.tur === 'yok' || reply.tur === 'ag') return;
    if (closedBy(reply)) return;
    if (reply.tur === 'hata') ret = { tamam: false, mesaj: reply.mesaj };
    if (reply.tur === 'tamam') degistir({ davetEdildi: true, kodGirilebilir: false });
  }
  if (!(await dropPendingCode(kod))) return;
  kodBekliyor = false;
  if (ret === null) return;
  // It may be in force, the answer to its first try lost: a registration knows.
  await enrol();
  if (!held()?.davetEdildi) quietly(gecReddiSoyle(ret));
}

// ---- registration

/** What the user may change on this phone while a registration is on its way; its answer doesn't know of that yet. */
const KULLANICININ = ['takmaAd', 'takmaAdGizli', 'kodGirilebilir', 'davetEdildi'] as const;

function changedMeanwhile(once: DavetDurumu | null, simdi: DavetDurumu | null): Partial<DavetDurumu> {
  if (!once || !simdi) return {};
  return Object.fromEntries(
    KULLANICININ.filter((alan) => once[alan] !== simdi[alan]).map((alan) => [alan, simdi[alan]]),
  );
}

async function enrol(): Promise<void> {
  const cihazId = await cihazIdAl();
  const once = held();
  const reply = await davetKayitIstek(cihazId, RUNNING_PLATFORM);
  if (closedBy(reply)) return;
  // A winner may have the delivery code open at the counter: a gateway's page must not take it away.
  if (reply.tur === 'yok' && !(reply.sayfa && held())) {
    kayitGunu = null;
    davetDeposu.set((eski) => ({ ...eski, durum: null, erisim: 'yok' }));
    quietly(davetKaydiSil());
    quietly(odulBildirimleri(null));
  }
  const durum = reply.tur === 'tamam' && durumCoz(reply.veri);
  if (!durum) return;
  son.kayit = Date.now();
  kayitGunu = trTakvimGunu(son.kayit);
  kaydet({ ...durum, ...changedMeanwhile(once, held()) });
  await sendPendingCode();
}

/** Runs it as the one operation under way; gives the state held afterwards. */
function execute(is: () => Promise<void>): Promise<DavetDurumu | null> {
  const bu = is()
    .catch(() => undefined)
    .then(() => {
      if (ongoing === bu) ongoing = null;
      return held();
    });
  ongoing = bu;
  return bu;
}

/** Registers this phone when that is due, with `zorla` almost always, and gives the state held afterwards. */
export async function davetKayit({ zorla = false } = {}): Promise<DavetDurumu | null> {
  await cache();
  if (ongoing) return ongoing;
  const durum = held();
  if (zorla) {
    if (!gecti(son.kayit, FORCE_EVERY_MS)) return durum;
  } else {
    const askForPrize = bekleyenOdul(durum) !== null && gecti(son.deneme, ENROL_EVERY_MS);
    if (durum && kayitGunu === trTakvimGunu(Date.now()) && !askForPrize) {
      if (kodBekliyor && !durum.kapali && gecti(son.kodDenemesi, ENROL_EVERY_MS)) {
        son.kodDenemesi = Date.now();
        return execute(sendPendingCode);
      }
      quietly(kampanyaTazele());
      return durum;
    }
    if (!gecti(son.deneme, ENROL_EVERY_MS)) return durum;
  }
  son.deneme = Date.now();
  return execute(enrol);
}

// ---- the running campaign, between registrations

async function kampanyaTazele(): Promise<void> {
  if (refreshing || !held() || !gecti(Math.max(son.tazeleme, son.kayit), CAMPAIGN_EVERY_MS)) return;
  refreshing = true;
  son.tazeleme = Date.now();
  const sonKayit = son.kayit;
  try {
    const reply = await kampanyaGetir();
    if (closedBy(reply)) return;
    const durum = held();
    // A registration that came in meanwhile knows more.
    if (reply.tur !== 'tamam' || !durum || son.kayit !== sonKayit) return;
    const kampanya = kampanyaCoz(reply.veri.kampanya);
    const ayni = kampanya !== null && String(kampanya.id) === String(durum.kampanya?.id);
    const justKnown =
      ayni &&
      kampanya.kazananlarBelli &&
      !durum.kampanya?.kazananlarBelli &&
      String(durum.kazandi?.kampanyaId) !== String(kampanya.id);
    // Until a registration has told this phone whether it won, today's doesn't count.
    if (justKnown) kayitGunu = null;
    kaydet({ ...durum, kampanya, ben: ayni ? durum.ben : null, kapali: reply.veri.kapali === true });
    if (justKnown) {
      await ongoing;
      quietly(davetKayit({ zorla: true }));
    }
  } finally {
    refreshing = false;
  }
}

// ---- for the screens

const listen = (listener: () => void) => {
  quietly(cache());
  return davetDeposu.subscribe(listener);
};

export const useDavet = (): DavetDeposu => useSyncExternalStore(listen, davetDeposu.get, davetDeposu.get);

const operations = createDavetIslemleri({
  onbellek: cache,
  async kayit(yeniden = false) {
    if (!yeniden) return davetKayit({ zorla: true });
    await ongoing;
    return execute(enrol);
  },
  kaydet,
  kodSakla: keepPendingCode,
  async kodBirak(kod, inPlace) {
    if (await dropPendingCode(kod, inPlace)) kodBekliyor = false;
  },
  cihazId: cihazIdAl,
  kullanIstek: davetKullanIstek,
  takmaAdIstek: davetTakmaAdIstek,
});

export const { takmaAdKaydet, takmaAdiKaldir } = operations;

export async function davetKoduKullan(metin: string): Promise<DavetKoduSonucu> {
  redeeming++;
  try {
    return await operations.davetKoduKullan(metin);
  } finally {
    redeeming--;
  }
}
