import { quietly, sleep } from '@/core/base/async';
import { filledText, readRecord } from '@/core/base/readers';
import { izinliYolMu, sekmeYoluMu } from '@/core/pushes/routes';
import { notificationTaps, type TapSource } from '@/platform/notifications/notification-taps';
import { storage } from '@/platform/storage';
import { ustteEkranVar } from './stacked-screens';

const LAST_TAP_KEY = 'tavu_bildirim_son_yanit';

/** The launch tap waits until the first screen stands. */
const LAUNCH_DELAY_MS = 400;

/** The taps of this run; kept when the routing stops and starts again. */
const handled = new Set<string>();

/** Whether this tap acts for the first time; the last one is remembered over a restart too. */
async function ilkKezMi(anahtar: string): Promise<boolean> {
  if (handled.has(anahtar)) return false;
  handled.add(anahtar);
  const son = await storage.get(LAST_TAP_KEY).catch(() => null);
  if (son === anahtar) return false;
  quietly(storage.set(LAST_TAP_KEY, anahtar));
  return true;
}

/** The data of a notification. An iPhone has that of a push in its trigger. */
const veri = ({ trigger, content }: Record<string, unknown>) => ({
  ...readRecord(readRecord(trigger).payload),
  ...readRecord(readRecord(content).data),
});

/** Opens the route that a tapped notification names, if it is one of the allowed ones. Returns the stop function. */
export function bildirimYonlendirmeBaslat(
  navigate: (yol: string) => void,
  kaynak: TapSource = notificationTaps,
): () => void {
  async function handle(reply: unknown, delayMs: number) {
    const bildirim = readRecord(readRecord(reply).notification);
    const istek = readRecord(bildirim.request);
    const { yol } = veri(istek);
    if (!izinliYolMu(yol)) return;
    const kimlik = filledText(istek.identifier);
    if (kimlik && !(await ilkKezMi(`${kimlik}|${bildirim.date ?? ''}`))) return;
    if (delayMs) await sleep(delayMs);
    if (!sekmeYoluMu(yol) || !ustteEkranVar()) navigate(yol);
  }
  quietly(kaynak.launchTap().then((reply) => handle(reply, LAUNCH_DELAY_MS)));
  return kaynak.listen((reply) => quietly(handle(reply, 0)));
}
