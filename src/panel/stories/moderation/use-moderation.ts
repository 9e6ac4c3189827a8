import { adminHikayeler, adminHikayeOzet } from '@/core/api/admin/messages';
import { yanitBelirsizMi } from '@/core/api/client';
import type { OzetDegisikligi } from '@/core/stories/lists';
import { adminOzetTazele } from '@/panel/kit/summary-events';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { useLoad } from '@/ui/use-load';
import { tellFailure } from '../dialogs';

/** The admin's story list, and what follows a change of it. */
export function useModeration(token: string | null) {
  const { value: list, error, reload, set } = useLoad(token, adminHikayeler);
  const summary = useIslemKilidi();

  function refresh() {
    const reloaded = reload();
    adminOzetTazele();
    return reloaded;
  }

  /** Takes down, restores or publishes; tells of a failure itself. True when the server has agreed. */
  const changeStory = (request: (token: string) => Promise<unknown>): Promise<boolean> =>
    request(token ?? '').then(
      () => {
        refresh();
        return true;
      },
      async (failure) => {
        // Without an answer, only the list can say what happened.
        if (yanitBelirsizMi(failure)) await refresh();
        tellFailure(failure);
        return false;
      },
    );

  const ozetDegistir = (body: OzetDegisikligi) =>
    summary.calistir(() =>
      adminHikayeOzet(token ?? '', body).then((ozet) => {
        set((current) => ({ hikayeler: current?.hikayeler ?? [], ozet }));
      }, tellFailure),
    );

  return { list, error, changeStory, ozetDegistir, summaryBusy: summary.mesgul };
}
