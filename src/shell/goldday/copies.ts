// What comes to this phone from the copies on the server: a group that is joined, and what others have changed.
import { quietly } from '@/core/base/async';
import { esit } from '@/core/base/equal';
import { untilFinished } from '@/core/base/unfinished';
import {
  type AltinGunuGrubu,
  benIsaretle,
  gonderimBekliyor,
  katilimciMi,
  sahipMi,
} from '@/core/goldday/group';
import type { SunucuGrubu } from '@/core/goldday/shared-copy';
import { birimMi } from '@/core/goldday/units';
import { dropRequest, notSent, pendingMarks, takeMarks, undoMark } from '@/core/goldday/unsent';
import { showAlert } from '@/platform/alert';
import { benSecIc, grubuYaz, gunKaydetIc } from './groups';
import { grupBul, listeyiOku, sirala, tekGuncelle } from './list';
import { isReplaced } from './replaced';
import { GRUP_YOK, GunHatasi, gunGetir } from './requests';
import {
  answerOf,
  createCopy,
  groupNow,
  inLine,
  isGone,
  isRefusal,
  sendMark,
  sendWaiting,
  takeAnswer,
} from './sending';

type Liste = Promise<AltinGunuGrubu[]>;

interface Kopya {
  grup: SunucuGrubu;
  guncelleme: unknown;
}

/** What a participant takes from the server; his own choice of a member stays while that member does. */
function fromServer(kod: string, { grup, guncelleme }: Kopya, fallbackUnit: string, chosen?: string | null) {
  const benId = grup.uyeler.find(({ id }) => id === chosen)?.id;
  return {
    ...grup,
    birim: birimMi(grup.birim) ? grup.birim : fallbackUnit,
    uyeler: benIsaretle(grup.uyeler, benId),
    ortak: { kod, guncelleme, ...(benId && { benId }) },
  };
}

/** The same for an owner. The phone numbers, and who of them he is, are on his phone alone. */
const forOwner = (own: AltinGunuGrubu, { grup, guncelleme }: Kopya) => ({
  ...grup,
  birim: birimMi(grup.birim) ? grup.birim : own.birim,
  uyeler: grup.uyeler.map((uye) => ({ ...own.uyeler.find(({ id }) => id === uye.id), ...uye })),
  ortak: own.ortak && { ...own.ortak, guncelleme },
});

/** Members keep their ids when their group gets a new copy, under a new code. */
const sameMembers = (a: SunucuGrubu, b: SunucuGrubu) =>
  a.uyeler.some(({ id }) => b.uyeler.some((uye) => uye.id === id));

export async function ortakKatil(kod: string, benId?: string | null) {
  const known = (list: AltinGunuGrubu[]) => list.find(({ ortak }) => ortak?.kod === kod);
  const copy = known(await listeyiOku()) ? null : await gunGetir(kod);
  return sirala(async () => {
    const list = await listeyiOku();
    const grup = known(list);
    if (grup) return { liste: sahipMi(grup) ? list : await benSecIc(grup.id, benId), id: grup.id };
    if (!copy) throw new GunHatasi(GRUP_YOK);
    const fresh = { id: `o_${kod}`, surum: 1, hatirlat: true, olusturma: new Date().toISOString() };
    const older = list.find((each) => katilimciMi(each) && sameMembers(each, copy.grup));
    const { sira: _, ...own }: Partial<AltinGunuGrubu> & typeof fresh = older ?? fresh;
    return { liste: await gunKaydetIc({ ...own, ...fromServer(kod, copy, 'CEYREK', benId) }), id: own.id };
  });
}

/** A participant's mark that the app was closed over still goes. False while the server can't be reached. */
async function sendLeftMarks(id: string): Promise<boolean> {
  for (;;) {
    const grup = await groupNow(id);
    const [mark] = grup ? pendingMarks(grup) : [];
    if (!grup?.ortak || !mark) return true;
    const { kod } = grup.ortak;
    const failure = await answerOf(sendMark(grup, grup.ortak, mark));
    if (!(failure instanceof GunHatasi)) continue;
    const refused = isRefusal(failure);
    await takeAnswer(id, kod, (now) => (refused ? undoMark(now, mark) : notSent(now)));
    if (!refused) return false;
  }
}

/** Sharing was switched on, and the app closed before the server had answered. */
async function shareAtLast(grup: AltinGunuGrubu): Promise<void> {
  const failure = await answerOf(createCopy(grup));
  if (!(failure instanceof GunHatasi) || !isRefusal(failure)) return;
  await sirala(() => tekGuncelle(grup.id, dropRequest));
  quietly(untilFinished().then(() => showAlert('Ortak grup oluşturulamadı', failure.message)));
}

async function refresh(id: string): Promise<void> {
  const before = await groupNow(id);
  if (before?.ortakIstendi && !before.ortak) return shareAtLast(before);
  if (!before?.ortak) return;
  const { kod } = before.ortak;
  const owner = sahipMi(before);
  if (owner) {
    if (gonderimBekliyor(before.ortak) || pendingMarks(before).length > 0) {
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
      const newlyGone = !owner && isGone(copy) && !grup.ortak.silindi;
      if (newlyGone) await grubuYaz({ ...grup, ortak: { ...grup.ortak, silindi: true } });
      return;
    }
    const { guncelleme } = copy;
    if (esit(guncelleme, grup.ortak.guncelleme) && !grup.ortak.silindi) return;
    // An earlier version did not note that a refused edit still waits.
    const { bekliyor, isaretSifirla, gonderilemedi } = grup.ortak;
    if (owner && (bekliyor || isaretSifirla || gonderilemedi)) {
      const seen = { ...grup, ortak: { ...grup.ortak, guncelleme } };
      await tekGuncelle(id, () => takeMarks(seen, copy.grup.getirenler));
      return;
    }
    if (owner && isReplaced(grup, copy.grup)) return;
    // An owner's phone may hold an older backup, or be one of his two: what it has not changed, it takes over as well.
    const { sira: _, ...own } = grup;
    const server = owner ? forOwner(grup, copy) : fromServer(kod, copy, grup.birim, grup.ortak.benId);
    const waiting = pendingMarks({ ...grup, uyeler: copy.grup.uyeler });
    // Days and names may have changed, and so the reminders.
    await grubuYaz(takeMarks({ ...own, ...server }, copy.grup.getirenler, waiting));
  });
}

let refreshedAt = Number.NEGATIVE_INFINITY;

/** Sends what waits and fetches what changed. One group's failure stays with it. */
export async function ortakTazele(): Liste {
  refreshedAt = Date.now();
  await Promise.allSettled((await listeyiOku()).map(({ id }) => inLine(id, () => refresh(id))));
  return listeyiOku();
}

const BACKGROUND_PAUSE_MS = 3_600_000;

/** For who opens the app, but not his gold days: he is reminded of the days as they are now. Never fails. */
export async function ortaklariIzle(): Promise<void> {
  const since = Date.now() - refreshedAt;
  if (since < 0 || since >= BACKGROUND_PAUSE_MS) await ortakTazele().catch(() => null);
}
