import { filledText, readText } from '@/core/base/readers';
import { adminCaller, jewelerCaller } from '../accounts/callers';
import { logActivity } from '../activity/activity';
import type { Call, Routes } from '../http/call';
import { Repeats } from '../http/repeats';
import { refuse } from '../http/reply';
import { Members } from '../members/members';
import { packageOf } from '../members/packages';
import { type StoryRecord, statusOf } from './record';
import { chamberStory, jewelerStory } from './requests';
import { Stories } from './stories';
import { listedStory, newestFirst, publicFeed, statistics } from './views';

const EVENTS = ['gor', 'begen', 'begen_geri', 'wa', 'ara', 'magaza'] as const;
/** What `kalanHak` says of a package without a limit. */
const UNLIMITED = 999;

/** The story that the path names, if the caller may have it. */
function storyOf({ use, params }: Call, allowed: (story: StoryRecord) => boolean = () => true) {
  const story = use(Stories).all.get(params.id);
  return story && allowed(story) ? story : refuse(404, 'Hikâye bulunamadı');
}

const liveStory = (call: Call) => storyOf(call, (story) => statusOf(story, call.now()) === 'yayinda');

function deviceOf(value: unknown): string | null {
  const cihaz = filledText(value);
  return cihaz && cihaz.length <= 100 ? cihaz : null;
}

export const publicRoutes: Routes = {
  'GET /api/stories': publicFeed,

  'POST /api/stories/:id/olay': async (call) => {
    const body = await call.json();
    const olay = EVENTS.find((name) => name === body.olay);
    const cihaz = deviceOf(body.cihaz);
    if (!olay || !cihaz) refuse(400, 'Geçersiz olay');
    call.use(Stories).count(liveStory(call), olay, cihaz);
  },

  'POST /api/stories/:id/bildir': async (call) => {
    const body = await call.json();
    const cihaz = deviceOf(body.cihaz) ?? refuse(400, 'Cihaz tanınmadı.');
    call.use(Stories).report(liveStory(call), cihaz, readText(body.neden, 200));
  },
};

export const jewelerRoutes: Routes = {
  'GET /api/jeweler/stories': (call) => {
    const { jeweler } = jewelerCaller(call);
    const { ad, ozellik, sinir, kalanHikaye, sonrakiHikaye } = packageOf(call, jeweler);
    const own = call.use(Stories).of(jeweler.id);
    return {
      acik: ozellik.hikaye,
      premium: ad === 'premium',
      sinir: sinir.hikayeGunluk,
      kalanHak: kalanHikaye === 'sinirsiz' ? UNLIMITED : kalanHikaye,
      sonrakiHak: sonrakiHikaye ?? undefined,
      hikayeler: newestFirst(own).map((story) => listedStory(story, call.now())),
      istatistik: statistics(own, call.now()),
    };
  },

  'POST /api/jeweler/stories': async (call) => {
    const { jeweler } = jewelerCaller(call);
    // Read first: nothing may come between the look at the quota and its use.
    const body = await call.json();
    return call.use(Repeats).once(call, [call.token, body], () => {
      const { ozellik, kalanHikaye } = packageOf(call, jeweler);
      if (!ozellik.hikaye) refuse(403, 'Hikâye paylaşımı paketinde yok');
      if (kalanHikaye === 0) refuse(409, 'Hikâye hakkın doldu');
      const { id } = call.use(Stories).publish({ ...jewelerStory(call, body), jewelerId: jeweler.id });
      return { id: String(id) };
    });
  },

  'DELETE /api/jeweler/stories/:id': (call) => {
    const { jeweler } = jewelerCaller(call);
    storyOf(call, ({ jewelerId }) => jewelerId === jeweler.id).durum = 'kaldirildi';
  },
};

export const adminRoutes: Routes = {
  'GET /api/admin/stories': (call) => {
    adminCaller(call);
    const stories = call.use(Stories);
    const hikayeler = newestFirst(stories.all.all()).map((story) => ({
      ...listedStory(story, call.now()),
      kuyumcu: call.use(Members).jewelers.get(story.jewelerId)?.name,
      sikayet: story.sikayet,
    }));
    return { hikayeler, ozet: stories.summaryState() };
  },

  'POST /api/admin/stories': async (call) => {
    adminCaller(call);
    const body = await call.json();
    return call.use(Repeats).once(call, [call.token, body], () => {
      const story = call.use(Stories).publish(chamberStory(body));
      logActivity(call, 'hikaye', `Eklendi: ${story.baslik}`);
      return { id: String(story.id) };
    });
  },

  'DELETE /api/admin/stories/:id': (call) => {
    adminCaller(call);
    const story = storyOf(call);
    story.durum = 'kaldirildi';
    logActivity(call, 'hikaye', `Kaldırıldı: ${story.baslik}`);
  },

  'POST /api/admin/stories/:id/karar': async (call) => {
    adminCaller(call);
    const { onay, neden } = await call.json();
    if (typeof onay !== 'boolean') refuse(400, 'Karar geçersiz');
    const story = storyOf(call, ({ durum }) => durum !== 'kaldirildi' && durum !== 'reddedildi');
    story.durum = onay ? 'yayinda' : 'reddedildi';
    story.redNedeni = onay ? '' : readText(neden, 120);
    logActivity(call, 'hikaye', `${onay ? 'Yayına alındı' : 'Reddedildi'}: ${story.baslik}`);
  },

  'POST /api/admin/stories/ozet': async (call) => {
    adminCaller(call);
    const { kapali, bugunGizli } = await call.json();
    if (typeof kapali !== 'boolean' && typeof bugunGizli !== 'boolean') refuse(400, 'Geçersiz istek');
    const stories = call.use(Stories);
    if (typeof kapali === 'boolean') stories.summaryOff = kapali;
    if (typeof bugunGizli === 'boolean') stories.hiddenDay = bugunGizli ? stories.summaryState().tarih : null;
    logActivity(call, 'hikaye', 'Günün Özeti ayarı değişti');
    return { ozet: stories.summaryState() };
  },
};
