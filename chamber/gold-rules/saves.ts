// Preview, save and undo. Nothing waits between reading the body and storing, so of two saves on one version one wins.

import { esit } from '@/core/base/equal';
import { type PlainRecord, positiveNumber, readRecord } from '@/core/base/readers';
import { buyukler, cokBuyukler, gecerlilik, oranlar } from '@/core/gold/checks';
import { hesapTablosu } from '@/core/gold/pricing';
import { KAYNAK_ADIMLARI, MILYEMLI } from '@/core/gold/products';
import type { OnizlemeYaniti } from '@/core/gold/replies/saving';
import { kuyumcuYuvarlaHatasi, yuvarlaSecenekleri } from '@/core/gold/rounding-steps';
import { kuralBicimliMi, kuralEsit } from '@/core/gold/rule-set';
import type { FiyatKurali, HasCifti } from '@/core/gold/types';
import { logActivity } from '../activity/activity';
import { RuleBook, UNDO_MS } from '../gold/book';
import { hasDistance } from '../gold/has';
import { type Editor, namesOf } from '../gold/records';
import { refuseWith, SAVE_REFUSALS } from '../gold/refusals';
import { PriceSource } from '../gold/source';
import type { Call } from '../http/call';
import { iso, refuse } from '../http/reply';
import { Prices } from '../prices/prices';
import { GoldRules } from './rules';

const NOTE_MAX = 120;
/** How far the has on the editor's screen may be from the chamber's. */
const HAS_TOLERANCE = 0.05;

function readDraft(body: PlainRecord): { kural: FiyatKurali; ham: HasCifti } {
  const { kural } = body;
  const alis = positiveNumber(readRecord(body.ham).alis);
  const satis = positiveNumber(readRecord(body.ham).satis);
  if (!kuralBicimliMi(kural)) refuseWith('GECERSIZ_GOVDE');
  if (!alis || !satis) refuseWith('GECERSIZ_GOVDE', 'Has fiyatı eksik.');
  return { kural, ham: { alis, satis } };
}

function checkFields({ kaynakAdim, sabit, not14, u }: FiyatKurali, published: FiyatKurali) {
  const spreads = [sabit.a24, sabit.s24, sabit.s22, sabit.s14, ...MILYEMLI.map((id) => u[id].fark)];
  if (spreads.some((spread) => spread < 0)) refuseWith('GECERSIZ_ALAN', 'Farklar eksi olamaz.');
  if (!KAYNAK_ADIMLARI.includes(kaynakAdim))
    refuseWith('GECERSIZ_ALAN', 'Has yuvarlaması 1, 5 ya da 10 olabilir.');
  const odd = MILYEMLI.filter(
    (id) => !yuvarlaSecenekleri('super', id, null, published.u[id].adim).includes(u[id].adim),
  );
  if (odd.length > 0) refuseWith('GECERSIZ_ALAN', `${namesOf(odd)}: bu yuvarlama seçilemez.`);
  if (not14.length > NOTE_MAX)
    refuseWith('GECERSIZ_ALAN', `14 Ayar alış yazısı en çok ${NOTE_MAX} karakter olabilir.`);
}

function publishedRules(book: RuleBook): FiyatKurali {
  if (book.usable) return book.usable;
  return refuseWith('GECIS_YOK', book.kural ? 'Kayıtlı kural geçersiz; ayar yapılamaz.' : undefined);
}

/** The published rules, when they and the source are still those that the editor saw. */
function rulesAsSeen({ use }: Call, body: PlainRecord): FiyatKurali {
  const published = publishedRules(use(RuleBook));
  // The source first: a switch may bring a new version with it, and is the greater news.
  if (body.beklenenMod !== use(PriceSource).mod) refuseWith('MOD_DEGISTI');
  if (body._surum !== use(RuleBook).surum) refuseWith('SURUM_DEGISTI');
  return published;
}

/** The products that a jeweler takes over 20 % from the day's start. What the admin left there is not held against him. */
function dailyLimit(book: RuleBook, editor: Editor, kural: FiyatKurali, ham: HasCifti) {
  const { dayStart, kural: published } = book;
  if (editor.tur !== 'kuyumcu' || !dayStart || !published) return { asim: [], metin: null };
  const sofar = oranlar(dayStart, published, ham);
  const then = oranlar(dayStart, kural, ham);
  const asim = cokBuyukler(dayStart, kural, ham).filter((id) => then[id] > sofar[id]);
  return { asim, metin: asim.length > 0 ? `${namesOf(asim)}: ${SAVE_REFUSALS.GUNLUK_SINIR[1]}` : null };
}

function checkJewelerLimits(book: RuleBook, editor: Editor, kural: FiyatKurali, ham: HasCifti) {
  const rounding = editor.tur === 'kuyumcu' && kuyumcuYuvarlaHatasi(publishedRules(book), kural);
  if (rounding) refuseWith('GECERSIZ_YUVARLA', rounding);
  const { metin } = dailyLimit(book, editor, kural, ham);
  if (metin) refuseWith('GUNLUK_SINIR', metin);
}

function checkPrices(kural: FiyatKurali, ham: HasCifti) {
  const fault = gecerlilik(kural, ham);
  if (fault) refuseWith('GECERSIZ_FIYAT', fault);
}

export function preview({ use }: Call, body: PlainRecord, editor: Editor): OnizlemeYaniti {
  const { book, previewOff } = use(GoldRules);
  const { kural, ham } = readDraft(body);
  checkFields(kural, publishedRules(book));
  const tablo = hesapTablosu(kural, ham);
  if (previewOff) tablo.ceyrek.satis = (tablo.ceyrek.satis ?? 0) + 1;
  return { tablo, gunlukSinir: dailyLimit(book, editor, kural, ham) };
}

export function save(call: Call, body: PlainRecord, editor: Editor) {
  const rules = call.use(GoldRules);
  const source = call.use(PriceSource);
  const { book } = rules;
  const { kural, ham: seen } = readDraft(body);
  const published = rulesAsSeen(call, body);
  checkFields(kural, published);
  const ham = source.hasFor(kural) ?? refuseWith('KAYNAK_YOK');
  if (hasDistance(ham, seen) > HAS_TOLERANCE) refuseWith('KAYNAK_TUTARSIZ');

  const { mod, piyasaAcik } = source;
  const isStopped = call.use(Prices).board.publication.durum === 'durduruldu';
  const sonuc = mod === 'oda' ? 'yedek' : piyasaAcik && !isStopped ? 'yayinda' : 'piyasa-kapali';
  const outcome = () => ({ kural: book.kural, _surum: book.surum, mod, piyasaAcik, sonuc });
  if (kuralEsit(published, kural)) return { ...outcome(), degisiklikYok: true };

  checkPrices(kural, ham);
  const tooLarge = cokBuyukler(published, kural, ham);
  if (tooLarge.length > 0) refuseWith('COK_BUYUK', `${namesOf(tooLarge)}: ${SAVE_REFUSALS.COK_BUYUK[1]}`);
  checkJewelerLimits(book, editor, kural, ham);
  const confirmed: unknown[] = Array.isArray(body.buyukOnay) ? body.buyukOnay : [];
  const urunler = buyukler(published, kural, ham).filter((id) => !confirmed.includes(id));
  if (urunler.length > 0)
    refuseWith('ONAY_GEREKLI', `${namesOf(urunler)}: ${SAVE_REFUSALS.ONAY_GEREKLI[1]}`, { urunler });

  const { id, zaman, ozet = [] } = rules.change(kural, { tur: 'elle', kim: editor });
  logActivity(call, 'fiyat-kural', ozet.join(' · '));
  return { ...outcome(), kayit: { id, zaman: iso(zaman), geriAlSon: iso(zaman + UNDO_MS) } };
}

export function undo(call: Call, body: PlainRecord, editor: Editor) {
  const rules = call.use(GoldRules);
  const { book } = rules;
  rulesAsSeen(call, body);
  const record =
    book.records.find(({ id }) => id === body.id) ?? refuse(404, 'Kayıt bulunamadı.', 'KAYIT_YOK');
  const obstacle = book.undoObstacle(record);
  const kural = book.previous;
  if (obstacle || !kural) refuse(409, obstacle ?? 'Önceki liste bulunamadı.', 'GERI_ALINAMAZ');
  const ham = call.use(PriceSource).hasFor(kural) ?? refuseWith('KAYNAK_YOK');
  checkPrices(kural, ham);
  // One's own slip can always be taken back, even to a step that only the admin could have chosen.
  if (!esit(record.kim, editor)) checkJewelerLimits(book, editor, kural, ham);

  const { ozet = [] } = rules.change(kural, { tur: 'geri-al', kim: editor });
  logActivity(call, 'fiyat-kural', ['Geri alındı', ...ozet].join(' · '));
  return { kural: book.kural, _surum: book.surum };
}
