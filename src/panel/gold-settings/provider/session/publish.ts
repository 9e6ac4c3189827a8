// Sends the draft, and turns every kind of answer into what the user sees.

import { certain } from '@/core/api/certain';
import { ApiHata } from '@/core/api/client';
import { quietly } from '@/core/base/async';
import { gecerliTarih } from '@/core/base/clock';
import { esit } from '@/core/base/equal';
import { filledText } from '@/core/base/readers';
import { buyukler, cokBuyukler, gecerlilik } from '@/core/gold/checks';
import { hesapHasi } from '@/core/gold/has';
import { hesapTablosu } from '@/core/gold/pricing';
import type { KayitYaniti } from '@/core/gold/replies/saving';
import { type AltinAyarDurumu, hemenYayinlanir } from '@/core/gold/replies/status';
import { kuralEsit, kuralTemiz } from '@/core/gold/rule-set';
import type { FiyatKurali, HasCifti } from '@/core/gold/types';
import { bildir } from '@/panel/kit/dialogs';
import { HAS_DEGISTI, LISTE_DEGISTI } from '../../state/answers';
import { canliDuzenHasi, duzenHasi } from '../../state/derived';
import type { Bildirim } from '../../state/types';
import { kayitBildirimi, waitsForOpening, withoutWaiting } from '../../view/main/bar';
import { LIVE_MS } from '../screen-context';
import { type Core, messageOf } from './core';
import type { DraftKeeper } from './draft-keeper';
import { SOURCE_CHANGED, type Status, usableRules } from './status';

/** Refusals that the review shows, and that block publishing while they stand. */
const SHOWN_IN_REVIEW = [
  'COK_BUYUK',
  'GUNLUK_SINIR',
  'GECERSIZ_FIYAT',
  'GECERSIZ_ALAN',
  'GECERSIZ_YUVARLA',
  'GECIS_YOK',
  'KAYNAK_YOK',
  'YETKI_YOK',
  'GECERSIZ_GOVDE',
  'KAYNAK_TUTARSIZ',
  'GUNLUK_KAYIT_SINIRI',
];
const FAILED = 'Kaydedilemedi';
const AT_NEW_HAS = 'değişen has fiyatıyla';
const UNTRACED =
  'Sunucudan yanıt alınamadı; liste kaydedilmiş olabilir. Ekran sunucuya ulaşınca geçerli listeyi gösterir.';

/** What the review showed when it was sent. */
interface Shown {
  kural: FiyatKurali;
  ham: HasCifti;
}

/** Prices go out at the has of that moment, which may give others than were shown. */
function pricedOtherwise({ kural, ham }: Shown, durum: AltinAyarDurumu): boolean {
  const now = hesapHasi(durum.kaynak, durum.mod);
  // A status from before another step still has the has that the old one rounded.
  if (!now || usableRules(durum)?.kaynakAdim !== kural.kaynakAdim) return false;
  return !esit(hesapTablosu(kural, ham), hesapTablosu(kural, now));
}

function savedText(
  sonuc: string | undefined,
  zaman: string | null | undefined,
  shown: Shown,
  durum: AltinAyarDurumu,
): string {
  // During a stop nothing reaches the customers, whatever the answer says of the market.
  const reached = durum.yayinDurdu && sonuc !== 'yedek' ? 'piyasa-kapali' : sonuc;
  const text = kayitBildirimi(reached, zaman);
  return reached === 'yayinda' && pricedOtherwise(shown, durum) ? `${text} · ${AT_NEW_HAS}` : text;
}

function noticeOf({ degisiklikYok, kayit, sonuc }: KayitYaniti, shown: Shown, durum: AltinAyarDurumu) {
  if (degisiklikYok || !kayit) return { metin: 'Değişiklik yok · liste yayındakiyle aynı', geriAl: false };
  const son = gecerliTarih(kayit.geriAlSon)?.getTime() ?? null;
  return {
    metin: savedText(sonuc, kayit.zaman, shown, durum),
    geriAl: son !== null,
    id: kayit.id,
    son,
  };
}

export function createPublish(core: Core, status: Status, drafts: DraftKeeper) {
  let stopCorrecting = () => {};
  const stopSending = () => core.dispatch({ tur: 'gonderim', acik: false });
  function notSaved(error: unknown) {
    stopSending();
    bildir('Olmadı', messageOf(error, FAILED));
  }

  function finish(kural: FiyatKurali, surum: string | null, bildirim: Bildirim) {
    core.dispatch({ tur: 'kaydetBasarili', kural, surum, bildirim });
    drafts.remove();
  }

  /**
   * The status from before the save may have missed a new has, or the end of a stop: the next one corrects the notice. A
   * list that waits for the opening is followed until then.
   */
  function correctWithStatus(notice: string, textBy = (_: AltinAyarDurumu) => notice) {
    let { durumZamani: latest } = core.get();
    let [eski, isNext] = [notice, true];
    stopCorrecting = core.store.subscribe(() => {
      const { durum, durumZamani } = core.get();
      if (!durum || durumZamani === latest) return;
      const text = isNext ? textBy(durum) : eski;
      const metin = hemenYayinlanir(durum) ? withoutWaiting(text) : text;
      const told = eski;
      [latest, eski, isNext] = [durumZamani, metin, false];
      if (!waitsForOpening(metin)) stopCorrecting();
      core.dispatch({ tur: 'bildirimDuzelt', eski: told, metin });
    });
  }

  function accepted(reply: KayitYaniti, shown: Shown) {
    const { kural, _surum, mod, piyasaAcik } = reply;
    const known = core.get().durum ?? {};
    const notice = noticeOf(reply, shown, known);
    finish(kural, _surum, notice);
    status.amend((durum) => ({
      ...durum,
      kural,
      _surum,
      kuralHatasi: null,
      mod: mod ?? durum.mod,
      piyasaAcik: piyasaAcik ?? durum.piyasaAcik,
    }));
    correctWithStatus(notice.metin, (durum) => {
      // A stop that nobody knew of may have come after the save.
      const yayinDurdu = known.yayinDurdu && durum.yayinDurdu;
      return noticeOf(reply, shown, { ...durum, yayinDurdu }).metin;
    });
    quietly(status.read());
  }

  /** The answer was lost, but the rules that were sent turned out to be the published ones. */
  function foundPublished(shown: Shown, durum: AltinAyarDurumu) {
    const sonuc = durum.mod === 'oda' ? 'yedek' : durum.piyasaAcik === false ? 'piyasa-kapali' : 'yayinda';
    const metin = savedText(sonuc, null, shown, durum);
    finish(shown.kural, durum._surum ?? null, { metin, geriAl: false });
    correctWithStatus(metin);
  }

  const isOutOfDate = () => Date.now() - (core.get().durumZamani ?? 0) > LIVE_MS;

  /** If the known has gives other prices than were shown, the review goes on with those. */
  function movedMeanwhile({ kural, ham }: Shown): boolean {
    const { st } = core.get();
    const now = st && canliDuzenHasi(st);
    if (!st?.canliHam || !now || esit(hesapTablosu(kural, ham), hesapTablosu(kural, now))) return false;
    core.dispatch({ tur: 'hamGuncelle', ham: st.canliHam });
    core.dispatch({ tur: 'serit', metin: st.serit ?? HAS_DEGISTI });
    stopSending();
    return true;
  }

  /** The reload merges the other side's change into the draft. Until then the review must not look finished. */
  async function overtaken(metin: string) {
    await status.reload().catch(() => undefined);
    core.dispatch({ tur: 'serit', metin });
    stopSending();
  }

  async function refused(error: unknown) {
    const { code = null, veri = {} } = error instanceof ApiHata ? error : {};
    if (code === 'SURUM_DEGISTI') return overtaken(LISTE_DEGISTI);
    if (code === 'MOD_DEGISTI')
      return overtaken(`${filledText(veri.message) ?? SOURCE_CHANGED} Değişiklikleriniz korundu.`);
    if (code === 'ONAY_GEREKLI') {
      core.dispatch({
        tur: 'onayIptal',
        urunler: Array.isArray(veri.urunler) ? veri.urunler.map(String) : [],
      });
      return quietly(status.reload());
    }
    if (code && SHOWN_IN_REVIEW.includes(code))
      return core.dispatch({ tur: 'kayitHatasi', metin: messageOf(error, FAILED) });

    notSaved(error);
  }

  return async function yayinla(): Promise<void> {
    const { st, durum } = core.get();
    if (!st || !durum || st.gonderiliyor || core.locked) return;
    const ham = duzenHasi(st);
    if (gecerlilik(st.taslak, ham) || cokBuyukler(st.yayin, st.taslak, ham).length > 0) return;

    const kural = kuralTemiz(st.taslak);
    const buyukOnay = buyukler(st.yayin, st.taslak, ham);
    const wasOld = isOutOfDate();
    if (wasOld) {
      // A review that has lain open in an app put away is from another market.
      core.dispatch({ tur: 'gonderim', acik: true });
      try {
        await status.reload();
      } catch (error) {
        return notSaved(error);
      }
    }
    // Under the chamber's list no customer gets these prices: a has that moves a little is no reason to look again.
    if ((wasOld || durum.mod !== 'oda') && movedMeanwhile({ kural, ham })) return;
    stopCorrecting();
    status.outdate();
    core.dispatch({ tur: 'gonderim', acik: true });
    const outcome = await certain({
      send: () => core.api.kaydet({ _surum: st.surum, kural, beklenenMod: durum.mod, ham, buyukOnay }),
      read: status.reload,
      holds: (now) => kuralEsit(usableRules(now), kural),
    });
    // Under a newer list than the one he saw, his own may lie, saved and changed since.
    const buried = outcome.now !== null && outcome.now._surum !== st.surum;
    if (outcome.kind === 'refused' && !buried) return refused(outcome.error);
    if (outcome.kind === 'done' && outcome.reply) return accepted(outcome.reply, { kural, ham });
    if (outcome.kind === 'done' && outcome.now) return foundPublished({ kural, ham }, outcome.now);
    stopSending();
    bildir('Kayıt', UNTRACED);
  };
}
