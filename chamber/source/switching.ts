// The switch of the publishing source, and the questions that the admin must have answered for it.

import { type PlainRecord, positiveNumber, readText } from '@/core/base/readers';
import { gecerlilik } from '@/core/gold/checks';
import { modOku } from '@/core/gold/replies/parts';
import type { KaynakGecisYaniti } from '@/core/gold/replies/source';
import { ondalik } from '@/core/gold/texts';
import { manualError } from '@/core/gold/typed-has';
import type { FiyatTablosu, HasCifti } from '@/core/gold/types';
import { logActivity } from '../activity/activity';
import { RuleBook } from '../gold/book';
import { adminEditor } from '../gold/editors';
import { hasDistance, toKurus } from '../gold/has';
import { changedPrices, namesOf } from '../gold/records';
import { refuseWith } from '../gold/refusals';
import { ownRows, PriceSource, SOURCE_NAMES } from '../gold/source';
import { GoldRules } from '../gold-rules/rules';
import type { Call } from '../http/call';
import { Prices } from '../prices/prices';
import { tableOf } from '../prices/tables';
import { differences, switchPreview } from './preview';

/** A typed has further than this from the live one is probably a slip. */
const MANUAL_TOLERANCE = 0.03;
const REASON_MAX = 200;

function typedHas({ use }: Call, body: PlainRecord): HasCifti {
  const satis = toKurus(positiveNumber(body.bazFiyat) ?? 0);
  const alis = toKurus(positiveNumber(body.hasAlis) ?? 0);
  const ham = { alis, satis };
  const error = manualError(ham);
  if (error) refuseWith('GECERSIZ_ALAN', error);
  const { usable } = use(RuleBook);
  const fault = usable && gecerlilik(usable, ham);
  if (fault) refuseWith('GECERSIZ_FIYAT', fault);
  if (body.farkOnay === true) return ham;
  const live = use(PriceSource).has.ham ?? refuseWith('MANUEL_ONAY');
  const distance = hasDistance(live, ham);
  if (distance > MANUAL_TOLERANCE)
    refuseWith(
      'MANUEL_ONAY',
      `Girdiğiniz has (${ondalik(satis, 2)} ₺), canlı fiyattan (${ondalik(live.satis, 2)} ₺) %${ondalik(distance * 100, 1)} farklı.`,
    );
  return ham;
}

function freshOwnHas({ has }: PriceSource): HasCifti {
  if (has.hamEsikli && !has.isSilent) return has.hamEsikli;
  return refuseWith('KAYNAK_YOK', 'Kendi kaynağımızdan 15 dakikadır veri gelmiyor; geçiş yapılamaz.');
}

function checkLargeMoves(before: FiyatTablosu, after: FiyatTablosu, body: PlainRecord) {
  const large = differences(before, after).flatMap(({ id, buyuk }) => (buyuk ? id : []));
  if (large.length > 0 && body.buyukOnay !== true)
    refuseWith('BUYUK_FARK', `Bu geçişle şu fiyatlar %5’ten fazla değişecek: ${namesOf(large)}.`);
}

function warningAfterSwitch({ use }: Call): string | undefined {
  const { mod, chamberList } = use(PriceSource);
  const { durum } = use(Prices).board.publication;
  if (durum === 'durduruldu') return 'Fiyat yayını durdurulmuş; yeni fiyatlar yayın açılınca görünür.';
  if (durum === 'kapali') return 'Piyasa kapalı; canlı fiyatlar piyasa açılınca görünür.';
  if (mod === 'oda')
    return chamberList.isArriving ? undefined : 'Oda listesi gelmiyor; son gelen liste yayında.';
  return use(RuleBook).usable
    ? undefined
    : 'Kullanılabilir fiyat kuralı yok; liste eski kurallarla hesaplanıyor.';
}

export async function switchSource(call: Call): Promise<KaynakGecisYaniti> {
  const kim = adminEditor(call);
  const body = await call.json();
  const source = call.use(PriceSource);
  const book = call.use(RuleBook);
  const { mod: once, onAir } = source;
  const mod = modOku(body.mod) ?? refuseWith('GECERSIZ_GOVDE', 'Kaynak geçersiz.');
  // A request that comes twice switches once; a typed has may be typed anew.
  if (mod === once && mod !== 'manuel') return { mod };

  const ham = mod === 'manuel' ? typedHas(call, body) : mod === 'kendi' ? freshOwnHas(source) : null;
  const preview = mod === 'kendi' ? switchPreview(call) : null;
  const own = ham && ownRows(book.usable, ham);
  const after = preview?.liste ?? (ham ? own && tableOf(own) : source.chamberList.table);
  if (!after || Object.values(after).some(({ satis }) => !positiveNumber(satis)))
    return refuseWith('GECERSIZ_FIYAT', 'Bu kaynakla geçersiz bir fiyat çıkıyor.');
  if (preview) {
    const isAccepted = body.farkOnayKendi === true && body.farkOnayImza === preview.farkImza;
    if (preview.farklar.length > 0 && !isAccepted) refuseWith('GECIS_FARK', undefined, { ...preview });
    call.use(GoldRules).equaliseFor(kim);
  } else checkLargeMoves(onAir, after, body);

  const gerekce = readText(body.gerekce).trim().slice(0, REASON_MAX);
  const degisenler = changedPrices(onAir, after);
  book.note({ tur: 'kaynak', kim, mod: once, kaynak: { once, sonra: mod, gerekce }, degisenler });
  source.putOnAir(mod, ham);
  const way = `${SOURCE_NAMES[once]} → ${SOURCE_NAMES[mod]}`;
  logActivity(call, 'fiyat-kaynak', gerekce ? `${way} · ${gerekce}` : way);
  return { mod, uyari: warningAfterSwitch(call), ...(preview && { gecisOnizleme: preview }) };
}
