import { useEffect, useRef } from 'react';
import { SESSION_TEXT, yanitBelirsizMi } from '@/core/api/client';
import { kuyumcuHikayeleri, kuyumcuHikayePaylas, kuyumcuHikayeSil } from '@/core/api/jeweler';
import { ayniHesap } from '@/core/session/token';
import { uploadImage } from '@/platform/media/upload';
import { useApp } from '@/shell/state/use-app';
import { useLoad } from '@/ui/use-load';
import { errorText } from '../dialogs';
import { type Draft, storyRequest } from './draft';

/** The jeweler's own stories and quota, and the two things that change them. */
export function useOwnStories() {
  const { jewelerToken: token, kuyumcuPanelAnahtari, oturumYuklendi } = useApp();
  const account = token ? kuyumcuPanelAnahtari : null;
  /** The photos of the stories that the server is known to hold. */
  const published = useRef(new Set<string>());
  /** The last post that failed for all the phone knows. The server may hold it all the same. */
  const unconfirmed = useRef<{ content: string; url: string } | null>(null);

  const {
    value: answer,
    error,
    reload,
  } = useLoad(account, async () => {
    const loaded = await kuyumcuHikayeleri(token ?? '');
    for (const { gorsel } of loaded.hikayeler) published.current.add(gorsel);
    return loaded;
  });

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
    if (!token || !now || !ayniHesap(token, now)) throw new Error(SESSION_TEXT);
    return now;
  }

  /** Whether an earlier try with this very content has arrived after all. Rejects when the server can't say. */
  async function arrivedEarlier(content: string) {
    const earlier = unconfirmed.current;
    if (earlier?.content !== content) return false;
    const { hikayeler } = await kuyumcuHikayeleri(ownToken());
    return hikayeler.some(({ gorsel, durum }) => gorsel === earlier.url && durum !== 'kaldirildi');
  }

  /** Rejects when the story is not known to be published. */
  async function publish(photo: string, draft: Draft) {
    const content = JSON.stringify(storyRequest(draft, photo));
    let url: string | null = null;
    try {
      if (!(await arrivedEarlier(content))) {
        url = await uploadImage(ownToken(), photo);
        unconfirmed.current = { content, url };
        await kuyumcuHikayePaylas(ownToken(), storyRequest(draft, url));
      }
      reload();
    } catch (failure) {
      // The server may have acted; and this is where a session that the upload found revoked gets reported.
      const reloaded = reload();
      if (url === null || !yanitBelirsizMi(failure)) return Promise.reject(failure);
      await reloaded;
      if (!published.current.has(url)) return Promise.reject(failure);
    }
    unconfirmed.current = null;
  }

  async function remove(storyId: string) {
    await kuyumcuHikayeSil(ownToken(), storyId);
    reload();
  }

  const loadError = !token && oturumYuklendi ? SESSION_TEXT : error && errorText(error);
  return { answer, loadError, publish, remove };
}
