import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { onHardwareBack } from '@/platform/screen/hardware-back';

/** Android's back button closes this part of the screen first, not the whole screen. */
export function useBack(close: () => void): void {
  const focused = useIsFocused();
  const run = useEffectEvent(() => {
    close();
    return true;
  });
  useEffect(() => (focused ? onHardwareBack(() => run()) : undefined), [focused]);
}
