import { router } from 'expo-router';

/** Plays a ring that is on the screen. A notification comes without `shown`: its story may be newer than the feed in memory. */
export const openRing = (bas: string): void =>
  router.navigate({ pathname: '/hikaye', params: { bas, shown: '1' } });
