import { turkishClock } from '@/core/base/clock';
import { finiteNumber, kendi, type PlainRecord, readText } from '@/core/base/readers';
import { izinliYolMu } from '@/core/pushes/routes';
import { subject } from '../base/subject';
import { faultSwitches, flag } from '../base/switches';
import type { Call } from '../http/call';
import { Repeats } from '../http/repeats';
import { refuse } from '../http/reply';
import { Broadcasts, type Message } from './broadcasts';

function messageOf({ title, body, yol, kitle }: PlainRecord): Message {
  const message: Message = { title: readText(title).trim(), body: readText(body).trim() };
  if (!message.title || !message.body) refuse(400, 'Başlık ve mesaj gerekli.');
  if (yol !== undefined) message.yol = izinliYolMu(yol) ? yol : refuse(400, 'Bu yönlendirme desteklenmiyor.');
  if (kitle === 'kuyumcu') message.kitle = kitle;
  return message;
}

/** The same push from the same login within a minute goes out once. */
const once = <T>(call: Call, body: PlainRecord, send: () => T): T =>
  call.use(Repeats).once(call, [call.token, body], send, false);

const WRITES = {
  bildirimGonder: 'Bildirim gönderme',
  zamanla: 'Bildirim zamanlama',
  gunlukAyarla: 'Günlük özet ayarı',
  sesAyarla: 'Fiyat sesi ayarı',
};

export const broadcasts = subject({
  state: Broadcasts,
  operations: {
    bildirimGonder: (call, body) =>
      once(call, body, () => ({ adet: call.use(Broadcasts).send(messageOf(body)).length })),

    zamanla: (call, body) => {
      const zaman = finiteNumber(body.zaman) ?? 0;
      if (zaman <= call.now()) refuse(400, 'Zaman geçmişte olamaz.');
      const { scheduled, cancelled } = call.use(Broadcasts);
      // After a cancellation the same is meant anew.
      return once(call, { ...body, cancelled }, () => ({
        id: scheduled.add({ ...messageOf(body), zaman }).id,
      }));
    },

    zamanliListe: (call) => ({
      liste: call
        .use(Broadcasts)
        .scheduled.all()
        .sort((a, b) => a.zaman - b.zaman)
        .map(({ id, title, zaman, yol, kitle }) => ({ id, title, zaman, yol, kitle })),
    }),

    zamanliIptal: (call, { id }) => {
      const state = call.use(Broadcasts);
      state.followClock();
      const push = state.scheduled.get(id) ?? refuse(404, 'Bildirim gönderilmiş ya da iptal edilmiş.');
      state.scheduled.remove(push.id);
      state.cancelled += 1;
    },

    gunlukDurum: (call) => {
      const { days, lastSummary, oneSummarySetting } = call.use(Broadcasts);
      return { ...(oneSummarySetting ? days.hafta : { gunler: days }), sonGonderim: lastSummary };
    },

    gunlukAyarla: (call, { gun, acik, saat }) => {
      const { days, lastSummary } = call.use(Broadcasts);
      const day = kendi(days, readText(gun)) ?? refuse(400, 'Gün geçersiz.');
      if (!/^([01]\d|2[0-3]):[0-5]\d$/.test(readText(saat))) refuse(400, 'Saat geçersiz.');
      Object.assign(day, { acik: acik === true, saat });
      return { gunler: days, sonGonderim: lastSummary };
    },

    durum: (call) => {
      const { sound, hidesSound } = call.use(Broadcasts);
      return hidesSound ? {} : { fiyatSes: sound };
    },

    sesAyarla: (call, { ses }) => {
      call.use(Broadcasts).sound =
        ses === 'varsayilan' || ses === 'gong' || ses === 'zil' ? ses : refuse(400, 'Ses geçersiz.');
    },
  },
  followClock: (state) => state.followClock(),
  switches: (state, { faults }) => [
    {
      title: 'Giden bildirimler',
      switches: [
        { label: 'Günlük özeti şimdi gönder', turn: () => state.sendSummary() },
        { label: 'Fiyat bildirimini şimdi gönder', turn: () => state.sendPrices() },
        flag('Durum yanıtında ses yok', state, 'hidesSound'),
        flag('Günlük özet eski biçimde', state, 'oneSummarySetting'),
      ],
      lines: state.sent
        .map(({ at, title, body, pushes }) => ({
          text: `${turkishClock(at).saat} · ${title} — ${body} (${pushes.length} telefon)`,
        }))
        .reverse(),
    },
    ...Object.entries(WRITES).map(([islem, title]) => ({
      title,
      switches: faultSwitches(faults, '/yonetim', { islem }),
    })),
  ],
  reset: (state) => {
    state.hidesSound = false;
    state.oneSummarySetting = false;
  },
});
