import { router } from 'expo-router';
import { useEffect } from 'react';

/** An address of earlier versions; it leads to the prices. A plain redirect would stack a second tab group. */
export function IstatistikStoryOnizleme() {
  useEffect(() => router.dismissTo('/'), []);
  return null;
}
