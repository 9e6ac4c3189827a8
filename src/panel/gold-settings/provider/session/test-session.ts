// For tests: a session whose every call waits for the test's answer, on a store that can be slow or fail.
import { Unanswered } from '@/core/api/client';
import { ORNEK_HAM, ornekKural } from '@/core/gold/example';
import type { AltinAyarDurumu } from '@/core/gold/replies/status';
import { showAlert } from '@/platform/alert';
import { storage } from '@/platform/storage';
import type { DuzenlemeDurumu } from '../../state/types';
import type { AltinAyarApi } from '../api';
import type { Editor } from './core';
import { createSession } from './session';

export const KEY = 'tavu_altin_taslak_v1:super:1';
export const NO_ANSWER = new Unanswered('timeout');
/** The line broke: the server may have done the work, but does it no more. */
export const CUT = new Unanswered('offline');
export const disk = new Map<string, string>();

export const wait = (ms = 0) => jest.advanceTimersByTimeAsync(ms);
export const alerts = () => jest.mocked(showAlert).mock.calls.map(([title, text]) => `${title}: ${text}`);

export const durum = (change: AltinAyarDurumu = {}): AltinAyarDurumu => ({
  kural: ornekKural(),
  _surum: 's1',
  mod: 'kendi',
  kaynak: { ham: ORNEK_HAM, esikOrani: 0 },
  ...change,
});

/** The caller mocks `@/platform/alert` and `@/platform/storage`. */
export function freshPhone() {
  jest.useFakeTimers({ now: Date.parse('2026-03-10T10:00:00+03:00') });
  jest.resetAllMocks();
  disk.clear();
  jest.mocked(storage.get).mockImplementation(async (key) => disk.get(key) ?? null);
  jest.mocked(storage.set).mockImplementation(async (key, text) => void disk.set(key, text));
  jest.mocked(storage.remove).mockImplementation(async (key) => void disk.delete(key));
}

/** Opens the tool. `first` null leaves the first load unanswered. */
export async function openSession(first: AltinAyarDurumu | null = durum(), editor: Partial<Editor> = {}) {
  const calls: { name: string; body: unknown; settle?: (reply: unknown) => void }[] = [];
  const call = (name: string) => (body: unknown) =>
    new Promise((resolve, reject) => {
      calls.push({ name, body, settle: (reply) => (reply instanceof Error ? reject : resolve)(reply) });
    });
  const names = ['durum', 'onizle', 'kaydet', 'geriAl', 'gecmis', 'gecis', 'hasEsik'];
  const api = Object.fromEntries(names.map((name) => [name, call(name)])) as unknown as AltinAyarApi;
  const session = createSession({ rol: 'super', kullanici: 1, locked: false, ...editor }, api);

  /** Answers the oldest open call of that name, or the newest. */
  async function answer(name: string, reply: unknown, which: 'oldest' | 'newest' = 'oldest') {
    const open = calls.filter((each) => each.name === name && each.settle).at(which === 'oldest' ? 0 : -1);
    if (!open) throw new Error(`Nobody waits for ${name}`);
    open.settle?.(reply);
    open.settle = undefined;
    await wait();
  }

  const close = session.start();
  void session.look();
  if (first) await answer('durum', first);
  return {
    ...session.operations,
    close,
    answer,
    held: session.store.get,
    st: () => session.store.get().st as DuzenlemeDurumu,
    sent: (name: string) => calls.filter((each) => each.name === name).map(({ body }) => body),
    async poll(reply: AltinAyarDurumu | Error) {
      void session.operations.tazele();
      await answer('durum', reply, 'newest');
    },
  };
}
