// Switches every currency, one request at a time, planned from a fresh record.
import { getDovizFark, setDovizKip } from '@/core/api/admin/prices';
import { ApiHatasi, yanitBelirsizMi } from '@/core/api/client';
import { type DovizFarkKaydi, type DovizKipi, dovizFarkKaydiCoz } from '@/core/rates/record';
import { hataMesaji } from '@/panel/kit/errors';
import { kisaAd } from '../checks';
import { bazYap, elleDegeri } from '../draft';
import { noktasiz, type TopluKipSonucu, topluPlan } from './plans';

export const cakismaMi = (error: unknown): error is ApiHatasi =>
  error instanceof ApiHatasi && error.kod === 'CAKISMA';

/** The fresh record that came with a clash. */
export const cakismaKaydi = (error: unknown): DovizFarkKaydi | null =>
  cakismaMi(error) && error.govde.fark ? dovizFarkKaydiCoz(error.govde) : null;

/** A gateway that gave up, or a web page with status 200, refuses nothing: it leaves the outcome open. */
const isRefusal = (error: unknown) =>
  error instanceof ApiHatasi &&
  !yanitBelirsizMi(error) &&
  (error.durum >= 300 || error.govde.status === false);

/** Fails only when the first read does, before anything was sent. */
export async function runBulk(token: string, hedef: DovizKipi) {
  let kayit = await getDovizFark(token);
  const kipler = bazYap(kayit).kip;
  const plan = topluPlan(hedef, kayit);
  const steps = plan.filter(({ engel }) => !engel);
  const sonuc: TopluKipSonucu = { gecen: [], degersiz: [], kalan: [], belirsiz: null, denenmeyen: [] };

  for (const { k, elle } of steps) {
    if (sonuc.durdu || sonuc.belirsiz) {
      sonuc.denenmeyen.push(k);
      continue;
    }
    try {
      kayit = await setDovizKip(token, k, hedef, kipler[k]);
      sonuc.gecen.push(k);
      // Going on would take one currency after the other off the customers' lists.
      if (elle && !elleDegeri(kayit.elle?.[k]))
        sonuc.durdu = `${kisaAd(k)} değersiz geçti; sunucu yayın değeriyle doldurmadı`;
    } catch (error) {
      kayit = cakismaKaydi(error) ?? kayit;
      if (isRefusal(error)) sonuc.kalan.push({ k, neden: hataMesaji(error) });
      else sonuc.belirsiz = { k, neden: hataMesaji(error) };
    }
  }

  const checked = sonuc.belirsiz && (await getDovizFark(token).catch(() => null));
  if (sonuc.belirsiz && checked) {
    const { k, neden } = sonuc.belirsiz;
    if (bazYap(checked).kip[k] === hedef) sonuc.gecen.push(k);
    else sonuc.kalan.push({ k, neden: `yanıt alınamadı (${noktasiz(neden)})` });
    sonuc.belirsiz = null;
    kayit = checked;
  }
  if (hedef === 'elle') sonuc.degersiz = sonuc.gecen.filter((k) => !elleDegeri(kayit.elle?.[k]));
  return { kayit, sonuc, atlanan: plan.filter(({ engel }) => engel) };
}
