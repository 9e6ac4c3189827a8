import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Whether a screen reader is on. A system that doesn't answer counts as "off". */
export function useScreenReader(): boolean {
  const [enabled, setEnabled] = useState(false);
  useEffect(() => {
    AccessibilityInfo.isScreenReaderEnabled().then(setEnabled, () => undefined);
    const listener = AccessibilityInfo.addEventListener('screenReaderChanged', setEnabled);
    return () => listener?.remove();
  }, []);
  return enabled;
}
