import type { AccessibilityActionEvent, AccessibilityActionInfo } from 'react-native';
import { tuslaAc } from '@/platform/key-press';

/** One more thing that a screen reader offers on a control. */
export interface EkEylem {
  ad: string;
  yap: () => void;
}

/** Props to spread on the control. */
export interface ErisimEylemleri {
  accessibilityActions?: AccessibilityActionInfo[];
  onAccessibilityAction?: (olay: AccessibilityActionEvent) => void;
}

function eylemler(liste: readonly (EkEylem & { etiket?: string })[]): ErisimEylemleri {
  if (liste.length === 0) return {};
  return {
    accessibilityActions: liste.map(({ ad, etiket = ad }) => ({ name: ad, label: etiket })),
    onAccessibilityAction: ({ nativeEvent }) => liste.find(({ ad }) => ad === nativeEvent.actionName)?.yap(),
  };
}

export const ekEylemler = (liste: readonly EkEylem[]): ErisimEylemleri => eylemler(liste);

/** Keeps a control usable with a screen reader when its main action is a long press. */
export const uzunBasmaErisimi = (
  etiket: string,
  uzunBasinca: () => void,
  ek: readonly EkEylem[] = [],
): ErisimEylemleri => ({
  ...tuslaAc(uzunBasinca),
  ...eylemler([
    { ad: 'activate', etiket, yap: uzunBasinca },
    { ad: 'longpress', etiket, yap: uzunBasinca },
    ...ek,
  ]),
});
