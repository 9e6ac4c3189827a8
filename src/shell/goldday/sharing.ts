// Groups that are shared through the server. The owner's phone is the master of everything but the marks, which both
// sides set. Every operation holds the queue through its requests.
import { quietly } from '@/core/base/async';
import { esit } from '@/core/base/equal';
import {
  type AltinGunuGrubu,
  benIsaretle,
  gonderimBekliyor,
  isaretlerBekliyor,
  type OrtakDurum,
  sahipMi,
  sunucuGrubu,
} from '@/core/goldday/group';
import {
  type Isaret,
  isaretKoy,
  isaretleriBirlestir,
  kaldirilanGuncelle,
  tersIsaret,
} from '@/core/goldday/marks';
import type { SunucuGrubu } from '@/core/goldday/shared-copy';
import { birimMi } from '@/core/goldday/units';
import { benSecIc, gunKaydetIc } from './groups';
import { anahtarOku, grupBul, listeyiOku, sirala, tekGuncelle } from './list';
import {
  GRUP_YOK,
  GunHatasi,
  gunGetir,
  gunGuncelle,
  gunGuncelleTam,
  gunIsaret,
  gunOlustur,
  gunUzakSil,
  type Yazildi,
} from './requests';

type Liste = Promise<AltinGunuGrubu[]>;

const NOT_CREATED = 'Sunucuya ulaşılamadı; ortak grup oluşturulamadı. İnternetini kontrol edip tekrar dene.';

/** The server's answer or its failure. Whatever else goes wrong is still thrown. */
const answerOf = <T>(request: Promise<T>): Promise<T | GunHatasi> =>
  request.catch((error) => {
    if (error instanceof GunHatasi) return error;
    throw error;
  });

const isRefusal = ({ kod = 0 }: GunHatasi) => kod >= 400 && kod <= 499;

/** A key that can't be read now is like a lost connection; one that is gone, like a copy that is gone. */
async function keyOf(ortak: OrtakDurum): Promise<string> {
  const key = await anahtarOku(ortak).catch(() => {
    throw new GunHatasi('Bir sorun oluştu');
  });
  if (!key) throw new GunHatasi(GRUP_YOK, 404);
  return key;
}

const changeSharing = (id: string, change: Partial<OrtakDurum>) =>
  tekGuncelle(id, (g) => (g.ortak ? { ...g, ortak: { ...g.ortak, ...change } } : g));

// ---- The owner's writes

const markWaiting = (id: string) => changeSharing(id, { bekliyor: true });

async function createCopy(grup: AltinGunuGrubu, more?: Partial<OrtakDurum>): Liste {
  const copy = await gunOlustur(sunucuGrubu(grup));
  try {
    return await tekGuncelle(grup.id, (g) => ({ ...g, ortak: { ...copy, sahip: true, ...more } }));
  } catch (error) {
    // Nobody could ever change or delete a copy whose key was not kept.
    quietly(gunUzakSil(copy.kod, copy.anahtar));
    throw error;
  }
}

async function sendGroup(grup: AltinGunuGrubu, ortak: OrtakDurum): Promise<Yazildi> {
  const key = await keyOf(ortak);
  const body = sunucuGrubu(grup);
  if (!isaretlerBekliyor(ortak)) return gunGuncelle(ortak.kod, key, body);
  if (ortak.isaretSifirla) return gunGuncelleTam(ortak.kod, key, body);
  const server = (await gunGetir(ortak.kod)).grup.getirenler;
  const getirenler = isaretleriBirlestir(grup.getirenler, server, ortak.kaldirilanIsaretler);
  return gunGuncelleTam(ortak.kod, key, { ...body, getirenler });
}

function inStep(grup: AltinGunuGrubu, { guncelleme, getirenler }: Yazildi): AltinGunuGrubu {
  if (!grup.ortak) return grup;
  const { kaldirilanIsaretler: _a, isaretSifirla: _b, gonderilemedi: _c, ...ortak } = grup.ortak;
  return {
    ...grup,
    getirenler: getirenler ?? grup.getirenler,
    ortak: { ...ortak, guncelleme, bekliyor: false, isaretBekliyor: false },
  };
}

async function updateCopy(grup: AltinGunuGrubu, ortak: OrtakDurum): Liste {
  const reply = await answerOf(sendGroup(grup, ortak));
  if (!(reply instanceof GunHatasi)) return tekGuncelle(grup.id, (g) => inStep(g, reply));
  if (reply.kod !== 404) throw reply;
  return createCopy(grup, { yenilendi: true });
}

export async function ortakYazIc(id: string): Liste {
  const list = await listeyiOku();
  const grup = grupBul(list, id);
  if (!grup || (grup.ortak && !sahipMi(grup))) return list;
  // Noted before it is sent, for the app may be killed on the way. Without the note it is still worth sending.
  if (grup.ortak && !gonderimBekliyor(grup.ortak)) await markWaiting(id).catch(() => null);
  const result = await answerOf(grup.ortak ? updateCopy(grup, grup.ortak) : createCopy(grup));
  if (!(result instanceof GunHatasi)) return result;
  if (!grup.ortak) throw isRefusal(result) ? result : new GunHatasi(NOT_CREATED);
  if (!isRefusal(result) || result.kod === 429) return markWaiting(id);
  const { bekliyor } = grup.ortak;
  await changeSharing(id, { bekliyor, gonderilemedi: result.message || 'Sunucu kabul etmedi' });
  throw result;
}

/** Creates or updates the server's copy. An update that doesn't get through waits; only a refusal fails. */
export const ortakYaz = (id: string): Liste => sirala(() => ortakYazIc(id));

export async function ortakKapatIc(id: string): Liste {
  const grup = grupBul(await listeyiOku(), id);
  const ortak = grup && sahipMi(grup) ? grup.ortak : undefined;
  if (ortak) await answerOf(keyOf(ortak).then((key) => gunUzakSil(ortak.kod, key)));
  return tekGuncelle(id, ({ ortak: _, ...local }) => local);
}

/** The group stays on the phone, unshared. */
export const ortakKapat = (id: string): Liste => sirala(() => ortakKapatIc(id));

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

export async function ortakKatilIc(kod: string, benId?: string | null) {
  const list = await listeyiOku();
  const known = list.find(({ ortak }) => ortak?.kod === kod);
  if (known) return { liste: sahipMi(known) ? list : await benSecIc(known.id, benId), id: known.id };
  const id = `o_${kod}`;
  const copy = fromServer(kod, await gunGetir(kod), 'CEYREK', benId);
  const olusturma = new Date().toISOString();
  return { liste: await gunKaydetIc({ id, surum: 1, ...copy, hatirlat: true, olusturma }), id };
}

export const ortakKatil = (kod: string, benId?: string | null) => sirala(() => ortakKatilIc(kod, benId));

/** Null when nothing was written. */
async function refresh(grup: AltinGunuGrubu, ortak: OrtakDurum): Promise<AltinGunuGrubu[] | null> {
  const owner = sahipMi(grup);
  if (owner && gonderimBekliyor(ortak)) return ortakYazIc(grup.id);
  const copy = await answerOf(gunGetir(ortak.kod));
  if (copy instanceof GunHatasi) {
    const newlyGone = !owner && copy.kod === 404 && !ortak.silindi;
    return newlyGone ? changeSharing(grup.id, { silindi: true }) : null;
  }
  const { guncelleme } = copy;
  if (esit(guncelleme, ortak.guncelleme) && (owner || !ortak.silindi)) return null;
  if (owner) {
    const { getirenler } = copy.grup;
    return tekGuncelle(grup.id, (g) => ({ ...g, getirenler, ortak: g.ortak && { ...g.ortak, guncelleme } }));
  }
  const { sira: _, ...own } = grup;
  return gunKaydetIc({ ...own, ...fromServer(ortak.kod, copy, grup.birim, ortak.benId) });
}

export async function ortakTazeleIc(): Liste {
  const groups = await listeyiOku();
  let list = groups;
  for (const grup of groups) {
    if (!grup.ortak) continue;
    // A refusal is written into the group before it is thrown.
    list = (await refresh(grup, grup.ortak).catch(() => listeyiOku().catch(() => null))) ?? list;
  }
  return list;
}

/** Sends what waits and fetches what changed, group by group. One group's failure stays with it. */
export const ortakTazele = (): Liste => sirala(ortakTazeleIc);

// ---- Marks

/**
 * How a group stands until the server has taken its mark, and so also if the app is killed before: an owner's mark
 * waits, and a participant's copy is fetched anew.
 */
const unconfirmed = (ortak: OrtakDurum, isaret: Isaret): OrtakDurum =>
  sahipMi({ ortak })
    ? {
        ...ortak,
        isaretBekliyor: true,
        kaldirilanIsaretler: kaldirilanGuncelle(ortak.kaldirilanIsaretler, isaret),
      }
    : { ...ortak, guncelleme: null };

export async function ortakIsaretIc(id: string, no: number, uye: string, wanted?: Isaret): Liste {
  const list = await listeyiOku();
  const grup = grupBul(list, id);
  const isaret = grup && (wanted ?? tersIsaret(grup, no, uye));
  if (!grup || !isaret) return list;
  const { ortak } = grup;
  const owner = sahipMi(grup);

  const marked = await tekGuncelle(id, (g) => ({
    ...isaretKoy(g, isaret),
    ...(ortak && { ortak: unconfirmed(ortak, isaret) }),
  }));
  if (!ortak) return marked;
  if (owner && isaretlerBekliyor(ortak)) return ortakYazIc(id);

  const send = async () =>
    gunIsaret(ortak.kod, owner ? await keyOf(ortak) : undefined, isaret.alan, isaret.uye, isaret.getirdi);
  const reply = await answerOf(send());
  if (!(reply instanceof GunHatasi)) {
    // A participant keeps the old stamp: the next refresh then brings whatever else has changed.
    const confirmed = owner ? { ...ortak, guncelleme: reply.guncelleme } : ortak;
    return tekGuncelle(id, (g) => ({ ...g, getirenler: reply.getirenler ?? g.getirenler, ortak: confirmed }));
  }
  if (owner) return marked;
  await tekGuncelle(id, (g) => ({ ...g, getirenler: grup.getirenler, ortak }));
  throw new GunHatasi(reply.message || 'İşaret gönderilemedi; internetini kontrol et.', reply.kod);
}

/** Marks on the phone first. When the server doesn't take it, an owner's mark waits and a participant's is undone. */
export const ortakIsaret = (id: string, no: number, uye: string, wanted?: Isaret): Liste =>
  sirala(() => ortakIsaretIc(id, no, uye, wanted));
