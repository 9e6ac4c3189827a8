// What the gold-day screen does, apart from how it looks. One for each mounted screen. It shows what is stored, and changes
// it through the store alone.
import { createStore } from '@/core/base/store';
import { type AltinGunuGrubu, sahipMi } from '@/core/goldday/group';
import { tersIsaret } from '@/core/goldday/marks';
import { turlar, turuIsaretleyebilir } from '@/core/goldday/turns';
import { showAlert } from '@/platform/alert';
import { ortakKatil, ortakTazele } from '@/shell/goldday/copies';
import { benSec, duzenlemeyiKaydet, getirdiDegistir, gunSil } from '@/shell/goldday/groups';
import { grupBul, gunlerDeposu, gunleriYukle } from '@/shell/goldday/list';
import { GRUP_YOK, gunGetir } from '@/shell/goldday/requests';
import { ortakIsaret, ortakKapat, ortakYaz } from '@/shell/goldday/sharing';
import { askLeave } from '@/ui/screen/ask-leave';
import { baglantiOner, hataGoster, hataMetni, olmadi, silmeyiSor } from './dialogs';
import { geriMod, ilkMod, type Mod, modDuzelt, YENI_FORM } from './mode';
import { advance, type EkranDurumu, ILK_DURUM, latestGroup } from './state';

const REFRESH_PAUSE_MS = 20_000;

export type GunEkrani = ReturnType<typeof createGunEkrani>;

export function createGunEkrani() {
  const store = createStore(ILK_DURUM);
  const { get } = store;
  const set = (change: Partial<EkranDurumu>) => store.set((before) => advance(before, change));

  // ---- Reading

  let firstLoad = true;
  let joining = false;
  let refreshedAt = 0;

  function modeFor(gunler: AltinGunuGrubu[]): Mod {
    const { mod } = get();
    if (!firstLoad) return modDuzelt(mod, gunler);
    firstLoad = false;
    return mod.tur !== 'liste' || (joining && gunler.length === 0) ? mod : ilkMod(gunler);
  }

  /** Follows the stored groups, whoever changes them. Gives what to call at the end. */
  const izle = () =>
    gunlerDeposu.subscribe(() => {
      const gunler = gunlerDeposu.get();
      set({ gunler, mod: modeFor(gunler) });
    });

  async function yukle() {
    set({ okunuyor: true });
    const read = await gunleriYukle().then(
      () => true,
      () => false,
    );
    set({ okunuyor: false, okunamadi: !read });
    const since = Date.now() - refreshedAt;
    if (!read || (since >= 0 && since < REFRESH_PAUSE_MS)) return;
    refreshedAt = Date.now();
    await ortakTazele().catch(() => null);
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

  async function katilSec(uye: string) {
    const { katilim } = get();
    if (!katilim) return;
    try {
      const { id } = await ortakKatil(katilim.kod, uye);
      joining = false;
      const benHedefi = get().benHedefi === id ? null : get().benHedefi;
      set({ katilim: null, benHedefi });
      birak(() => set({ mod: { tur: 'detay', id } }));
    } catch (error) {
      hataGoster('Katılamadın', error);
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

  function duzenle() {
    const { id } = get().mod;
    if (id !== undefined) set({ mod: { tur: 'form', id } });
  }

  let saving = false;

  async function kaydet(grup: AltinGunuGrubu, ortakOlsun: boolean, yeniTur = false) {
    if (saving) return;
    saving = true;
    const gunler = await duzenlemeyiKaydet(grup, yeniTur, ortakOlsun).catch(olmadi);
    saving = false;
    const saved = gunler && grupBul(gunler, grup.id);
    if (!saved) return;
    set({ mod: { tur: 'detay', id: grup.id } });
    if (!ortakOlsun && !sahipMi(saved)) return;
    try {
      const kod = grupBul(await (ortakOlsun ? ortakYaz : ortakKapat)(grup.id), grup.id)?.ortak?.kod;
      if (kod && !grup.ortak) baglantiOner(grup.ad, kod);
    } catch (error) {
      showAlert(grup.ortak ? 'Ortak grup güncellenemedi' : 'Ortak grup oluşturulamadı', hataMetni(error));
    }
  }

  const sil = (grup: AltinGunuGrubu) => silmeyiSor(grup, () => gunSil(grup.id).catch(olmadi));

  async function isaretle(no: number, uye: string) {
    const grup = latestGroup(get());
    const tur = grup && turlar(grup)[no];
    const isaret = grup && tersIsaret(grup, no, uye);
    if (!grup || !tur || !isaret || !turuIsaretleyebilir(grup, tur)) return;
    const mark = grup.ortak ? ortakIsaret : getirdiDegistir;
    await mark(grup.id, isaret).catch((error) => hataGoster('İşaretlenemedi', error));
  }

  async function beniSec(uye: string) {
    const { benHedefi } = get();
    if (benHedefi !== null) await benSec(benHedefi, uye).then(() => set({ benHedefi: null }), olmadi);
  }

  /** Goes elsewhere, but asks first where that would drop a half-filled form. */
  function birak(leave: () => void) {
    if (!get().yarim) return leave();
    askLeave(() => {
      set({ yarim: false });
      leave();
    });
  }

  /** False when there is no way back. */
  function geri(): boolean {
    const mod = geriMod(get().mod, get().gunler);
    if (mod) birak(() => set({ mod }));
    return mod !== null;
  }

  return {
    store,
    izle,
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
    birak,
    setYarim: (yarim: boolean) => set({ yarim }),
    ac: (id: string) => set({ mod: { tur: 'detay', id } }),
    yeni: () => set({ mod: { tur: 'form' } }),
    setAcikTur: (acikTur: number | null) => set({ acikTur }),
    beniSor: (benHedefi: string | null) => set({ benHedefi }),
  };
}
