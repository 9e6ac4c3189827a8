import { AccessibilityInfo } from 'react-native';

/** iOS knows no live regions: it has to be told what to say. */
export function announce(text: string): void {
  AccessibilityInfo.announceForAccessibility(text);
}
