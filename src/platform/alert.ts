import { Alert } from 'react-native';
import { steadyNow } from '@/core/base/steady-clock';
import { type AlertButton, type AlertOptions, runAction, withDefaultButton } from './alert-buttons';
import { inBackground, onReturn } from './lifecycle/app-state';

let phoneAlert: typeof Alert.alert | null = null;

/** Longer than between the two taps of a double tap. */
const DOUBLE_TAP_MS = 500;
/** The last alert, until it is answered. */
let open: { words: string; since: number } | null = null;

/** What came up while the app was in the background. An iPhone would never show it, and Android only the last. */
const waiting: (() => void)[] = [];

function inFront(show: () => void) {
  if (!inBackground()) return show();
  if (waiting.push(show) > 1) return;
  const stop = onReturn(() => {
    stop();
    for (const each of waiting.splice(0)) each();
  });
}

/** Asks or tells the user something. Without buttons of its own it shows "Tamam". */
export function showAlert(
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: AlertOptions,
): void {
  const words = `${title}\n${message}`;
  // A double tap asks twice. An iPhone would show the second question after the first one's answer, and take another.
  if (open?.words === words && steadyNow() - open.since < DOUBLE_TAP_MS) {
    void runAction(options?.onDismiss);
    return;
  }
  open = { words, since: steadyNow() };
  const answering = withDefaultButton(buttons).map((button) => ({
    ...button,
    onPress() {
      open = null;
      void runAction(button.onPress);
    },
  }));
  inFront(() =>
    (phoneAlert ?? Alert.alert)(title, message, answering, options as Parameters<typeof Alert.alert>[3]),
  );
}

/** From now on the toolkit's own call goes the same way. */
export function installAlerts(): void {
  if (phoneAlert) return;
  phoneAlert = Alert.alert;
  Alert.alert = showAlert as typeof Alert.alert;
}
