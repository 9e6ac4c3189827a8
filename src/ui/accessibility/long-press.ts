import type { AccessibilityActionEvent, AccessibilityActionInfo } from 'react-native';
import { pressByKey } from '@/platform/screen/key-press';

/** One more thing that a screen reader offers on a control. */
export interface ExtraAction {
  ad: string;
  yap: () => void;
}

/** Props to spread on the control. */
interface AccessibilityActions {
  accessibilityActions?: AccessibilityActionInfo[];
  onAccessibilityAction?: (event: AccessibilityActionEvent) => void;
}

function actionProps(actions: readonly (ExtraAction & { label?: string })[]): AccessibilityActions {
  if (actions.length === 0) return {};
  return {
    accessibilityActions: actions.map(({ ad, label = ad }) => ({ name: ad, label: label })),
    onAccessibilityAction: ({ nativeEvent }) =>
      actions.find(({ ad }) => ad === nativeEvent.actionName)?.yap(),
  };
}

export const ekEylemler = (actions: readonly ExtraAction[]): AccessibilityActions => actionProps(actions);

/** Keeps a control usable with a screen reader when its main action is a long press. */
export const uzunBasmaErisimi = (
  label: string,
  onLongPress: () => void,
  extra: readonly ExtraAction[] = [],
): AccessibilityActions => ({
  ...pressByKey(onLongPress),
  ...actionProps([
    { ad: 'activate', label, yap: onLongPress },
    { ad: 'longpress', label, yap: onLongPress },
    ...extra,
  ]),
});
