import type { PlainRecord } from '@/core/base/readers';
import { logActivity } from '../activity/activity';
import { adminEditor, type Gate, jewelerEditor } from '../gold/editors';
import type { Editor } from '../gold/records';
import { refuseWith } from '../gold/refusals';
import { PriceSource } from '../gold/source';
import type { Call, Routes } from '../http/call';
import { refuse } from '../http/reply';
import { GoldRules } from './rules';
import { preview, save, undo } from './saves';
import { historyView, statusView } from './views';

export const ADMIN_PATH = '/api/admin/altin-ayar';
export const JEWELER_PATH = '/api/jeweler/altin-ayar';

function toolRoutes(base: `/${string}`, gate: Gate): Routes {
  const get = (view: (call: Call) => object) => (call: Call) => {
    gate(call, 'read');
    return view(call);
  };
  const post =
    (access: 'read' | 'write', act: (call: Call, body: PlainRecord, editor: Editor) => object) =>
    async (call: Call) => {
      const editor = gate(call, access);
      return act(call, await call.json(), editor);
    };
  return {
    [`GET ${base}`]: get(statusView),
    [`GET ${base}/gecmis`]: get(historyView),
    [`POST ${base}/onizle`]: post('read', preview),
    [`POST ${base}`]: post('write', save),
    [`POST ${base}/geri-al`]: post('write', undo),
  };
}

async function migration(call: Call) {
  const editor = adminEditor(call);
  const { islem } = await call.json();
  const rules = call.use(GoldRules);
  const { mod, has, chamberList } = call.use(PriceSource);
  if (islem !== 'yap' && islem !== 'geri-al') refuseWith('GECERSIZ_GOVDE', 'İşlem geçersiz.');
  if (!rules.mayMigrate) refuseWith('YETKI_YOK', 'Geçiş sunucuda kapalı.');
  if (mod !== 'oda') refuseWith('MOD_DEGISTI', 'Geçiş yalnız Oda kaynağı yayındayken yapılır.');
  if (islem === 'geri-al') {
    if (!rules.book.kural) refuseWith('GECIS_YOK');
    rules.revertMigration(editor);
  } else {
    if (rules.book.kural) refuse(409, 'Yeni düzene zaten geçildi.', 'GECIS_YAPILDI');
    if (!chamberList.isArriving) refuseWith('KAYNAK_YOK', 'Oda listesi gelmiyor; geçiş yapılamaz.');
    rules.migrate(editor, has.ham ?? refuseWith('KAYNAK_YOK'));
  }
  logActivity(call, 'fiyat-kural', islem === 'yap' ? 'Yeni düzene geçildi' : 'Eski kurallara dönüldü');
  return { _surum: rules.book.surum };
}

export const routes: Routes = {
  ...toolRoutes(ADMIN_PATH, adminEditor),
  ...toolRoutes(JEWELER_PATH, jewelerEditor),
  [`POST ${ADMIN_PATH}/gecis`]: migration,
};
