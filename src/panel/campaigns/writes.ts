import { useState } from 'react';
import { certain } from '@/core/api/certain';
import { bildir, onayIste } from '@/panel/kit/dialogs';
import { hataMesaji, yazmaHatasi } from '@/panel/kit/errors';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import type { Question } from './question';

export const ask = ({ title, text, action, destructive }: Question, act: () => unknown): void =>
  onayIste(title, text, action, act, destructive);

/** How a control looks while one of several works. */
export interface ControlState {
  busy: boolean;
  disabled: boolean;
}

interface Write<Now> {
  send(): Promise<unknown>;
  /** Reads what stands now. It follows every write, also a refused one. */
  reload(): Promise<Now | null>;
  /** Whether what stands now is what was sent. */
  holds(now: Now): boolean;
  done?(): void;
}

/** One write at a time, by the name of the control that started it. */
export function useWrites() {
  const { mesgul, calistir } = useIslemKilidi();
  const [last, setLast] = useState('');
  const write = <Now>(name: string, { send, reload, holds, done }: Write<Now>) =>
    calistir(async () => {
      setLast(name);
      const outcome = await certain({ send, read: reload, holds });
      if (outcome.kind !== 'unknown' && outcome.now === null) void reload();
      if (outcome.kind === 'done') done?.();
      // The list that was read since shows what stands; without one, nobody knows.
      else bildir('Olmadı', outcome.now ? hataMesaji(outcome.error) : yazmaHatasi(outcome));
    });
  const control = (name: string): ControlState => ({
    busy: mesgul && name === last,
    disabled: mesgul && name !== last,
  });
  return { busy: mesgul, control, write };
}
