import { router } from 'expo-router';

/** Not `push`: a double tap would stack the page twice, and count two visits. */
export const magazayiAc = (id: string): void => router.navigate({ pathname: '/magaza/[id]', params: { id } });
