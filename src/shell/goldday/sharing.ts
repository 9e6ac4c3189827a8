// What the user does with a group that is shared through the server. The owner's phone is the master of everything but the
// marks, which both sides set.
import { yanitBelirsizMi } from '@/core/api/client';
import { esit } from '@/core/base/equal';
import { type AltinGunuGrubu, type Isaret, type OrtakDurum, sahipMi } from '@/core/goldday/group';
import { dropRequest, markSent, markStands, notSent, pendingMarks, undoMark } from '@/core/goldday/unsent';
import { getirdiDegistir } from './groups';
import { anahtarOku, grupBul, listeyiDegistir, listeyiOku, sirala, tekGuncelle } from './list';
import { GunHatasi, gunGetir, gunUzakSil } from './requests';
import {
  answerOf,
  createCopy,
  groupNow,
  inLine,
  isRefusal,
  noteUnsentEdit,
  sendMark,
  sendWaiting,
  takeAnswer,
} from './sending';

type Liste = Promise<AltinGunuGrubu[]>;

const NOT_CREATED = 'Sunucuya ulaşılamadı; ortak grup oluşturulamadı. İnternetini kontrol edip tekrar dene.';

/** Creates or updates the server's copy. An update that doesn't get through waits; only a refusal fails. */
export const ortakYaz = (id: string): Liste =>
  inLine(id, async () => {
    const grup = await groupNow(id);
    if (grup?.ortakIstendi && !grup.ortak) {
      const failure = await answerOf(createCopy(grup));
      if (failure instanceof GunHatasi) {
        await sirala(() => tekGuncelle(id, dropRequest));
        const { kod = 0 } = failure;
        throw kod >= 400 && kod <= 499 ? failure : new GunHatasi(NOT_CREATED);
      }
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

/** A participant's mark. Where the answer is lost, the copy tells whether the mark is there. */
async function sendOwnMark(grup: AltinGunuGrubu, ortak: OrtakDurum, isaret: Isaret) {
  const reply = await answerOf(sendMark(grup, ortak, isaret));
  if (!yanitBelirsizMi(reply)) return reply;
  const copy = await answerOf(gunGetir(ortak.kod));
  if (copy instanceof GunHatasi || !markStands(copy.grup.getirenler, isaret)) return reply;
  await takeAnswer(grup.id, ortak.kod, (now) => markSent(now, isaret, copy.grup.getirenler));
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
    else if (grup?.ortak && pendingMarks(grup).some((mark) => esit(mark, isaret))) {
      const failure = await sendOwnMark(grup, grup.ortak, isaret);
      if (failure instanceof GunHatasi && failure.kod === 429) {
        await takeAnswer(id, ortak.kod, (now) => notSent(now));
      } else if (failure instanceof GunHatasi) {
        await takeAnswer(id, ortak.kod, (now) => undoMark(now, isaret));
        throw new GunHatasi(failure.message || 'İşaret gönderilemedi; internetini kontrol et.', failure.kod);
      }
    }
    return listeyiOku();
  });
}
