import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/** The system answers late. What mounts after the first answer starts from it, and so never begins to move. */
let lastKnown = false;
const remember = (reduced: boolean) => {
  lastKnown = reduced;
};

/** Whether the system asks apps to hold still. */
export function useHareketAzalt(): boolean {
  const [reduced, setReduced] = useState(() => lastKnown);
  useEffect(() => {
    let mounted = true;
    const take = (enabled: boolean) => {
      remember(enabled);
      if (mounted) setReduced(enabled);
    };
    AccessibilityInfo.isReduceMotionEnabled().then(take, () => undefined);
    const listener = AccessibilityInfo.addEventListener('reduceMotionChanged', take);
    return () => {
      mounted = false;
      listener?.remove();
    };
  }, []);
  return reduced;
}
