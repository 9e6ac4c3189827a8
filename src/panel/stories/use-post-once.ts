import { useRef } from 'react';
import { certain } from '@/core/api/certain';
import type { ListedStory } from '@/core/stories/lists';
import { onayBekle } from '@/panel/kit/dialogs';
import { yazmaHatasi } from '@/panel/kit/errors';

interface Post {
  /** Says whether a later try is the same story. */
  content: string;
  send(): Promise<unknown>;
  /** This very story, once the server has it. */
  find(stories: readonly ListedStory[]): ListedStory | undefined;
}

/**
 * Posts a story once. After a try that ended without an answer, and without a list to look it up in, the next one first
 * looks whether the earlier story is live, and asks before it adds another. True when the story is up.
 */
export function usePostOnce(read: () => Promise<{ hikayeler: readonly ListedStory[] }>) {
  const open = useRef<Post | null>(null);

  async function settledEarlier({ content }: Post): Promise<'done' | 'stop' | 'go'> {
    const earlier = open.current;
    if (!earlier) return 'go';
    const live = earlier.find((await read()).hikayeler);
    open.current = null;
    if (!live) return 'go';
    if (earlier.content === content) return 'done';
    const also = await onayBekle(
      'Önceki hikâye yayında',
      `“${live.baslik}” bağlantı kopmadan önce ulaşmış ve yayında. Bunu da ayrı bir hikâye olarak paylaşmak istiyor musun?`,
      'Bunu da paylaş',
    );
    return also ? 'go' : 'stop';
  }

  return async (post: Post): Promise<boolean> => {
    const earlier = await settledEarlier(post);
    if (earlier !== 'go') return earlier === 'done';
    const holds = ({ hikayeler }: { hikayeler: readonly ListedStory[] }) =>
      post.find(hikayeler) !== undefined;
    const outcome = await certain({ send: post.send, read, holds });
    if (outcome.kind === 'done') return true;
    if (outcome.kind === 'unknown') open.current = post;
    throw new Error(yazmaHatasi(outcome));
  };
}
