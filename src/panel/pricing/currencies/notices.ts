// What the editor says before it writes, or in place of it.
import { steadyNow } from '@/core/base/steady-clock';
import { ESKI_ESIK_MS } from '@/core/rates/document';
import { bildir } from '@/panel/kit/dialogs';

export const onceKaydedin = (ad: string) =>
  bildir(
    'Önce kaydedin',
    `${ad} satırında kaydedilmemiş değişiklik var. Fiyatlama biçimini değiştirmeden önce kaydedin ya da "Kayıtlı değerlere dön"e basın.`,
  );

/** Rates are typed, or confirmed, for their moment. A question may have stood open over night. */
export function answeredInTime(asked: number): boolean {
  if (steadyNow() - asked < ESKI_ESIK_MS) return true;
  bildir(
    'Kaydedilmedi',
    'Bu soru uzun süre açık kaldı; piyasa bu arada değişmiş olabilir. Fiyatları kontrol edip yeniden kaydedin.',
  );
  return false;
}
