import { useState } from 'react';
import { hataMesaji } from '@/core/invites/campaigns/display';
import { bildir, onayIste } from '@/panel/kit/dialogs';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import type { Question } from './question';

export const ask = ({ title, text, action, destructive }: Question, act: () => unknown): void =>
  onayIste(title, text, action, act, destructive);

/** How a control looks while one of several works. */
export interface ControlState {
  busy: boolean;
  disabled: boolean;
}

/**
 * One write at a time, by the name of the control that started it. `reload` follows a failed one too: its answer may have
 * been lost after the server carried it out, and only a fresh list can tell.
 */
export function useWrites() {
  const { mesgul, calistir } = useIslemKilidi();
  const [last, setLast] = useState('');
  const write = (name: string, send: () => Promise<unknown>, reload: (failed: boolean) => unknown) =>
    calistir(async () => {
      setLast(name);
      let failed = false;
      try {
        await send();
      } catch (error) {
        failed = true;
        bildir('Olmadı', hataMesaji(error));
      }
      reload(failed);
    });
  const control = (name: string): ControlState => ({
    busy: mesgul && name === last,
    disabled: mesgul && name !== last,
  });
  return { busy: mesgul, control, write };
}
