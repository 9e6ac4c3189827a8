// A backup, a restore and a deletion: one at a time, and how they speak to the user.
import { sleep } from '@/core/base/async';
import { createStore } from '@/core/base/store';
import { showAlert } from '@/platform/alert';

let busy = false;

/** What is under way, in a word. Nothing else can be pressed meanwhile: it would be lost, or brought back. */
export const underWay = createStore<string | null>(null);

/** Long enough to be read. Words that only flash by frighten, and an iPhone keeps a window that goes before it has come. */
const SHOWN_AT_LEAST_MS = 600;

/** A second one ends silently. What the job gives is told after it has ended: a dialog that waits holds nothing. */
export async function unlessBusy(job: () => Promise<unknown>, shown: string | null = null): Promise<void> {
  if (busy) return;
  busy = true;
  underWay.set(shown);
  const read = shown === null ? null : sleep(SHOWN_AT_LEAST_MS);
  let tell: unknown;
  try {
    tell = await job();
  } finally {
    await read;
    busy = false;
    underWay.set(null);
  }
  if (typeof tell === 'function') tell();
}

/** What the phone says about its own failures is in English, and of no use to anybody. */
export const failureAs = (title: string) => () => showAlert(title, 'Bir sorun oldu, tekrar dene.');
