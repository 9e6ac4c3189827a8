// What the parts of a session share. It lives outside React, so that a second tap already sees what the first one did.

import { createStore } from '@/core/base/store';
import type { AltinAyarDurumu } from '@/core/gold/replies/status';
import { duzenle } from '../../state/reducer';
import type { DuzenlemeDurumu, DuzenlemeEylemi, Rol } from '../../state/types';
import type { AltinAyarApi } from '../api';

export interface YukHatasi {
  metin: string;
  /** The server has no such tool. */
  destekYok: boolean;
}

interface Held {
  durum: AltinAyarDurumu | null;
  /** When the server last told its status, in ms. */
  durumZamani: number | null;
  /** Since then it has been asked in vain. */
  ulasilamiyor: boolean;
  firstLoad: 'due' | 'running' | 'done';
  yukHata: YukHatasi | null;
  st: DuzenlemeDurumu | null;
  esikBekleyen: number | null;
}

export interface Editor {
  rol: Rol;
  kullanici: string | number;
  locked: boolean;
}

export function createCore(editor: Editor, api: AltinAyarApi) {
  const store = createStore<Held>({
    durum: null,
    durumZamani: null,
    ulasilamiyor: false,
    firstLoad: 'due',
    yukHata: null,
    st: null,
    esikBekleyen: null,
  });
  const set = (change: Partial<Held>) => store.set((held) => ({ ...held, ...change }));

  function dispatch(action: DuzenlemeEylemi | { tur: 'kur'; st: DuzenlemeDurumu | null }) {
    const { st } = store.get();
    const next = action.tur === 'kur' ? action.st : st && duzenle(st, action);
    if (next !== st) set({ st: next });
  }

  // `api` is replaced when the same account gets a new token.
  return { ...editor, api, store, get: store.get, set, dispatch };
}

export type Core = ReturnType<typeof createCore>;

export const messageOf = (error: unknown, fallback: string): string =>
  (error instanceof Error && error.message) || fallback;
