// Switches every currency, one request at a time, planned from a fresh record.

import { getDovizFark, setDovizKip } from '@/core/api/admin/prices';
import { certain } from '@/core/api/certain';
import { ApiHatasi, yanitBelirsizMi } from '@/core/api/client';
import { type DovizFarkKaydi, type DovizKipi, dovizFarkKaydiCoz } from '@/core/rates/record';
import { withoutStop } from '@/core/text/joined';
import { hataMesaji } from '@/panel/kit/errors';
import { kisaAd } from '../checks';
import { bazYap, elleDegeri, type Kod } from '../draft';
import { type TopluKipSonucu, topluPlan } from './plans';

export const cakismaMi = (error: unknown): error is ApiHatasi =>
  error instanceof ApiHatasi && error.kod === 'CAKISMA';

/** The fresh record that came with a clash. */
export const cakismaKaydi = (error: unknown): DovizFarkKaydi | null =>
  cakismaMi(error) && error.govde.fark ? dovizFarkKaydiCoz(error.govde) : null;

/**
 * `shown`: what the question named. A currency that a colleague has switched since is not among them, and stays as he set
 * it. Fails only when the first read does, before anything was sent.
 */
export async function runBulk(token: string, hedef: DovizKipi, shown: readonly Kod[]) {
  let kayit = await getDovizFark(token);
  const kipler = bazYap(kayit).kip;
  const plan = topluPlan(hedef, kayit).filter(({ k }) => shown.includes(k));
  const steps = plan.filter(({ engel }) => !engel);
  const sonuc: TopluKipSonucu = { gecen: [], degersiz: [], kalan: [], belirsiz: null, denenmeyen: [] };

  let stopped = false;
  for (const { k, elle } of steps) {
    if (stopped) {
      sonuc.denenmeyen.push(k);
      continue;
    }
    const outcome = await certain({
      send: () => setDovizKip(token, k, hedef, kipler[k]),
      read: () => getDovizFark(token),
      holds: (now) => bazYap(now).kip[k] === hedef,
    });
    const failed = outcome.error instanceof ApiHatasi && outcome.error.durum === 500;
    const lost = !failed && yanitBelirsizMi(outcome.error);
    kayit = outcome.now ?? kayit;
    if (outcome.kind === 'done') {
      kayit = outcome.reply ?? kayit;
      sonuc.gecen.push(k);
      // Going on would take one currency after the other off the customers' lists.
      if (!lost && elle && !elleDegeri(kayit.elle?.[k]))
        sonuc.durdu = `${kisaAd(k)} değersiz geçti; sunucu yayın değeriyle doldurmadı`;
      stopped = lost || sonuc.durdu !== undefined;
    } else {
      const { kind, error } = outcome;
      const neden = hataMesaji(error);
      kayit = cakismaKaydi(error) ?? kayit;
      if (kind === 'unknown') sonuc.belirsiz = { k, neden };
      else sonuc.kalan.push({ k, neden: lost ? `yanıt alınamadı (${withoutStop(neden)})` : neden });
      // A refusal concerns one currency; a lost connection or an ended session all that follow.
      stopped = kind === 'unknown' || lost || !(error instanceof ApiHatasi);
    }
  }

  if (hedef === 'elle') sonuc.degersiz = sonuc.gecen.filter((k) => !elleDegeri(kayit.elle?.[k]));
  return { kayit, sonuc, atlanan: plan.filter(({ engel }) => engel) };
}
