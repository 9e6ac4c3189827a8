import { finiteNumber, isRecord, readRecord } from '@/core/base/readers';
import { ikramHanesi } from '@/core/bill/amounts';
import { hesapAyarCoz, MILYEM_ALT, MILYEM_UST } from '@/core/bill/quick-settings';
import { adminCaller } from '../accounts/callers';
import { logActivity } from '../activity/activity';
import type { Call } from '../http/call';
import { refuse } from '../http/reply';
import { CalculatorSettings } from './settings';

export const TREATS_PATH = '/api/admin/hesap-ayarlari';

const isAmount = (code: string, value: unknown) =>
  finiteNumber(value) !== null && Number(Number(value).toFixed(ikramHanesi(code))) === value;

async function saveTreats(call: Call) {
  const { username } = adminCaller(call);
  const { ikram, ondortAlisMilyem, _surum } = await call.json();
  const settings = call.use(CalculatorSettings);
  if (_surum !== settings.treats.surum)
    refuse(
      409,
      'Bu arada başka bir yönetici kaydetti; güncel ayar yüklendi. Değişikliğini yeniden yap.',
      'CAKISMA',
      settings.chamberView(),
    );
  if (!isRecord(ikram)) refuse(400, 'İkram listesi eksik');
  for (const [code, cells] of Object.entries(ikram)) {
    const { satis, alis } = readRecord(cells);
    if (!isAmount(code, satis) || !isAmount(code, alis)) refuse(400, 'İkram tutarı geçersiz');
  }
  const milyem = finiteNumber(ondortAlisMilyem);
  if (ondortAlisMilyem !== null && (milyem === null || milyem < MILYEM_ALT || milyem > MILYEM_UST))
    refuse(400, 'Milyem 0,300 ile 0,700 arası olmalı');
  settings.treats = {
    ikram: hesapAyarCoz({ ikram }).ikram,
    ondortAlisMilyem: milyem,
    surum: settings.treats.surum + 1,
    sonDegisiklik: { ad: username, at: new Date(call.now()).toISOString() },
  };
  const count = Object.keys(settings.treats.ikram).length;
  const fineness = milyem === null ? 'kapalı' : String(milyem).replace('.', ',');
  logActivity(call, 'hesap-ayar', `${count} üründe ikram · 14 ayar alış ${fineness}`);
  return settings.chamberView();
}

export const treatRoutes = {
  [`GET ${TREATS_PATH}`]: (call: Call) => {
    adminCaller(call);
    return call.use(CalculatorSettings).chamberView();
  },
  [`PUT ${TREATS_PATH}`]: saveTreats,
};
