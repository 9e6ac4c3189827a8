// A jeweler's own announcements for the TV band: the same records as the admin's, with plain texts.
import { type PlainRecord, readText } from '@/core/base/readers';
import { gunMu } from '@/core/text/days';
import { duzMetin } from '@/core/text/server-text';
import { sunucuBicimi } from '@/core/tv/band';
import { aktifSiniriDolu, TV_AKTIF_EN_COK, type TvDuyurusu, tvDuzMetin, tvTaslakHatasi } from '@/core/tv/tv';
import { jewelerCaller, ownerCaller, refuseBeforeSetup } from '../accounts/callers';
import { logActivity } from '../activity/activity';
import type { Call, Routes } from '../http/call';
import { Repeats } from '../http/repeats';
import { refuse } from '../http/reply';
import { Announcements } from './announcements';
import type { AnnouncementRecord } from './record';

const writerView = (record: AnnouncementRecord): TvDuyurusu => ({
  id: record.id,
  baslik: duzMetin(record.title),
  metin: duzMetin(record.content),
  baslangic: record.startDate ?? '',
  bitis: record.endDate ?? '',
  aktif: record.active,
  olusturma: record.createdAt,
  guncelleme: record.updatedAt ?? null,
});

/** The calling shop's number. A proxy may only read. */
function shopOf(call: Call, { writes = true } = {}): number {
  const { jeweler, user } = writes ? ownerCaller(call) : jewelerCaller(call);
  if (user && !user.main) refuse(403, 'Bu işlemi yalnız ana hesap yapabilir.', 'ANA_HESAP_GEREKLI');
  if (!jeweler.yetkiler.tvDuyuru) refuse(403, 'TV duyurusu yetkin yok.', 'YETKI_YOK');
  if (user) refuseBeforeSetup(user);
  return jeweler.id;
}

const listOf = ({ use }: Call, shop: number) =>
  use(Announcements)
    .all.filter(({ olusturan }) => olusturan === shop)
    .map(writerView);

function recordOf({ use, params }: Call, shop: number) {
  const record = use(Announcements).all.get(params.id);
  return record?.olusturan === shop ? record : refuse(404, 'TV duyurusu bulunamadı');
}

const dayOf = (value: unknown) => (gunMu(value) ? value : '');

function checkedFields(call: Call, shop: number, body: PlainRecord, id: number | null) {
  const draft = {
    baslik: tvDuzMetin(readText(body.baslik)),
    metin: tvDuzMetin(readText(body.metin)),
    baslangic: dayOf(body.baslangic),
    bitis: dayOf(body.bitis),
    aktif: body.aktif !== false,
  };
  const fault = tvTaslakHatasi(draft, listOf(call, shop), id, call.now());
  if (fault) refuse(400, fault);
  return {
    title: draft.baslik,
    content: draft.metin,
    startDate: draft.baslangic,
    endDate: draft.bitis,
    active: draft.aktif,
  };
}

function logged(call: Call, what: string, record: AnnouncementRecord) {
  const duyuru = writerView(record);
  logActivity(call, 'tv-duyuru', `${what}: ${duyuru.baslik}`);
  return { duyuru };
}

export const tvRoutes: Routes = {
  'GET /api/jeweler/tv-duyurular': (call) => ({
    duyurular: listOf(call, shopOf(call, { writes: false })).reverse(),
  }),

  'POST /api/jeweler/tv-duyurular': async (call) => {
    const shop = shopOf(call);
    const body = await call.json();
    return call.use(Repeats).once(call, [call.token, body], () => {
      const fields = checkedFields(call, shop, body, null);
      const record = call
        .use(Announcements)
        .publish({ ...fields, audience: 'public', displayType: 'list', kanal: 'tv', olusturan: shop });
      return logged(call, 'Eklendi', record);
    });
  },

  'PUT /api/jeweler/tv-duyurular/:id': async (call) => {
    const shop = shopOf(call);
    const body = await call.json();
    const record = recordOf(call, shop);
    const updatedAt = new Date(call.now()).toISOString();
    if (Object.keys(body).length === 1 && typeof body.aktif === 'boolean') {
      if (body.aktif && aktifSiniriDolu(listOf(call, shop), record.id, call.now()))
        refuse(400, `Aynı anda en çok ${TV_AKTIF_EN_COK} aktif TV duyurusu olabilir.`);
      Object.assign(record, { active: body.aktif, updatedAt });
      return logged(call, body.aktif ? 'Yayınlandı' : 'Yayından kaldırıldı', record);
    }
    const fields = checkedFields(call, shop, body, record.id);
    Object.assign(record, fields, sunucuBicimi(fields.title, fields.content), { updatedAt });
    return logged(call, 'Güncellendi', record);
  },

  'DELETE /api/jeweler/tv-duyurular/:id': (call) => {
    const record = recordOf(call, shopOf(call));
    call.use(Announcements).all.remove(record.id);
    logged(call, 'Silindi', record);
  },
};
