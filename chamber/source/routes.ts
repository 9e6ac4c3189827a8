import { positiveNumber } from '@/core/base/readers';
import { gecerlilik } from '@/core/gold/checks';
import { HAS_ESIK_ORANLARI, SIRA } from '@/core/gold/products';
import { type FiyatKaynakSagligi, ODA_ANAHTARI } from '@/core/gold/replies/source';
import { kuralBicimliMi } from '@/core/gold/rule-set';
import { adminCaller } from '../accounts/callers';
import { logActivity } from '../activity/activity';
import { RuleBook } from '../gold/book';
import { hasAt } from '../gold/has';
import { refuseWith } from '../gold/refusals';
import { ownRows, PriceSource } from '../gold/source';
import type { Call, Routes } from '../http/call';
import { iso } from '../http/reply';
import { Prices } from '../prices/prices';
import { RateBoard } from '../rates/board';
import { switchPreview } from './preview';
import { switchSource } from './switching';

export const SOURCE_PATH = '/api/admin/fiyat-kaynak';
export const THRESHOLD_PATH = '/api/admin/has-esik';

function health(call: Call): FiyatKaynakSagligi & Record<'dovizAkis' | 'fiyatDikkat', unknown> {
  adminCaller(call);
  const { mod, has, manual, chamberList, warnings } = call.use(PriceSource);
  const { ham, hamEsikli } = has;
  const isOnAir = mod === 'oda' && chamberList.isArriving;
  return {
    mod,
    golge: hamEsikli && {
      yasSn: has.ageSeconds,
      ham,
      hamEsikli,
      prices: (ownRows(call.use(RuleBook).usable, hamEsikli) ?? []).map(({ id, buy = null, sell }) => ({
        id,
        buy,
        sell,
      })),
    },
    odaFeed: {
      fiyatlar: Object.fromEntries(SIRA.map((id) => [ODA_ANAHTARI[id], chamberList.table[id]])),
      sonGuncelleme: isOnAir ? call.use(Prices).board.document().updatedAt : iso(chamberList.at),
    },
    bazFiyat: manual?.ham.satis ?? Math.round(call.use(Prices).board.pureGram),
    gecisOnizleme: switchPreview(call),
    dovizAkis: call.use(RateBoard).feed(),
    fiyatDikkat: warnings,
  };
}

async function changeThreshold(call: Call) {
  adminCaller(call);
  const body = await call.json();
  const oran =
    HAS_ESIK_ORANLARI.find((offered) => offered === body.oran) ??
    refuseWith('GECERSIZ_ALAN', 'Değişim eşiği geçersiz.');
  call.use(PriceSource).has.esikOrani = oran;
  logActivity(call, 'fiyat-kural', `Has değişim eşiği: ${oran ? `adımın %${oran * 100} kadarı` : 'kapalı'}`);
  return { oran };
}

/** The board that a has sell price would give, under the sent rules or else the published ones. Stores nothing. */
async function previewBoard(call: Call) {
  adminCaller(call);
  const { bazFiyat, kurallar = null } = await call.json();
  const satis =
    positiveNumber(bazFiyat) ?? refuseWith('GECERSIZ_ALAN', 'Geçerli bir has satış fiyatı gerekli');
  if (kurallar !== null && !kuralBicimliMi(kurallar)) refuseWith('GECERSIZ_GOVDE');
  const kural = kurallar ?? call.use(RuleBook).usable;
  const ham = { ...hasAt(satis), satis };
  const fault = kural && gecerlilik(kural, ham);
  if (fault) refuseWith('GECERSIZ_FIYAT', fault);
  return { prices: ownRows(kural, ham) };
}

export const routes: Routes = {
  'POST /api/admin/fiyat-onizle': previewBoard,
  [`GET ${SOURCE_PATH}`]: health,
  [`POST ${SOURCE_PATH}`]: switchSource,
  [`PUT ${THRESHOLD_PATH}`]: changeThreshold,
};
