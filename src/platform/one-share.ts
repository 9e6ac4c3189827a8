import { createStore } from '@/core/base/store';
import { shareFile as openFileSheet, shareText as openTextSheet } from './share';

/** A share is under way. One mark for the whole app, as a phone has one share sheet. */
export const paylasiliyor = createStore(false);

/** Does nothing, and says so, while another share is under way: a second tap opens no second sheet. */
export async function oneShare<T>(share: () => Promise<T>): Promise<T | 'busy'> {
  if (paylasiliyor.get()) return 'busy';
  paylasiliyor.set(true);
  try {
    return await share();
  } finally {
    paylasiliyor.set(false);
  }
}

export async function shareText(...text: Parameters<typeof openTextSheet>): Promise<void> {
  await oneShare(() => openTextSheet(...text));
}

export async function shareFile(...file: Parameters<typeof openFileSheet>): Promise<void> {
  await oneShare(() => openFileSheet(...file));
}
