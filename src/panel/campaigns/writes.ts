import { hataMesaji } from '@/core/invites/campaigns/display';
import { bildir, onayIste } from '@/panel/kit/dialogs';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import type { Question } from './question';

export const ask = ({ title, text, action, destructive }: Question, act: () => unknown): void =>
  onayIste(title, text, action, act, destructive);

/**
 * One write at a time. `reload` follows a failed one too: its answer may have been lost after the server carried it out,
 * and only a fresh list can tell.
 */
export function useWrites() {
  const { mesgul, calistir } = useIslemKilidi();
  const write = (send: () => Promise<unknown>, reload: (failed: boolean) => unknown) =>
    calistir(async () => {
      let failed = false;
      try {
        await send();
      } catch (error) {
        failed = true;
        bildir('Olmadı', hataMesaji(error));
      }
      reload(failed);
    });
  return { busy: mesgul, write };
}
