import { BackHandler } from 'react-native';

/** Android's back button. `handle` gives true to keep the press to itself. Returns the stop function. */
export function onHardwareBack(handle: () => boolean): () => void {
  const listener = BackHandler.addEventListener('hardwareBackPress', handle);
  return () => listener.remove();
}
