import { filledText, isRecord, kendi, positiveNumber, readRecord, sayiOku } from '@/core/base/readers';
import {
  herKod,
  kayitOzeti,
  kuralCoz,
  MAKAS_ADI,
  MAKAS_KODLARI,
  type MakasKurallari,
  type MakasSatiri,
} from '@/core/bill/closed-spreads';
import { farkVarMi } from '@/core/bill/closed-spreads-draft';
import { makasSiniri } from '@/core/bill/quick-settings';
import { type JewelerCaller, jewelerCaller, jewelerUser, refuseBeforeSetup } from '../accounts/callers';
import { logActivity } from '../activity/activity';
import type { Call } from '../http/call';
import { refuse } from '../http/reply';
import { Members } from '../members/members';
import type { JewelerRecord } from '../members/record';
import { Prices } from '../prices/prices';
import { CalculatorSettings } from './settings';
import type { SpreadsRecord } from './spreads';

export const SPREADS_PATH = '/api/kuyumcu/kapali-makas';

const NEVER_SAVED: SpreadsRecord = {
  acik: false,
  kurallar: herKod(() => ({ alis: 0, satis: 0 })),
  surum: 0,
  guncelleme: null,
};

function permitted<Caller extends JewelerCaller>(caller: Caller): Caller {
  const { jeweler, user } = caller;
  if (!jeweler.yetkiler.kapaliMakas) refuse(403, 'Mağazanın kapalı saat fiyatı yetkisi yok.', 'YETKI_YOK');
  if (user && !user.main && !user.perms.kapaliMakas)
    refuse(403, 'Kapalı saat fiyatı için iznin yok.', 'IZIN_YOK');
  if (user) refuseBeforeSetup(user);
  return caller;
}

function view({ use }: Call, jeweler: JewelerRecord) {
  const record = use(CalculatorSettings).spreads.get(jeweler.id) ?? NEVER_SAVED;
  const { board } = use(Prices);
  const { prices, updatedAt } = board.document();
  const onizleme = MAKAS_KODLARI.map((code): MakasSatiri => {
    const { sell, buy } = prices.find(({ id }) => id === code) ?? {};
    const kapanisSatis = positiveNumber(sayiOku(sell));
    const kapanisAlis = positiveNumber(sayiOku(buy));
    const sinir = { alis: makasSiniri(kapanisAlis ?? 0), satis: makasSiniri(kapanisSatis ?? 0) };
    const { alis, satis } = record.kurallar[code];
    return {
      code,
      ad: MAKAS_ADI[code],
      kapanisSatis,
      kapanisAlis,
      not: kapanisSatis && !kapanisAlis ? (filledText(buy) ?? 'Kuyumcunuza danışınız') : null,
      sinir,
      sinirli: (kapanisAlis !== null && -alis > sinir.alis) || (kapanisSatis !== null && satis > sinir.satis),
    };
  });
  const yayinDurumu = board.publication.durum;
  const listed = jeweler.active && !jeweler.rehberdeGizli;
  const tvNeden = use(Members).tierOf(jeweler) !== 'premium' ? 'paket' : listed ? null : 'gorunurluk';
  return {
    ...record,
    simdi: { yayinDurumu, uygulaniyor: record.acik && yayinDurumu === 'kapali' },
    tvPanosu: tvNeden === null,
    tvNeden,
    kapanis: { updatedAt },
    onizleme,
  };
}

/** The whole new set. A saved value that stays as it is passes, even above today's limit. */
function checkedRules(sent: unknown, saved: MakasKurallari, rows: MakasSatiri[]): MakasKurallari {
  if (!isRecord(sent) || Object.keys(sent).some((code) => !kendi(MAKAS_ADI, code)))
    refuse(400, 'Fark listesi geçersiz');
  const rules = herKod((code) => kuralCoz(sent[code]));
  for (const { code, ad, sinir, kapanisAlis, kapanisSatis } of rows)
    for (const side of ['alis', 'satis'] as const) {
      const name = `${ad} ${side === 'alis' ? 'alış' : 'satış'}`;
      const value = rules[code][side];
      if (value !== (readRecord(sent[code])[side] ?? 0))
        refuse(400, `${name} farkı tam lira olmalı ve yalnız makası açabilir`);
      if (value === 0 || value === saved[code][side]) continue;
      if ((side === 'alis' ? kapanisAlis : kapanisSatis) === null)
        refuse(400, `${name} fiyatı şu an yok — fark girilemez`, 'FIYAT_YOK');
      if (Math.abs(value) > sinir[side])
        refuse(400, `${name} farkı en çok ${sinir[side]} ₺ olabilir (%5)`, 'SINIR_ASILDI');
    }
  return rules;
}

async function saveSpreads(call: Call) {
  const { jeweler, user } = permitted(jewelerUser(call));
  const { acik, kurallar, _surum } = await call.json();
  const current = view(call, jeweler);
  if (_surum !== current.surum)
    refuse(
      409,
      'Bu arada mağazanın başka bir hesabı kaydetti; güncel ayar yüklendi. Değişikliğini yeniden yap.',
      'CAKISMA',
      current,
    );
  if (typeof acik !== 'boolean') refuse(400, 'Anahtarın durumu eksik');
  const rules = checkedRules(kurallar, current.kurallar, current.onizleme);
  if (acik && !farkVarMi(rules)) refuse(400, 'Açmak için en az bir üründe alış ya da satış farkı girin');
  const guncelleme = { zaman: new Date(call.now()).toISOString(), kim: user.username };
  const record = { acik, kurallar: rules, surum: current.surum + 1, guncelleme };
  call.use(CalculatorSettings).spreads.set(jeweler.id, record);
  logActivity(
    call,
    'kapali-makas',
    `${jeweler.name}: ${acik ? 'açık' : 'kapalı'} · ${kayitOzeti(record)?.metin}`,
  );
  return view(call, jeweler);
}

export const spreadRoutes = {
  [`GET ${SPREADS_PATH}`]: (call: Call) => view(call, permitted(jewelerCaller(call)).jeweler),
  [`PUT ${SPREADS_PATH}`]: saveSpreads,
};
