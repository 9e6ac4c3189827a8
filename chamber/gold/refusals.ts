import type { PlainRecord } from '@/core/base/readers';
import type { Fault } from '../http/faults';
import { refuse } from '../http/reply';

/** The codes that the tool branches on, each with its status and its usual words. */
export const SAVE_REFUSALS = {
  YETKI_YOK: [403, 'Altın fiyatlarını ayarlama yetkiniz yok.'],
  GECERSIZ_GOVDE: [400, 'Fiyat kuralı eksik ya da bozuk.'],
  GECERSIZ_ALAN: [400, 'Kuralda geçersiz bir değer var.'],
  GECIS_YOK: [409, 'Fiyat kuralları henüz yeni düzene geçmedi.'],
  KAYNAK_YOK: [409, 'Has fiyatı okunamıyor; ayar yapılamaz.'],
  SURUM_DEGISTI: [409, 'Liste bu arada değişti.'],
  MOD_DEGISTI: [409, 'Yayındaki kaynak bu arada değişti.'],
  KAYNAK_TUTARSIZ: [409, 'Ekrandaki has fiyatı güncel fiyattan çok uzak; yeniden bakın.'],
  GECERSIZ_FIYAT: [400, 'Bu kuralla geçersiz bir fiyat çıkıyor.'],
  COK_BUYUK: [400, 'Fiyat tek seferde %20’den fazla değişemez.'],
  GECERSIZ_YUVARLA: [400, 'Bu yuvarlama için yönetimle görüşün.'],
  GUNLUK_SINIR: [400, 'Bugün en çok %20 değişiklik yapabilirsiniz; daha fazlası için yönetimle görüşün.'],
  GUNLUK_KAYIT_SINIRI: [400, 'Bugünkü kayıt sınırına ulaştınız; yönetimle görüşün.'],
  ONAY_GEREKLI: [409, '%1’den büyük değişiklikler onay bekliyor.'],
} as const;

export const SWITCH_REFUSALS = {
  MANUEL_ONAY: [409, 'Canlı has fiyatı yok; girdiğiniz fiyat karşılaştırılamıyor.'],
  GECIS_FARK: [409, 'Kendi kaynağımıza geçince müşterinin gördüğü fiyat değişecek.'],
  BUYUK_FARK: [409, 'Bu geçişle fiyatlar %5’ten fazla değişecek.'],
} as const;

const REFUSALS = { ...SAVE_REFUSALS, ...SWITCH_REFUSALS };

export function refuseWith(code: keyof typeof REFUSALS, message?: string, extra?: PlainRecord): never {
  const [status, usual] = REFUSALS[code];
  refuse(status, message ?? usual, code, extra);
}

/** The same refusals on demand, for the control page. */
export const refusalFaults = (refusals: Record<string, readonly [number, string]>): [string, Fault][] =>
  Object.entries(refusals).map(([kod, [durum, mesaj]]) => [kod, { tur: 'durum', durum, mesaj, kod }]);
