import { renderHook } from '@testing-library/react-native';
import { Unanswered } from '@/core/api/client';
import type { ListedStory } from '@/core/stories/lists';
import { onayBekle } from '@/panel/kit/dialogs';
import { usePostOnce } from './use-post-once';

jest.mock('expo-router', () => ({ router: {} }));
jest.mock('@/panel/kit/dialogs', () => ({ onayBekle: jest.fn() }));

const LOST = new Unanswered('offline');

test('a story that arrived unseen is not added again, unless its author wants another', async () => {
  let offline = true;
  const live: ListedStory[] = [];
  const read = async () => {
    if (offline) throw LOST;
    return { hikayeler: live };
  };
  const { result } = await renderHook(() => usePostOnce(read));
  const post = (baslik: string, answer?: Error) =>
    result.current({
      content: baslik,
      send: async () => {
        live.push({ baslik } as ListedStory);
        if (answer) throw answer;
      },
      find: (stories) => stories.find((story) => story.baslik === baslik),
    });

  await expect(post('A', LOST)).rejects.toThrow('yapılmış olabilir');
  await expect(post('A')).rejects.toBe(LOST);
  offline = false;
  expect([await post('A'), live.length]).toEqual([true, 1]);

  offline = true;
  await expect(post('B', LOST)).rejects.toThrow();
  offline = false;
  jest.mocked(onayBekle).mockResolvedValue(false);
  expect([await post('C'), live.length]).toEqual([false, 2]);
  expect(jest.mocked(onayBekle).mock.lastCall?.[1]).toContain('“B”');
  expect([await post('C'), live.length]).toEqual([true, 3]);
});
