import { useEffect, useRef } from 'react';
import { certain } from '@/core/api/certain';
import { SESSION_TEXT, Unanswered } from '@/core/api/client';
import { kuyumcuHikayeleri, kuyumcuHikayePaylas, kuyumcuHikayeSil } from '@/core/api/jeweler';
import { ayniHesap } from '@/core/session/token';
import type { ListedStory } from '@/core/stories/lists';
import { yazmaHatasi } from '@/panel/kit/errors';
import { uploadImage } from '@/platform/media/upload';
import { useApp } from '@/shell/state/use-app';
import { useInSight } from '@/ui/use-in-sight';
import { useLoad } from '@/ui/use-load';
import { errorText } from '../dialogs';
import { usePostOnce } from '../use-post-once';
import { type Draft, storyRequest } from './draft';

/** The jeweler's own stories and quota, and the two things that change them. */
export function useOwnStories() {
  const { jewelerToken: token, kuyumcuPanelAnahtari, oturumYuklendi } = useApp();
  const account = token ? kuyumcuPanelAnahtari : null;
  const { value: answer, error, reload } = useLoad(account, () => kuyumcuHikayeleri(token ?? ''));
  useInSight(reload, false);

  // A renewed token loads again too, but the answer stays up meanwhile.
  const latest = useRef({ account, token });
  useEffect(() => {
    const before = latest.current;
    latest.current = { account, token };
    if (before.account === account && before.token !== token) reload();
  });

  /** The newest token of the account that this drawing showed; never another account's. */
  function ownToken() {
    const now = latest.current.token;
    if (!token || !now || !ayniHesap(token, now)) throw new Unanswered('session');
    return now;
  }

  const post = usePostOnce(() => kuyumcuHikayeleri(ownToken()));

  /** False when the jeweler has thought better of it. Rejects when the story is not known to be published. */
  function publish(photo: string, draft: Draft): Promise<boolean> {
    // Each upload has an address of its own.
    let url = '';
    const isThis = ({ gorsel, durum }: ListedStory) => url !== '' && gorsel === url && durum !== 'kaldirildi';
    return post({
      content: JSON.stringify(storyRequest(draft, photo)),
      send: async () => {
        // Without its photo nothing is posted: an answer that is lost here is not the story's.
        url = await uploadImage(ownToken(), photo).catch((failure) => {
          throw new Error(errorText(failure));
        });
        await kuyumcuHikayePaylas(ownToken(), storyRequest(draft, url));
      },
      find: (stories) => stories.find(isThis),
      // This is also where a session that the upload found revoked gets reported.
    }).finally(reload);
  }

  async function remove(storyId: string) {
    const stands = ({ id, durum }: ListedStory) => id === storyId && durum !== 'kaldirildi';
    const outcome = await certain({
      send: () => kuyumcuHikayeSil(ownToken(), storyId),
      read: reload,
      holds: ({ hikayeler }) => !hikayeler.some(stands),
    });
    if (outcome.kind !== 'done') throw new Error(yazmaHatasi(outcome));
    if (!outcome.now) void reload();
  }

  const loadError = !token && oturumYuklendi ? SESSION_TEXT : error && errorText(error);
  return { answer, loadError, reload, publish, remove };
}
