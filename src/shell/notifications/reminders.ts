// What a jeweler's phone reminds of by itself: that a report of the shop is ready, and that the membership ends.
import { serialQueue } from '@/core/base/async';
import { addDays } from '@/core/base/calendar';
import { cihazAni, gecerliTarih } from '@/core/base/clock';
import { isRecord, type PlainRecord } from '@/core/base/readers';
import { paketBilgisiCoz } from '@/core/members/packages';
import { gunAy } from '@/core/text/days';
import { notifications, type ScheduledNotification } from '@/platform/notifications/notifications';
import { storage } from '@/platform/storage';
import { androidKanali } from './channels';
import { bildirimIzniOku, PUSH_DESTEKLI } from './permission';

type Hatirlatma = Omit<ScheduledNotification, 'data' | 'channel'>;

const SAAT = 10;

/** A logout must not be overtaken by the planning that came before it: everything here goes one after another. */
const sirayla = serialQueue();

/** Never fails: the reminders are planned again at the next start or visit of the panel. */
async function sirada(is: () => Promise<unknown>): Promise<void> {
  if (PUSH_DESTEKLI) await sirayla(is).catch(() => undefined);
}

const izinVar = async () => (await bildirimIzniOku()) === 'acik';

const planla = async (hatirlatma: Hatirlatma) =>
  notifications.schedule({
    ...hatirlatma,
    data: { yol: '/giris' },
    channel: await androidKanali('rapor'),
  });

const kaldir = (...kimlikler: string[]) =>
  Promise.allSettled(kimlikler.map((id) => notifications.cancel(id)));

/** A report that comes again and again, with a setting of its own that is on from the start. */
function rapor(ayar: string, hatirlatma: Hatirlatma) {
  const acik = async () => (await storage.get(ayar).catch(() => null)) !== '0';
  const kur = async () => {
    if ((await acik()) && (await izinVar())) await planla(hatirlatma);
  };
  return {
    acik,
    kur,
    async ayarla(yeni: boolean) {
      await storage.set(ayar, yeni ? '1' : '0').catch(() => undefined);
      await (yeni ? kur() : kaldir(hatirlatma.id));
    },
  };
}

// ---- weekly and monthly report ----

const HAFTALIK = 'tavu-haftalik-rapor';
const AYLIK = 'tavu-aylik-rapor';

const haftalik = rapor('tavu_haftalik_rapor', {
  id: HAFTALIK,
  title: 'Haftalık mağaza raporun hazır',
  body: 'Geçen hafta mağazanı kaç kişi gördü, kaçı sana ulaştı? Bakmak için dokun.',
  moment: { kind: 'weekly', weekday: 2, hour: SAAT, minute: 0 },
});

const aylik = rapor('tavu_aylik_rapor', {
  id: AYLIK,
  title: 'Aylık mağaza raporun hazır',
  body: 'Son 30 günde mağazanı kaç kişi gördü, kaçı sana ulaştı? Panel › İstatistik’te; görsel olarak da paylaşabilirsin.',
  moment: { kind: 'monthly', day: 1, hour: SAAT, minute: 0 },
});

export const haftalikRaporAcik = (): Promise<boolean> => haftalik.acik();
export const haftalikRaporAyarla = (acik: boolean) => sirada(() => haftalik.ayarla(acik));
/** Leaves a reminder planned earlier as it is when the setting is off or the permission missing. */
export const haftalikRaporKur = () => sirada(haftalik.kur);
export const haftalikRaporKaldir = () => sirada(() => kaldir(HAFTALIK));

export const aylikRaporHatirlatmaAcik = (): Promise<boolean> => aylik.acik();
export const aylikRaporHatirlatmaAyarla = (acik: boolean) => sirada(() => aylik.ayarla(acik));
export const aylikRaporHatirlatmaKur = () => sirada(aylik.kur);
export const aylikRaporHatirlatmaKaldir = () => sirada(() => kaldir(AYLIK));

// ---- end of the membership ----

const UYELIK = [
  { id: 'tavu-uyelik-bitis-7', gun: 7, ne: '7 gün sonra' },
  { id: 'tavu-uyelik-bitis-1', gun: 1, ne: 'yarın' },
];
const UYELIK_KIMLIKLERI = UYELIK.map(({ id }) => id);

/** The end of a standard membership is the jeweler's business; a premium one has reminders of its own. */
export const standartBitisKuyumcuya = (premium: unknown, membership: unknown): boolean =>
  premium !== true && membership === 'standart';

function uyelikAdi({ premium, membership }: PlainRecord): string | null {
  if (premium === true && membership === 'premium') return 'Premium üyeliğin';
  return standartBitisKuyumcuya(premium, membership) ? 'Üyeliğin' : null;
}

function uyelikMetni({ premium, paket }: PlainRecord, bitis: Date): string {
  const yenile = `Bitiş: ${gunAy(cihazAni(bitis))}. Yenilemek için bize yaz`;
  if (premium !== true) return `${yenile}.`;
  return isRecord(paket)
    ? `${yenile}; süre dolunca Premium ayrıcalıkların (sınırsız vitrin ve hikâye, rehberde üst sıra, istatistik) kapanır.`
    : `${yenile}; süre dolunca vitrinin ve hikâyelerin yayından kalkar.`;
}

async function uyelikKur(kayit: PlainRecord): Promise<void> {
  const bitis = gecerliTarih(kayit.membershipExpiresAt);
  const ad = uyelikAdi(kayit);
  const simdi = Date.now();
  if (!ad || !bitis || bitis.getTime() <= simdi) {
    await kaldir(...UYELIK_KIMLIKLERI);
    return;
  }
  if (!(await izinVar())) return;
  const body = uyelikMetni(kayit, bitis);
  for (const { id, gun, ne } of UYELIK) {
    const at = addDays(bitis, -gun, SAAT).getTime();
    if (at > simdi) await planla({ id, title: `${ad} ${ne} bitiyor`, body, moment: { kind: 'at', at } });
    else await notifications.cancel(id);
  }
}

/** Plans what follows from the jeweler's own account record, as the server gave it. */
export const uyelikHatirlatmaKur = (kayit: PlainRecord) =>
  sirada(async () => {
    const raporlu = paketBilgisiCoz(kayit)?.ozellik.aylikRapor === true;
    await (raporlu ? aylik.kur() : kaldir(AYLIK)).catch(() => undefined);
    await uyelikKur(kayit);
  });

export const uyelikHatirlatmaKaldir = () => sirada(() => kaldir(...UYELIK_KIMLIKLERI, AYLIK));
