import { Redirect } from 'expo-router';

/** An address of earlier versions; it leads to the prices. */
export function IstatistikStoryOnizleme() {
  return <Redirect href="/" />;
}
