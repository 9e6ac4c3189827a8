// What a jeweler's phone reminds of by itself: that a report of the shop is ready, and that the membership ends.
import { serialQueue } from '@/core/base/async';
import { addDays } from '@/core/base/calendar';
import { gecerliTarih, phoneClock } from '@/core/base/clock';
import { isRecord, type PlainRecord } from '@/core/base/readers';
import { paketBilgisiCoz } from '@/core/members/packages';
import { gunAy } from '@/core/text/days';
import { notifications, type ScheduledNotification } from '@/platform/notifications/notifications';
import { storage } from '@/platform/storage';
import { androidKanali } from './channels';
import { bildirimIzniOku, PUSH_DESTEKLI } from './permission';

type Reminder = Omit<ScheduledNotification, 'data' | 'channel'>;

const HOUR = 10;

/** A logout must not be overtaken by the planning that came before it: everything here goes one after another. */
const inTurn = serialQueue();

/** Never fails: the reminders are planned again at the next start or visit of the panel. */
async function queued(job: () => Promise<unknown>): Promise<void> {
  if (PUSH_DESTEKLI) await inTurn(job).catch(() => undefined);
}

const allowed = async () => (await bildirimIzniOku()) === 'acik';

const plan = async (reminder: Reminder) =>
  notifications.schedule({
    ...reminder,
    data: { yol: '/giris' },
    channel: await androidKanali('rapor'),
  });

const cancel = (...ids: string[]) => Promise.allSettled(ids.map((id) => notifications.cancel(id)));

/** A report that comes again and again, with a setting of its own that is on from the start. */
function report(setting: string, reminder: Reminder) {
  const acik = async () => (await storage.get(setting).catch(() => null)) !== '0';
  const kur = async () => {
    if ((await acik()) && (await allowed())) await plan(reminder);
  };
  return {
    acik,
    kur,
    async ayarla(yeni: boolean) {
      await storage.set(setting, yeni ? '1' : '0').catch(() => undefined);
      await (yeni ? kur() : cancel(reminder.id));
    },
  };
}

// ---- weekly and monthly report ----

const WEEKLY = 'tavu-haftalik-rapor';
const MONTHLY = 'tavu-aylik-rapor';

const weekly = report('tavu_haftalik_rapor', {
  id: WEEKLY,
  title: 'Haftalık mağaza raporun hazır',
  body: 'Geçen hafta mağazanı kaç kişi gördü, kaçı sana ulaştı? Bakmak için dokun.',
  moment: { kind: 'weekly', weekday: 2, hour: HOUR, minute: 0 },
});

const monthly = report('tavu_aylik_rapor', {
  id: MONTHLY,
  title: 'Aylık mağaza raporun hazır',
  body: 'Son 30 günde mağazanı kaç kişi gördü, kaçı sana ulaştı? Panel › İstatistik’te; görsel olarak da paylaşabilirsin.',
  moment: { kind: 'monthly', day: 1, hour: HOUR, minute: 0 },
});

export const haftalikRaporAcik = (): Promise<boolean> => weekly.acik();
export const haftalikRaporAyarla = (acik: boolean) => queued(() => weekly.ayarla(acik));
/** Leaves a reminder planned earlier as it is when the setting is off or the permission missing. */
export const haftalikRaporKur = () => queued(weekly.kur);
export const haftalikRaporKaldir = () => queued(() => cancel(WEEKLY));

export const aylikRaporHatirlatmaAcik = (): Promise<boolean> => monthly.acik();
export const aylikRaporHatirlatmaAyarla = (acik: boolean) => queued(() => monthly.ayarla(acik));
export const aylikRaporHatirlatmaKur = () => queued(monthly.kur);
export const aylikRaporHatirlatmaKaldir = () => queued(() => cancel(MONTHLY));

// ---- end of the membership ----

const MEMBERSHIP = [
  { id: 'tavu-uyelik-bitis-7', gun: 7, when: '7 gün sonra' },
  { id: 'tavu-uyelik-bitis-1', gun: 1, when: 'yarın' },
];
const MEMBERSHIP_IDS = MEMBERSHIP.map(({ id }) => id);

/** The end of a standard membership is the jeweler's business; a premium one has reminders of its own. */
export const standartBitisKuyumcuya = (premium: unknown, membership: unknown): boolean =>
  premium !== true && membership === 'standart';

function membershipName({ premium, membership }: PlainRecord): string | null {
  if (premium === true && membership === 'premium') return 'Premium üyeliğin';
  return standartBitisKuyumcuya(premium, membership) ? 'Üyeliğin' : null;
}

function membershipText({ premium, paket }: PlainRecord, bitis: Date): string {
  const renew = `Bitiş: ${gunAy(phoneClock(bitis))}. Yenilemek için bize yaz`;
  if (premium !== true) return `${renew}.`;
  return isRecord(paket)
    ? `${renew}; süre dolunca Premium ayrıcalıkların (sınırsız vitrin ve hikâye, rehberde üst sıra, istatistik) kapanır.`
    : `${renew}; süre dolunca vitrinin ve hikâyelerin yayından kalkar.`;
}

async function planMembership(kayit: PlainRecord): Promise<void> {
  const bitis = gecerliTarih(kayit.membershipExpiresAt);
  const ad = membershipName(kayit);
  const now = Date.now();
  if (!ad || !bitis || bitis.getTime() <= now) {
    await cancel(...MEMBERSHIP_IDS);
    return;
  }
  if (!(await allowed())) return;
  const body = membershipText(kayit, bitis);
  for (const { id, gun, when } of MEMBERSHIP) {
    const at = addDays(bitis, -gun, HOUR).getTime();
    if (at > now) await plan({ id, title: `${ad} ${when} bitiyor`, body, moment: { kind: 'at', at } });
    else await notifications.cancel(id);
  }
}

/** Plans what follows from the jeweler's own account record, as the server gave it. */
export const uyelikHatirlatmaKur = (kayit: PlainRecord) =>
  queued(async () => {
    const hasReport = paketBilgisiCoz(kayit)?.ozellik.aylikRapor === true;
    await (hasReport ? monthly.kur() : cancel(MONTHLY)).catch(() => undefined);
    await planMembership(kayit);
  });

export const uyelikHatirlatmaKaldir = () => queued(() => cancel(...MEMBERSHIP_IDS, MONTHLY));
