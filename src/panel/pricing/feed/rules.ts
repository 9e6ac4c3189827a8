// The stop card's form: what it sends, and how it follows the server's state.
import type { DurdurmaKaydi, FiyatYayiniDurumu, FiyatYayiniGovdesi } from '@/core/api/admin/publication';
import { gecerliTarih, phoneClock, type TimeInput } from '@/core/base/clock';
import { type DurdurmaNedeni, nedenBul, nedenMetni } from '@/core/feed/stop-reasons';

export const OTOMATIK_ACMA_SURELERI = [
  { dk: 0, label: 'Hayır' },
  { dk: 15, label: '15 dk' },
  { dk: 30, label: '30 dk' },
  { dk: 60, label: '1 sa' },
  { dk: 120, label: '2 sa' },
] as const;

export interface YayinFormu {
  neden: DurdurmaNedeni;
  mesaj: string;
  siteTv: boolean;
  alarmDurdur: boolean;
  /** Null: no choice matches the stored stop. */
  otomatikDk: number | null;
  kapaliTabela: boolean;
}

export const ILK_FORM: YayinFormu = {
  neden: 'kaynak',
  mesaj: '',
  siteTv: true,
  alarmDurdur: true,
  otomatikDk: 0,
  kapaliTabela: true,
};

/** A message left at the ready text goes out empty. */
export function gidenMesaj({ neden, mesaj }: YayinFormu): string {
  const text = mesaj.replace(/[<>]/g, '').trim();
  return text === nedenMetni(neden) ? '' : text;
}

export const messageMissing = (form: YayinFormu): boolean => form.neden === 'ozel' && gidenMesaj(form) === '';

export const messageDiffers = (form: YayinFormu, stop: DurdurmaKaydi): boolean =>
  form.neden !== stop.neden || gidenMesaj(form) !== plainMessage(stop);

const plainMessage = ({ neden, mesaj }: Pick<DurdurmaKaydi, 'neden' | 'mesaj'>) =>
  mesaj === nedenMetni(neden) ? '' : mesaj.trim();

/** Whether the state that stands now is what was sent. */
export function yayindaMi({ fiyatYayini: stop, kapaliTabela }: FiyatYayiniDurumu, sent: FiyatYayiniGovdesi) {
  // The server may count the minutes from the stop's start or from the choice, which was just now.
  const choices = [stop.baslangic, new Date().toISOString()].map((baslangic) =>
    sureSecimi({ ...stop, baslangic }),
  );
  const now = {
    ...stop,
    mesaj: plainMessage(stop),
    otomatikDk: choices.find((dk) => dk === sent.otomatikDk),
    kapaliTabela,
  };
  return Object.entries(sent).every(([field, value]) => now[field as keyof FiyatYayiniGovdesi] === value);
}

/** The reopening choice that a stored stop was made with. */
export function sureSecimi({ baslangic, otomatikAc }: DurdurmaKaydi): number | null {
  if (!otomatikAc) return 0;
  const from = gecerliTarih(baslangic);
  const to = gecerliTarih(otomatikAc);
  if (!from || !to) return null;
  const minutes = (to.getTime() - from.getTime()) / 60_000;
  return OTOMATIK_ACMA_SURELERI.find(({ dk }) => dk > 0 && Math.abs(dk - minutes) <= 1)?.dk ?? null;
}

/** Unless the form `follows`, what is being typed stays, and so do the choices that wait for the next stop. */
export function durumUygula(
  form: YayinFormu,
  { fiyatYayini: stop, kapaliTabela }: FiyatYayiniDurumu,
  follows: boolean,
  savedMinutes?: number,
): YayinFormu {
  const neden = nedenBul(stop.neden)?.key ?? 'kaynak';
  return {
    ...form,
    kapaliTabela,
    otomatikDk: stop.durduruldu ? (savedMinutes ?? sureSecimi(stop)) : (form.otomatikDk ?? 0),
    ...((stop.durduruldu || follows) && { siteTv: stop.siteTv, alarmDurdur: stop.alarmDurdur }),
    ...(follows && { neden, mesaj: stop.mesaj || nedenMetni(neden) }),
  };
}

const reopensBy = ({ otomatikAc }: DurdurmaKaydi, now: number): boolean =>
  (gecerliTarih(otomatikAc)?.getTime() ?? Number.POSITIVE_INFINITY) <= now;

/**
 * Whether minutes that were chosen during a stop are over already: some servers count them from its start. Those that count
 * from the choice can't be there yet, whatever the phone's clock says.
 */
export const hasRunOut = ({ fiyatYayini: stop }: FiyatYayiniDurumu, dk: number | undefined, now: number) =>
  !stop.durduruldu || (sureSecimi(stop) === dk && reopensBy(stop, now));

/** A server that reopens by the clock may keep the record of the stop; `board` is what customers see. */
export function withoutPastStop(reply: FiyatYayiniDurumu, board: string, now: number): FiyatYayiniDurumu {
  const { fiyatYayini: stop } = reply;
  const isOver = board !== 'durduruldu' && reopensBy(stop, now);
  return isOver ? { ...reply, fiyatYayini: { ...stop, durduruldu: false } } : reply;
}

/** How long until the server has surely reopened. A longer timer would fire at once. */
export const acilisBeklemesi = (otomatikAc: string, now: number): number =>
  Math.min(Math.max((gecerliTarih(otomatikAc)?.getTime() ?? now) - now, 0) + 5000, 2_000_000_000);

export function yayinSaati(time: TimeInput): string {
  const moment = gecerliTarih(time);
  return moment ? phoneClock(moment).saat : '';
}

const BIRLER = ['dan', 'den', 'den', 'ten', 'ten', 'ten', 'dan', 'den', 'den', 'dan'];
const ONLAR = ['dan', 'den', 'dan', 'tan', 'den'];

/** The suffix follows the last word that is spoken of HH:MM. */
export function ayrilmaEki(saat: string): string {
  const [hour, minute] = saat.split(':').map(Number);
  const n = (minute === 0 ? hour : minute) ?? Number.NaN;
  return `'${(n > 0 && n % 10 === 0 ? ONLAR[n / 10 - 1] : BIRLER[n % 10]) ?? 'den'}`;
}

export function durumSatirlari({ fiyatYayini: stop, durum }: FiyatYayiniDurumu, updatedAtIso: string) {
  if (stop.durduruldu) {
    const since = yayinSaati(stop.baslangic);
    const until = yayinSaati(stop.otomatikAc);
    return {
      title: since ? `Durduruldu · ${since}${ayrilmaEki(since)} beri` : 'Durduruldu',
      detail: until ? `Otomatik açılış ${until}` : 'Siz açana kadar kapalı kalır',
    };
  }
  const last = yayinSaati(updatedAtIso);
  const facts = [last && `Son fiyat ${last}`, durum === 'kapali' && 'şu an fiyat saatleri dışında'];
  return { title: 'Yayında', detail: facts.filter(Boolean).join(' · ') || 'Fiyatlar herkese açık' };
}
