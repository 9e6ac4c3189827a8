import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Whether the system asks apps to hold still. */
export function useHareketAzalt(): boolean {
  const [azalt, setAzalt] = useState(false);
  useEffect(() => {
    let takili = true;
    AccessibilityInfo.isReduceMotionEnabled().then(
      (acik) => takili && setAzalt(acik),
      () => undefined,
    );
    const dinleyen = AccessibilityInfo.addEventListener('reduceMotionChanged', setAzalt);
    return () => {
      takili = false;
      dinleyen?.remove();
    };
  }, []);
  return azalt;
}
