import { adminCaller, jewelerCaller, refuseBeforeSetup } from '../accounts/callers';
import type { Call } from '../http/call';
import type { Editor } from './records';
import { refuseWith } from './refusals';

/** Says who calls, or refuses. */
export type Gate = (call: Call, access: 'read' | 'write') => Editor;

export function adminEditor(call: Call): Editor {
  const { id, username } = adminCaller(call);
  return { ad: username, tur: 'yonetici', id };
}

/** The main account of a shop with the permission; the admin by proxy may only look. */
export const jewelerEditor: Gate = (call, access) => {
  const { jeweler, user } = jewelerCaller(call);
  if (!jeweler.yetkiler.altinFiyat) refuseWith('YETKI_YOK');
  if (user && !user.main) refuseWith('YETKI_YOK', 'Altın fiyatlarını yalnız ana hesap ayarlayabilir.');
  if (!user && access === 'write') refuseWith('YETKI_YOK', 'Vekaleten altın fiyatı değiştirilemez.');
  if (user) refuseBeforeSetup(user);
  return { ad: jeweler.name, tur: 'kuyumcu', id: user?.id };
};
