// Reading and changing how the currencies are priced. A save is judged code by code, and taken whole or not at all.
import { finiteNumber, isRecord, type PlainRecord, readRecord } from '@/core/base/readers';
import type { Kim } from '@/core/rates/currencies';
import { DOVIZ_KUR_KODLARI, dovizKuruMu } from '@/core/rates/format';
import { elleDenetle, elleUyariMetni, hamSaglam } from '@/core/rates/manual';
import {
  adimNormal,
  adimYazi,
  aralikSorunu,
  ayniKur,
  ciftYaz,
  farkSiniri,
  type KurCifti,
  round3,
} from '@/core/rates/spreads';
import { logActivity } from '../activity/activity';
import type { Call } from '../http/call';
import { refuse } from '../http/reply';
import { byCode, type Pricing, RateBoard } from './board';

const short = (code: string) => code.slice(0, 3);
const invalid = (code: string, text: string) => refuse(400, `${short(code)}: ${text}`);

export function rateRecord({ use }: Call, kim: Kim): PlainRecord {
  const board = use(RateBoard);
  const each = <T>(value: (pricing: Pricing, code: string) => T | null | undefined) =>
    byCode(DOVIZ_KUR_KODLARI, (code) => value(board.pricing(code), code));
  return {
    fark: each(({ fark }) => fark),
    ...(!board.noRounding && { yuvarla: each(({ adim }) => adim) }),
    ...(!board.olderServer && {
      kip: each(({ kip }) => kip),
      elle: each(({ elle }, code) => elle && { ...elle.kur, ...board.manualAge(code), kim: elle.kim }),
    }),
    ham: board.noProvider ? null : each((_, code) => board.provider(code)),
    yayinda: each((_, code) => board.published(code)),
    ...(kim.tur === 'kuyumcu' && { kodlar: board.jewelerCodes }),
    updatedAt: board.updatedAt,
    sonDegisiklik: board.lastChange,
    kodSon: each(({ son }) => son),
  };
}

function readPair(code: string, value: unknown): KurCifti {
  const side = (x: unknown) => finiteNumber(x) ?? invalid(code, 'Alış ve satış sayı olmalı.');
  return { alis: side(readRecord(value).alis), satis: side(readRecord(value).satis) };
}

function clash(call: Call, kim: Kim, cakisan: string[]): never {
  const text = `${cakisan.map(short).join(', ')} siz düzenlerken değiştirildi. Güncel hâline bakıp yeniden deneyin.`;
  refuse(409, text, 'CAKISMA', { ...rateRecord(call, kim), cakisan });
}

/** Refuses a manual rate that is wrong, and gives the questions about one that is only odd. */
function questionsOn(board: RateBoard, code: string, kur: KurCifti) {
  const [onceki, ham] = [board.pricing(code).elle?.kur, board.provider(code)];
  const { ret, onay } = elleDenetle(kur, onceki, ham);
  if (ret) invalid(code, ret);
  return onay.map((uyari) => ({
    kod: `${code}:${uyari.neden}`,
    metin: `${short(code)}: ${elleUyariMetni(uyari, kur, onceki, ham)}.`,
  }));
}

function requireConfirmed(questions: { kod: string; metin: string }[], onay: unknown) {
  const open = questions.filter(({ kod }) => !(Array.isArray(onay) && onay.includes(kod)));
  if (open.length === 0) return;
  const onaylar = [...new Set(open.map(({ kod }) => kod))].map((kod) => ({ kod }));
  refuse(409, open.map(({ metin }) => metin).join('\n'), 'ONAY_GEREKLI', { onaylar });
}

function write(call: Call, kim: Kim, code: string, fields: Partial<Pricing>) {
  const board = call.use(RateBoard);
  board.lastChange = { ...kim, at: new Date(call.now()).toISOString() };
  board.store(code, { ...fields, son: board.lastChange });
}

/** What a save asks of one currency; null when it leaves that one as it found it. */
function readChange(board: RateBoard, body: PlainRecord, code: string) {
  const stored = board.pricing(code);
  const sent = (field: string) => readRecord(body[field])[code];
  const base = (field: string) => readRecord(readRecord(body.baz)[field])[code];

  const baseFark = base('fark') === undefined ? { alis: 0, satis: 0 } : readPair(code, base('fark'));
  const typed = sent('fark') === undefined ? baseFark : readPair(code, sent('fark'));
  const fark = { alis: round3(typed.alis), satis: round3(typed.satis) };
  const step = sent('yuvarla');
  if (step !== undefined && step !== adimNormal(step)) invalid(code, 'Yuvarlama adımı geçersiz.');
  const baseStep = step === undefined ? stored.adim : adimNormal(base('yuvarla'));
  const adim = step === undefined ? stored.adim : adimNormal(step);
  const elle = sent('elle') === undefined || sent('elle') === null ? null : readPair(code, sent('elle'));

  const newSpread = !ayniKur(fark, baseFark);
  const live = newSpread || adim !== baseStep;
  const renews =
    sent('elle') === undefined && Array.isArray(body.elleTazele) && body.elleTazele.includes(code);
  const manual = renews || sent('elle') !== undefined;
  if (!live && !manual) return null;

  const baseElle = isRecord(base('elle')) ? readPair(code, base('elle')) : null;
  const clashes =
    !ayniKur(stored.fark, baseFark) ||
    stored.adim !== baseStep ||
    (base('kip') !== undefined && base('kip') !== stored.kip) ||
    (manual && !ayniKur(stored.elle?.kur ?? null, baseElle));
  return { code, stored, fark, adim, elle, newSpread, live, manual, renews, clashes };
}

export function saveRates(call: Call, kim: Kim, body: PlainRecord): PlainRecord {
  const board = call.use(RateBoard);
  if (!isRecord(body.fark) || !isRecord(body.baz)) refuse(400, 'Fark ve baz değerleri gerekli.');
  const named = [body.fark, body.yuvarla, body.elle].flatMap((map) => Object.keys(readRecord(map)));
  if (!named.every(dovizKuruMu)) refuse(400, 'Bu kur buradan ayarlanamaz.');

  const changes = DOVIZ_KUR_KODLARI.flatMap((code) => readChange(board, body, code) ?? []);
  const barred = changes.find(({ code }) => kim.tur === 'kuyumcu' && !board.jewelerCodes.includes(code));
  if (barred) refuse(403, `${short(barred.code)} kurunu değiştirme yetkiniz yok.`, 'YETKI_YOK');
  const cakisan = changes.filter(({ clashes }) => clashes).map(({ code }) => code);
  if (cakisan.length > 0) clash(call, kim, cakisan);

  const questions = changes.flatMap(({ code, stored, fark, adim, elle, newSpread, live, manual, renews }) => {
    const ham = board.provider(code);
    const strict = kim.tur === 'kuyumcu' && newSpread;
    const problem = live && (farkSiniri(ham, fark, strict) ?? aralikSorunu(ham, fark, adim, true));
    if (problem) invalid(code, problem.mesaj);
    if (manual && stored.kip !== 'elle') invalid(code, 'Bu kur elle fiyatlı değil.');
    if (renews && !stored.elle) invalid(code, 'Onaylanacak elle fiyat yok.');
    return elle ? questionsOn(board, code, elle) : [];
  });
  requireConfirmed(questions, body.onay);

  for (const { code, stored, fark, adim, elle, live, manual, renews } of changes) {
    if (live) {
      write(call, kim, code, { fark, adim });
      logActivity(call, 'doviz-fark', `${short(code)}: fark ${ciftYaz(fark)} · yuvarlama ${adimYazi(adim)}`);
    }
    if (!manual) continue;
    const at = call.now();
    write(call, kim, code, {
      elle: renews ? stored.elle && { ...stored.elle, at } : elle && { kur: elle, at, kim },
    });
    const detail = renews ? 'aynen onaylandı' : elle ? ciftYaz(elle) : 'kaldırıldı';
    logActivity(call, 'doviz-elle', `${short(code)}: ${detail}`);
  }
  return rateRecord(call, kim);
}

export function switchMode(call: Call, kim: Kim, body: PlainRecord): PlainRecord {
  const board = call.use(RateBoard);
  const { kod: code, kip } = body;
  if (board.olderServer) refuse(404, 'Bulunamadı');
  if (!dovizKuruMu(code)) refuse(400, 'Bu kur buradan ayarlanamaz.');
  if (kip !== 'canli' && kip !== 'elle') refuse(400, 'Fiyatlama biçimi geçersiz.');
  const current = board.pricing(code).kip;
  if (readRecord(body.baz).kip !== current) clash(call, kim, [code]);
  if (kip === current) return rateRecord(call, kim);

  let kur: KurCifti | null = null;
  if (kip === 'canli') {
    if (!hamSaglam(board.provider(code)))
      invalid(code, 'Piyasa verisi yok ya da tutarsız; canlıya alınamaz.');
  } else if (body.elle) {
    kur = readPair(code, body.elle);
    requireConfirmed(questionsOn(board, code, kur), body.onay);
  } else if (!board.fillsNothing) kur = board.published(code);

  write(call, kim, code, { kip, elle: kur && { kur, at: call.now(), kim } });
  logActivity(call, 'doviz-kip', `${short(code)}: ${kip === 'elle' ? 'elle fiyat' : 'canlı + fark'}`);
  return rateRecord(call, kim);
}
