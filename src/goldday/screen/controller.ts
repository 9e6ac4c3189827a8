// What the gold-day screen does, apart from how it looks. One for each mounted screen; it keeps nothing of its own.
import { quietly } from '@/core/base/async';
import { createStore } from '@/core/base/store';
import { type AltinGunuGrubu, sahipMi } from '@/core/goldday/group';
import { tersIsaret } from '@/core/goldday/marks';
import { turlar, turuIsaretleyebilir, yeniTurMu } from '@/core/goldday/turns';
import { showAlert } from '@/platform/alert';
import { benSec, duzenlemeyiKaydet, getirdiDegistir, gunSil } from '@/shell/goldday/groups';
import { grupBul, listeyiOku } from '@/shell/goldday/list';
import { GRUP_YOK, gunGetir } from '@/shell/goldday/requests';
import { ortakIsaret, ortakKapat, ortakKatil, ortakTazele, ortakYaz } from '@/shell/goldday/sharing';
import { baglantiOner, hataGoster, hataMetni, olmadi, silmeyiSor } from './dialogs';
import { geriMod, ilkMod, type Mod, modDuzelt, YENI_FORM } from './mode';
import { type EkranDurumu, guncelGrup, ILK_DURUM, ilerlet } from './state';

const REFRESH_PAUSE_MS = 20_000;

export type GunEkrani = ReturnType<typeof createGunEkrani>;

export function createGunEkrani() {
  const store = createStore(ILK_DURUM);
  const { get } = store;
  const set = (change: Partial<EkranDurumu>) => store.set((before) => ilerlet(before, change));

  // ---- Reading

  /** Stands for the focus that the screen has now: the answers of an earlier one are dropped. */
  let focus: object | null = null;
  let firstLoad = true;
  let joining = false;
  let refreshedAt = 0;

  /** The plain read doesn't wait for the queue: a list that an operation returned meanwhile is the newer one. */
  async function readList() {
    const before = get().gunler;
    const list = await listeyiOku().catch(() => null);
    return get().gunler === before ? list : get().gunler;
  }

  async function reread() {
    const gunler = await readList();
    if (gunler) set({ gunler });
  }

  function modeAfterRead(gunler: AltinGunuGrubu[]): Mod {
    const { mod } = get();
    if (!firstLoad) return modDuzelt(mod, gunler);
    firstLoad = false;
    return mod.tur !== 'liste' || (joining && gunler.length === 0) ? mod : ilkMod(gunler);
  }

  async function yukle() {
    const mine = focus;
    set({ okunuyor: true });
    const gunler = await readList();
    if (focus !== mine) return;
    set({ okunuyor: false, okunamadi: !gunler, ...(gunler && { gunler, mod: modeAfterRead(gunler) }) });

    const since = Date.now() - refreshedAt;
    if (!gunler || (since >= 0 && since < REFRESH_PAUSE_MS)) return;
    refreshedAt = Date.now();
    const fresh = await ortakTazele().catch(() => null);
    if (fresh && focus === mine) set({ gunler: fresh, mod: modDuzelt(get().mod, fresh) });
  }

  /** Gives what to call when the focus is lost. */
  function odaklan() {
    focus = {};
    quietly(yukle());
    return () => {
      focus = null;
    };
  }

  // ---- Links

  async function katil(kod: string) {
    joining = true;
    try {
      set({ katilim: { kod, grup: (await gunGetir(kod)).grup } });
    } catch (error) {
      joining = false;
      showAlert('Grup açılamadı', hataMetni(error) || GRUP_YOK);
    }
  }

  let picking = false;

  async function katilSec(uye: string) {
    const { katilim } = get();
    if (!katilim || picking) return;
    picking = true;
    try {
      const { liste, id } = await ortakKatil(katilim.kod, uye);
      joining = false;
      const benHedefi = get().benHedefi === id ? null : get().benHedefi;
      set({ katilim: null, benHedefi, gunler: liste, mod: { tur: 'detay', id } });
    } catch (error) {
      hataGoster('Katılamadın', error);
    } finally {
      picking = false;
    }
  }

  function katilmaktanVazgec() {
    joining = false;
    set({ katilim: null, ...(get().gunler?.length === 0 && { mod: YENI_FORM }) });
  }

  let lastOpened: string | null = null;

  /** Follows the route's `grup`. True when the parameter is used up. */
  function grubuAc(id: unknown): boolean {
    if (typeof id !== 'string' || id === '') {
      lastOpened = null;
      return false;
    }
    const { gunler, mod } = get();
    if (!gunler || id === lastOpened) return false;
    lastOpened = id;
    if (mod.tur !== 'form' && grupBul(gunler, id)) set({ mod: { tur: 'detay', id } });
    return true;
  }

  // ---- Changes

  /** Saves and marks that have not ended, by their group. */
  const underWay = new Set<{ id: string }>();
  const busy = (id: string) => [...underWay].some((work) => work.id === id);

  async function track(id: string, run: () => Promise<void>) {
    const work = { id };
    underWay.add(work);
    try {
      await run();
    } finally {
      underWay.delete(work);
      if (get().duzenlemeBekliyor) duzenle();
    }
  }

  /** The form begins with the group as it is shown, so it opens only when nothing is about to change that. */
  function duzenle() {
    const { id } = get().mod;
    if (id !== undefined) set(busy(id) ? { duzenlemeBekliyor: true } : { mod: { tur: 'form', id } });
  }

  /** Where a change that began in `from` leads, unless the user has opened another form while it waited. */
  function leadTo(next: Mod, from: Mod): Mod {
    const { mod } = get();
    return mod.tur === 'form' && mod !== from ? mod : next;
  }

  const saving = new Set<string>();

  async function saveLocally(grup: AltinGunuGrubu) {
    const { gunler: shown, mod: from } = get();
    const before = grupBul(shown, grup.id);
    const cleared = Object.keys(grup.getirenler).length === 0;
    saving.add(grup.id);
    const yeniTur = cleared && before !== undefined && yeniTurMu(before, grup.baslangic);
    const gunler = await duzenlemeyiKaydet(grup, yeniTur).catch(olmadi);
    saving.delete(grup.id);
    if (!gunler) return undefined;
    set({ gunler, mod: leadTo({ tur: 'detay', id: grup.id }, from) });
    return grupBul(gunler, grup.id);
  }

  async function kaydet(grup: AltinGunuGrubu, ortakOlsun: boolean) {
    if (saving.has(grup.id)) return;
    await track(grup.id, async () => {
      const saved = await saveLocally(grup);
      if (!saved || (!ortakOlsun && !sahipMi(saved))) return;
      try {
        const gunler = await (ortakOlsun ? ortakYaz : ortakKapat)(grup.id);
        set({ gunler });
        const kod = grupBul(gunler, grup.id)?.ortak?.kod;
        if (kod && !grup.ortak) baglantiOner(grup.ad, kod);
      } catch (error) {
        await reread();
        showAlert(grup.ortak ? 'Ortak grup güncellenemedi' : 'Ortak grup oluşturulamadı', hataMetni(error));
      }
    });
  }

  function sil(grup: AltinGunuGrubu) {
    const from = get().mod;
    const show = (gunler: AltinGunuGrubu[]) =>
      set({ gunler, mod: modDuzelt(leadTo(ilkMod(gunler), from), gunler) });
    silmeyiSor(grup, () => gunSil(grup.id).then(show, olmadi));
  }

  async function isaretle(no: number, uye: string) {
    const grup = guncelGrup(get());
    const tur = grup && turlar(grup)[no];
    const isaret = grup && tersIsaret(grup, no, uye);
    if (!grup || !tur || !isaret || !turuIsaretleyebilir(grup, tur)) return;
    const { yoldakiler } = get();
    // An impatient second tap would take the mark away again.
    if (yoldakiler.some((y) => y.grupId === grup.id && y.alan === isaret.alan && y.uye === uye)) return;
    const mine = { ...isaret, grupId: grup.id };
    const others = () => get().yoldakiler.filter((each) => each !== mine);
    set({ yoldakiler: [...yoldakiler, mine] });
    await track(grup.id, async () => {
      try {
        const gunler = await (grup.ortak ? ortakIsaret : getirdiDegistir)(grup.id, no, uye, isaret);
        set({ gunler, yoldakiler: others() });
      } catch (error) {
        await reread();
        set({ yoldakiler: others() });
        hataGoster('İşaretlenemedi', error);
      }
    });
  }

  async function beniSec(uye: string) {
    const { benHedefi } = get();
    if (benHedefi === null) return;
    await benSec(benHedefi, uye).then((gunler) => set({ gunler, benHedefi: null }), olmadi);
  }

  /** False when there is no way back. */
  function geri(): boolean {
    const mod = geriMod(get().mod, get().gunler);
    if (mod) set({ mod });
    return mod !== null;
  }

  return {
    store,
    odaklan,
    yukle,
    katil,
    katilSec,
    katilmaktanVazgec,
    grubuAc,
    duzenle,
    kaydet,
    sil,
    isaretle,
    beniSec,
    geri,
    ac: (id: string) => set({ mod: { tur: 'detay', id } }),
    yeni: () => set({ mod: { tur: 'form' } }),
    setAcikTur: (acikTur: number | null) => set({ acikTur }),
    beniSor: (benHedefi: string | null) => set({ benHedefi }),
  };
}
