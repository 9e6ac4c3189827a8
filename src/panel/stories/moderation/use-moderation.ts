import { adminHikayeEkle, adminHikayeler, adminHikayeOzet } from '@/core/api/admin/stories';
import { certain } from '@/core/api/certain';
import type {
  AdminHikayeListesi,
  ListedStory,
  OdaHikayesiIstegi,
  OzetDegisikligi,
} from '@/core/stories/lists';
import { adminOzetTazele } from '@/panel/kit/changes/summary-events';
import { yazmaHatasi } from '@/panel/kit/errors';
import { showAlert } from '@/platform/alert';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { useInSight } from '@/ui/use-in-sight';
import { useLoad } from '@/ui/use-load';
import { tellFailure } from '../dialogs';
import { usePostOnce } from '../use-post-once';

/** The admin's story list, and what changes it. Each change tells of a failure itself, and gives whether it is in force. */
export function useModeration(token: string | null) {
  const { value: list, error, reload, set } = useLoad(token, adminHikayeler);
  useInSight(reload, false);
  const summary = useIslemKilidi();
  const post = usePostOnce(() => adminHikayeler(token ?? ''));

  async function change(work: () => Promise<boolean>): Promise<boolean> {
    const done = await work().catch((failure) => {
      tellFailure(failure);
      return false;
    });
    if (done) adminOzetTazele();
    return done;
  }

  /** `holds`: how the list tells that the change is in force, where its answer was lost. */
  const changeStory = (
    send: (token: string) => Promise<unknown>,
    holds: (list: AdminHikayeListesi) => boolean,
  ) =>
    change(async () => {
      const outcome = await certain({ send: () => send(token ?? ''), read: reload, holds });
      if (outcome.kind !== 'done') throw new Error(yazmaHatasi(outcome));
      if (!outcome.now) void reload();
      return true;
    });

  const publish = (body: OdaHikayesiIstegi) =>
    change(() => {
      const known = new Set(list?.hikayeler.map(({ id }) => id));
      const isThis = ({ id, tur, baslik }: ListedStory) =>
        !known.has(id) && tur === body.tur && baslik === body.baslik;
      return post({
        content: JSON.stringify(body),
        send: () => adminHikayeEkle(token ?? '', body),
        find: (stories) => stories.find(isThis),
      }).finally(reload);
    });

  const ozetDegistir = (body: OzetDegisikligi) =>
    summary.calistir(async () => {
      const outcome = await certain({
        send: () => adminHikayeOzet(token ?? '', body),
        read: reload,
        holds: ({ ozet }) =>
          'kapali' in body ? ozet?.kapali === body.kapali : ozet?.gizli === body.bugunGizli,
      });
      if (outcome.kind !== 'done') return showAlert('Olmadı', yazmaHatasi(outcome));
      const { reply } = outcome;
      if (reply) set((current) => ({ hikayeler: current?.hikayeler ?? [], ozet: reply }));
    });

  return { list, error, changeStory, publish, ozetDegistir, summaryBusy: summary.mesgul };
}
