import { readText } from '@/core/base/readers';
import { tarih } from '@/core/tv/band';
import { adminCaller } from '../accounts/callers';
import type { Call, Routes } from '../http/call';
import { Repeats } from '../http/repeats';
import { refuse } from '../http/reply';
import { Members } from '../members/members';
import type { JewelerRecord } from '../members/record';
import { Announcements } from './announcements';
import type { AnnouncementRecord } from './record';

function obstacle(writer: JewelerRecord | undefined) {
  if (!writer) return 'kayit';
  if (!writer.yetkiler.tvDuyuru) return 'yetki';
  if (writer.membershipStatus === 'inactive') return 'askida';
  return writer.active ? null : 'hesap';
}

/** A writer's standing is looked up at each read, so a revoked right shows at once. */
function adminView({ use }: Call, record: AnnouncementRecord) {
  if (record.olusturan === undefined) return record;
  const writer = use(Members).jewelers.get(record.olusturan);
  return {
    ...record,
    olusturanAd: writer?.name,
    olusturanYetkili: writer?.yetkiler.tvDuyuru === true,
    olusturanEngel: obstacle(writer),
  };
}

export const adminRoutes: Routes = {
  'GET /api/admin/announcements': (call) => {
    adminCaller(call);
    return {
      announcements: call
        .use(Announcements)
        .all.all()
        .reverse()
        .map((record) => adminView(call, record)),
    };
  },

  'POST /api/admin/announcements': async (call) => {
    adminCaller(call);
    const body = await call.json();
    const { title, content, audience, active, displayType, annType, endDate } = body;
    if (readText(title).trim() === '') refuse(400, 'Başlık gerekli.');
    const publish = () =>
      call.use(Announcements).publish({
        title: readText(title),
        content: readText(content),
        audience: audience === 'public' || audience === 'all' ? audience : 'jeweler',
        active: active !== false,
        displayType: displayType === 'list' ? 'list' : 'popup',
        annType: annType === 'uyari' ? 'uyari' : 'bilgi',
        endDate: tarih(endDate) || undefined,
      });
    return { announcement: call.use(Repeats).once(call, [call.token, body], publish) };
  },

  'PUT /api/admin/announcements/:id': async (call) => {
    adminCaller(call);
    const { active } = await call.json();
    const record = call.use(Announcements).all.get(call.params.id) ?? refuse(404, 'Duyuru bulunamadı');
    record.active = typeof active === 'boolean' ? active : refuse(400, 'Yayın durumu eksik.');
  },
};
