import { kalanGun, tarihOku, turTarihi } from '@/core/goldday/dates';
import { ISARET_GUNLERI } from '@/core/goldday/shared-copy';
import { type AltinGunuGrubu, type AltinGunuUyesi, katilimciMi } from './group';
import { getirenlerOku } from './marks';

export interface AltinGunuTuru {
  /** From 0; also the place of who collects. */
  no: number;
  tarih: Date;
  alan: AltinGunuUyesi;
  getirecekler: AltinGunuUyesi[];
  /** Ids of those among `getirecekler` who have brought. */
  getiren: string[];
  durum: 'gecti' | 'bugun' | 'siradaki' | 'ileride';
}

/** One turn for each member. A screen passes `useToday()`, or it would keep yesterday's turns. */
export function turlar(grup: AltinGunuGrubu, now = Date.now()): AltinGunuTuru[] {
  let found = false;
  return grup.uyeler.map((alan, no) => {
    const tarih = turTarihi(grup, no);
    const kalan = kalanGun(tarih, now);
    const durum = kalan < 0 ? 'gecti' : kalan === 0 ? 'bugun' : found ? 'ileride' : 'siradaki';
    found ||= kalan >= 0;
    const getirecekler = grup.uyeler.filter((_, i) => i !== no);
    const expected = new Set(getirecekler.map(({ id }) => id));
    const getiren = [...new Set(getirenlerOku(grup, no))].filter((id) => expected.has(id));
    return { no, tarih, alan, getirecekler, getiren, durum };
  });
}

/** Today's turn, or the next one on a day without any. */
export const guncelMi = ({ durum }: AltinGunuTuru): boolean => durum === 'bugun' || durum === 'siradaki';

export const siradakiTur = (grup: AltinGunuGrubu, now = Date.now()): AltinGunuTuru | null =>
  turlar(grup, now).find(guncelMi) ?? null;

/** What is collected on one turn. */
export const turMiktari = ({ uyeler, miktar }: AltinGunuGrubu): number =>
  Math.max(0, uyeler.length - 1) * miktar;

export function turuIsaretleyebilir(grup: AltinGunuGrubu, tur: AltinGunuTuru, now = Date.now()): boolean {
  if (!katilimciMi(grup)) return true;
  const kalan = kalanGun(tur.tarih, now);
  return tur.alan.ben === true && kalan <= ISARET_GUNLERI.once && kalan >= -ISARET_GUNLERI.sonra;
}

/** Whether this first day starts a finished group over, while it still holds the last cycle's marks. */
export function yeniTurMu(grup: AltinGunuGrubu, baslangic: string, now = Date.now()): boolean {
  if (grup.uyeler.length === 0 || siradakiTur(grup, now)) return false;
  if (!Object.values(grup.getirenler).some((ids) => ids.length > 0)) return false;
  return tarihOku(baslangic) > turTarihi(grup, grup.uyeler.length - 1);
}
