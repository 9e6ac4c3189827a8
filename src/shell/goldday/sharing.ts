// Groups that are shared through the server. The owner's phone is the master of everything but the marks, which both
// sides set. What the user does is on the phone before anything is sent, and nothing on the phone waits for a request:
// the requests of each group have a line of their own.
import { yanitBelirsizMi } from '@/core/api/client';
import { quietly, serialQueue } from '@/core/base/async';
import { esit } from '@/core/base/equal';
import {
  type AltinGunuGrubu,
  benIsaretle,
  gonderimBekliyor,
  type Isaret,
  type OrtakDurum,
  sahipMi,
  sunucuGrubu,
} from '@/core/goldday/group';
import type { SunucuGrubu } from '@/core/goldday/shared-copy';
import { birimMi } from '@/core/goldday/units';
import {
  bekleyenIsaretler,
  eskidenBekliyor,
  gidemedi,
  grupGitti,
  isaretDuruyor,
  isaretGitti,
  isaretiGeriAl,
  isaretleriAl,
  kopyaOldu,
} from '@/core/goldday/unsent';
import { benSecIc, getirdiDegistir, gunKaydetIc } from './groups';
import { anahtarOku, grupBul, listeyiDegistir, listeyiOku, sirala, tekGuncelle } from './list';
import {
  GRUP_YOK,
  GunHatasi,
  gunGetir,
  gunGuncelle,
  gunGuncelleTam,
  gunIsaret,
  gunOlustur,
  gunUzakSil,
} from './requests';

type Liste = Promise<AltinGunuGrubu[]>;

const NOT_CREATED = 'Sunucuya ulaşılamadı; ortak grup oluşturulamadı. İnternetini kontrol edip tekrar dene.';

const lines = new Map<string, ReturnType<typeof serialQueue>>();

/** Behind the group's earlier requests, so that their answers come in the order of what the user did. */
function inLine<T>(id: string, job: () => Promise<T>): Promise<T> {
  const line = lines.get(id) ?? serialQueue();
  lines.set(id, line);
  return line(job);
}

/** The server's answer or its failure. Whatever else goes wrong is still thrown. */
const answerOf = <T>(request: Promise<T>): Promise<T | GunHatasi> =>
  request.catch((error) => {
    if (error instanceof GunHatasi) return error;
    throw error;
  });

/** "Too many requests" is no answer to what was asked. */
const isRefusal = ({ kod = 0 }: GunHatasi) => kod >= 400 && kod <= 499 && kod !== 429;

/** A key that can't be read now is like a lost connection; one that is gone, like a copy that is gone. */
async function keyOf(ortak: OrtakDurum): Promise<string> {
  const key = await anahtarOku(ortak).catch(() => {
    throw new GunHatasi('Bir sorun oluştu');
  });
  if (!key) throw new GunHatasi(GRUP_YOK, 404);
  return key;
}

const groupNow = async (id: string) => grupBul(await listeyiOku(), id);

/** Changes a group that is still shared as it was when the request went out. */
const takeAnswer = (id: string, kod: string, change: (grup: AltinGunuGrubu) => AltinGunuGrubu): Liste =>
  sirala(() => tekGuncelle(id, (grup) => (grup.ortak?.kod === kod ? change(grup) : grup)));

const noteUnsentEdit = (id: string, kod: string): Liste =>
  takeAnswer(id, kod, (grup) => ({ ...grup, ortak: { ...grup.ortak, kod, bekliyor: true } }));

// ---- Sending

async function createCopy(grup: AltinGunuGrubu): Promise<void> {
  const copy = await gunOlustur(sunucuGrubu(grup));
  const ortak = { ...copy, sahip: true, ...(grup.ortak && { yenilendi: true }) };
  let kept = false;
  try {
    await sirala(() =>
      tekGuncelle(grup.id, (now) => {
        if (now.ortak?.kod !== grup.ortak?.kod) return now;
        kept = true;
        return kopyaOldu(now, grup, ortak);
      }),
    );
  } catch (error) {
    kept = false;
    throw error;
  } finally {
    // Nobody could ever change or delete a copy whose key was not kept.
    if (!kept) quietly(gunUzakSil(copy.kod, copy.anahtar));
  }
}

async function sendGroup(grup: AltinGunuGrubu, ortak: OrtakDurum): Promise<void> {
  const key = await keyOf(ortak);
  const body = sunucuGrubu(grup);
  // Only once: the answer may have been lost, and the participants may have marked since.
  const clears = ortak.isaretSifirla && (await gunGetir(ortak.kod)).grup.baslangic !== grup.baslangic;
  const { guncelleme, getirenler } = clears
    ? await gunGuncelleTam(ortak.kod, key, { ...body, getirenler: {} })
    : await gunGuncelle(ortak.kod, key, body);
  await takeAnswer(grup.id, ortak.kod, (now) => grupGitti(now, grup, guncelleme, getirenler));
}

async function sendMark(grup: AltinGunuGrubu, ortak: OrtakDurum, isaret: Isaret): Promise<void> {
  const key = sahipMi(grup) ? await keyOf(ortak) : undefined;
  const { alan, uye, getirdi } = isaret;
  const { guncelleme, getirenler } = await gunIsaret(ortak.kod, key, alan, uye, getirdi);
  await takeAnswer(grup.id, ortak.kod, (now) => {
    const marked = isaretGitti(now, isaret, getirenler);
    // A participant keeps the old stamp: the next refresh then brings whatever else has changed.
    return key ? { ...marked, ortak: { ...marked.ortak, kod: ortak.kod, guncelleme } } : marked;
  });
}

/** The owner's group without its marks. Where its copy is gone, a new one is made. */
async function sendWhole(grup: AltinGunuGrubu, ortak: OrtakDurum): Promise<void> {
  const reply = await answerOf(sendGroup(grup, ortak));
  const gone = reply instanceof GunHatasi && reply.kod === 404;
  const failure = gone ? await answerOf(createCopy(grup)) : reply;
  if (!(failure instanceof GunHatasi)) return;
  if (isRefusal(failure))
    await takeAnswer(grup.id, ortak.kod, (now) => gidemedi(now, failure.message || 'Sunucu kabul etmedi'));
  throw failure;
}

/**
 * All that waits of an owner's group: first the group itself, which the marks speak of. What the server refuses stays, and
 * holds up nothing else. Gives the first failure.
 */
async function sendWaiting(id: string): Promise<GunHatasi | null> {
  let failure: GunHatasi | null = null;
  const refused: (Isaret | null)[] = [];
  for (;;) {
    const grup = await groupNow(id);
    if (!grup?.ortak || !sahipMi(grup)) return null;
    const { ortak } = grup;
    // What an earlier version left is mostly there already: the answer to the group tells.
    const whole = ortak.bekliyor || ortak.isaretSifirla || eskidenBekliyor(ortak);
    // Null is the group itself.
    const next = [...(whole ? [null] : []), ...bekleyenIsaretler(grup)].find(
      (each) => !refused.some((one) => esit(one, each)),
    );
    if (next === undefined) return failure;
    const reply = await answerOf(next ? sendMark(grup, ortak, next) : sendWhole(grup, ortak));
    if (!(reply instanceof GunHatasi)) continue;
    if (reply.kod === 404 && !whole) {
      await noteUnsentEdit(id, ortak.kod);
      continue;
    }
    failure ??= reply;
    await takeAnswer(id, ortak.kod, (now) => gidemedi(now));
    if (!isRefusal(reply) || ortak.isaretSifirla) return failure;
    refused.push(next);
  }
}

/** Creates or updates the server's copy. An update that doesn't get through waits; only a refusal fails. */
export const ortakYaz = (id: string): Liste =>
  inLine(id, async () => {
    const grup = await groupNow(id);
    if (grup && !grup.ortak) {
      const failure = await answerOf(createCopy(grup));
      if (failure instanceof GunHatasi)
        throw isRefusal(failure) || failure.kod === 429 ? failure : new GunHatasi(NOT_CREATED);
      await sendWaiting(id);
    } else if (grup?.ortak && sahipMi(grup)) {
      if (!grup.ortak.bekliyor) await noteUnsentEdit(id, grup.ortak.kod);
      const failure = await sendWaiting(id);
      if (failure && isRefusal(failure)) throw failure;
    }
    return listeyiOku();
  });

/** The group stays on the phone, unshared. */
export async function ortakKapat(id: string): Liste {
  let copy: { kod: string; key: string } | undefined;
  const list = await sirala(() =>
    listeyiDegistir(async (before) => {
      const ortak = grupBul(before, id)?.ortak;
      const key = ortak && sahipMi({ ortak }) ? await anahtarOku(ortak).catch(() => null) : null;
      if (ortak && key) copy = { kod: ortak.kod, key };
      return before.map(({ ortak: own, ...grup }) =>
        grup.id === id || !own ? grup : { ...grup, ortak: own },
      );
    }),
  );
  if (copy) {
    const { kod, key } = copy;
    await inLine(id, () => answerOf(gunUzakSil(kod, key)));
  }
  return list;
}

// ---- Joining and refreshing

/** What a participant takes from the server; his own choice of a member stays while that member does. */
function fromServer(
  kod: string,
  { grup, guncelleme }: { grup: SunucuGrubu; guncelleme: unknown },
  fallbackUnit: string,
  chosen?: string | null,
) {
  const benId = grup.uyeler.find(({ id }) => id === chosen)?.id;
  return {
    ...grup,
    birim: birimMi(grup.birim) ? grup.birim : fallbackUnit,
    uyeler: benIsaretle(grup.uyeler, benId),
    ortak: { kod, guncelleme, ...(benId && { benId }) },
  };
}

export async function ortakKatil(kod: string, benId?: string | null) {
  const known = (list: AltinGunuGrubu[]) => list.find(({ ortak }) => ortak?.kod === kod);
  const copy = known(await listeyiOku()) ? null : await gunGetir(kod);
  return sirala(async () => {
    const list = await listeyiOku();
    const grup = known(list);
    if (grup) return { liste: sahipMi(grup) ? list : await benSecIc(grup.id, benId), id: grup.id };
    if (!copy) throw new GunHatasi(GRUP_YOK);
    const id = `o_${kod}`;
    const joined = fromServer(kod, copy, 'CEYREK', benId);
    const olusturma = new Date().toISOString();
    return { liste: await gunKaydetIc({ id, surum: 1, ...joined, hatirlat: true, olusturma }), id };
  });
}

/** A participant's mark that the app was closed over still goes. False while the server can't be reached. */
async function sendLeftMarks(id: string): Promise<boolean> {
  for (;;) {
    const grup = await groupNow(id);
    const [mark] = grup ? bekleyenIsaretler(grup) : [];
    if (!grup?.ortak || !mark) return true;
    const { kod } = grup.ortak;
    const failure = await answerOf(sendMark(grup, grup.ortak, mark));
    if (!(failure instanceof GunHatasi)) continue;
    const refused = isRefusal(failure);
    await takeAnswer(id, kod, (now) => (refused ? isaretiGeriAl(now, mark) : gidemedi(now)));
    if (!refused) return false;
  }
}

async function refresh({ id, ortak }: AltinGunuGrubu): Promise<void> {
  if (!ortak) return;
  const { kod } = ortak;
  const owner = sahipMi({ ortak });
  if (owner) {
    const grup = await groupNow(id);
    if (grup?.ortak && (gonderimBekliyor(grup.ortak) || bekleyenIsaretler(grup).length > 0)) {
      const failure = await sendWaiting(id);
      // The answers to what is sent bring the marks too; a refusal doesn't.
      if (!failure || !isRefusal(failure)) return;
    }
  } else if (!(await sendLeftMarks(id))) return;
  const copy = await answerOf(gunGetir(kod));
  await sirala(async () => {
    const grup = grupBul(await listeyiOku(), id);
    if (grup?.ortak?.kod !== kod) return;
    if (copy instanceof GunHatasi) {
      const newlyGone = !owner && copy.kod === 404 && !grup.ortak.silindi;
      if (newlyGone) await gunKaydetIc({ ...grup, ortak: { ...grup.ortak, silindi: true } });
      return;
    }
    const { guncelleme } = copy;
    if (esit(guncelleme, grup.ortak.guncelleme) && !grup.ortak.silindi) return;
    const { sira: _, ...own } = grup;
    const fresh = owner
      ? { ...grup, ortak: { ...grup.ortak, guncelleme } }
      : { ...own, ...fromServer(kod, copy, grup.birim, grup.ortak.benId) };
    const next = isaretleriAl(fresh, copy.grup.getirenler, bekleyenIsaretler(grup));
    // A participant's days and names may have changed, and so his reminders.
    await (owner ? tekGuncelle(id, () => next) : gunKaydetIc(next));
  });
}

/** Sends what waits and fetches what changed. One group's failure stays with it. */
export async function ortakTazele(): Liste {
  await Promise.allSettled((await listeyiOku()).map((grup) => inLine(grup.id, () => refresh(grup))));
  return listeyiOku();
}

// ---- Marks

/** A participant's mark. Where the answer is lost, the copy tells whether the mark is there. */
async function sendOwnMark(grup: AltinGunuGrubu, ortak: OrtakDurum, isaret: Isaret) {
  const reply = await answerOf(sendMark(grup, ortak, isaret));
  if (!yanitBelirsizMi(reply)) return reply;
  const copy = await answerOf(gunGetir(ortak.kod));
  if (copy instanceof GunHatasi || !isaretDuruyor(copy.grup.getirenler, isaret)) return reply;
  await takeAnswer(grup.id, ortak.kod, (now) => isaretGitti(now, isaret, copy.grup.getirenler));
}

/** Marks on the phone first. When the server can't be reached, an owner's mark waits and a participant's is
 * undone; "too many requests" lets both wait. */
export async function ortakIsaret(id: string, isaret: Isaret): Liste {
  const marked = await getirdiDegistir(id, isaret);
  const ortak = grupBul(marked, id)?.ortak;
  if (!ortak) return marked;
  return inLine(id, async () => {
    const grup = await groupNow(id);
    if (sahipMi({ ortak })) await sendWaiting(id);
    else if (grup?.ortak && bekleyenIsaretler(grup).some((mark) => esit(mark, isaret))) {
      const failure = await sendOwnMark(grup, grup.ortak, isaret);
      if (failure instanceof GunHatasi && failure.kod === 429) {
        await takeAnswer(id, ortak.kod, (now) => gidemedi(now));
      } else if (failure instanceof GunHatasi) {
        await takeAnswer(id, ortak.kod, (now) => isaretiGeriAl(now, isaret));
        throw new GunHatasi(failure.message || 'İşaret gönderilemedi; internetini kontrol et.', failure.kod);
      }
    }
    return listeyiOku();
  });
}
