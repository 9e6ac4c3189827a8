// Changes of the stored groups. Each gives the list as it is then, and fails when the phone's storage does. The bodies
// (`…Ic`) are for tasks that are already in the queue.
import { quietly } from '@/core/base/async';
import { type AltinGunuGrubu, benIsaretle, hatirlatirMi, type Isaret, sahipMi } from '@/core/goldday/group';
import { isaretleriSifirla, isaretleriTasi } from '@/core/goldday/marks';
import { grupBasinaSinir } from '@/core/goldday/reminder-plan';
import { isaretle } from '@/core/goldday/unsent';
import { bildirimIzniIste, bildirimIzniOku, PUSH_DESTEKLI } from '@/shell/notifications/permission';
import { anahtarOku, grupBul, listeyiDegistir, listeyiOku, sirala, tekGuncelle } from './list';
import {
  bildirimleriGeriAl,
  bildirimleriIptal,
  bildirimleriKur,
  gecikenler,
  izinEksikMi,
  izinleKur,
  tumBildirimleriIptal,
} from './reminders';
import { noteReplaced } from './replaced';
import { gunUzakSil } from './requests';

type Liste = Promise<AltinGunuGrubu[]>;

/** Stores it with its reminders, and asks nothing. */
export async function grubuYaz(grup: AltinGunuGrubu): Liste {
  let undo: (() => Promise<void>) | undefined;
  try {
    return await listeyiDegistir(async (list) => {
      const before = grupBul(list, grup.id);
      const getirenler = before ? isaretleriTasi(grup, before) : grup.getirenler;
      const late = gecikenler(grup);
      await bildirimleriIptal(before, late);
      const planned = await bildirimleriKur(grup, grupBasinaSinir(list.length + (before ? 0 : 1)));
      const saved = { ...grup, getirenler, bildirimler: [...late, ...planned] };
      undo = () => bildirimleriGeriAl([saved], before ? [before] : []);
      return before ? list.map((each) => (each === before ? saved : each)) : [...list, saved];
    });
  } catch (error) {
    await undo?.();
    throw error;
  }
}

export async function gunKaydetIc(grup: AltinGunuGrubu): Liste {
  const list = await grubuYaz(grup);
  quietly(izinSor(grup));
  return list;
}

export const gunKaydet = (grup: AltinGunuGrubu): Liste => sirala(() => gunKaydetIc(grup));

/**
 * Saves what a form made of a group. Its marks and its sharing are taken as they are stored now: new marks, or a new edit
 * key, may have come while the form was open. From here on an owner's edit, or his wish to share, waits to be sent.
 */
export const duzenlemeyiKaydet = (edited: AltinGunuGrubu, yeniTur: boolean, ortakOlsun: boolean): Liste =>
  sirala(async () => {
    const before = grupBul(await listeyiOku(), edited.id);
    const grup = { ...edited, ...(ortakOlsun && !before?.ortak && { ortakIstendi: true }) };
    if (!before) return gunKaydetIc(grup);
    const ortak = before.ortak && { ...before.ortak, ...(sahipMi(before) && { bekliyor: true }) };
    if (ortak?.bekliyor) noteReplaced(before);
    const fresh = { ...grup, getirenler: before.getirenler, ortak };
    return gunKaydetIc(yeniTur ? isaretleriSifirla(fresh) : fresh);
  });

/** The list comes first: a group that could not be removed keeps its reminders and its copy on the server. */
export async function gunSilIc(id: string): Liste {
  let removed: AltinGunuGrubu | undefined;
  let anahtar: string | null = null;
  const rest = await listeyiDegistir(async (list) => {
    removed = grupBul(list, id);
    if (removed?.ortak && sahipMi(removed)) anahtar = await anahtarOku(removed.ortak).catch(() => null);
    return list.filter((grup) => grup.id !== id);
  });
  await bildirimleriIptal(removed);
  if (removed?.ortak && anahtar) quietly(gunUzakSil(removed.ortak.kod, anahtar));
  return rest;
}

export const gunSil = (id: string): Liste => sirala(() => gunSilIc(id));

export const getirdiDegistir = (id: string, isaret: Isaret): Liste =>
  sirala(() => tekGuncelle(id, (grup) => isaretle(grup, isaret)));

export async function benSecIc(id: string, benId?: string | null): Liste {
  const list = await listeyiOku();
  const grup = grupBul(list, id);
  if (!grup?.ortak) return list;
  const { benId: _, ...ortak } = grup.ortak;
  const uyeler = benIsaretle(grup.uyeler, benId);
  return gunKaydetIc({ ...grup, uyeler, ortak: benId ? { ...ortak, benId } : ortak });
}

export const benSec = (id: string, benId?: string | null): Liste => sirala(() => benSecIc(id, benId));

/** Only once the group is stored: the app may be closed over the question. */
async function izinSor(grup: AltinGunuGrubu): Promise<void> {
  if (!(await izinEksikMi(grup)) || (await bildirimIzniIste()) !== 'acik') return;
  planned = false;
  await hatirlatmalariTazele();
}

let planned = false;

/** Plans every group's reminders anew, once in a run that has the permission. Never asks for it, and never fails. */
export async function hatirlatmalariTazele(): Promise<void> {
  if (planned || !PUSH_DESTEKLI) return;
  planned = true;
  await sirala(async () => {
    if ((await bildirimIzniOku()) === 'acik') await planAll();
    else planned = false;
  }).catch(() => {
    planned = false;
  });
}

async function planAll(): Promise<void> {
  let before: AltinGunuGrubu[] = [];
  const next: AltinGunuGrubu[] = [];
  try {
    await listeyiDegistir(async (list) => {
      await tumBildirimleriIptal(list.flatMap(gecikenler));
      const reminding = list.filter(hatirlatirMi).length;
      if (reminding === 0) return null;
      before = list;
      for (const grup of list) {
        const late = gecikenler(grup);
        await bildirimleriIptal(grup, late);
        const planned = await izinleKur(grup, grupBasinaSinir(reminding));
        next.push({ ...grup, bildirimler: [...late, ...planned] });
      }
      return next;
    });
  } catch (error) {
    await bildirimleriGeriAl(next, before);
    throw error;
  }
}

/**
 * Inside `sirala`, for a restore: these groups, with their edit keys, take the place of all stored ones, in one write
 * with the keys of `alongside`. They have no reminders until the next `hatirlatmalariTazele`.
 */
export async function gunleriDegistirIc(groups: AltinGunuGrubu[], alongside?: Record<string, string>): Liste {
  let replaced: AltinGunuGrubu[] = [];
  const list = await listeyiDegistir((before) => {
    replaced = before;
    return groups.map((grup) => ({ ...grup, bildirimler: [] }));
  }, alongside);
  await Promise.all(replaced.map((grup) => bildirimleriIptal(grup)));
  planned = false;
  return list;
}
