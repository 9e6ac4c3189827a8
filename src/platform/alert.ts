import { Alert } from 'react-native';
import { type AlertButton, type AlertOptions, runAction, withDefaultButton } from './alert-buttons';

let phoneAlert: typeof Alert.alert | null = null;

/** Asks or tells the user something. Without buttons of its own it shows "Tamam". */
export function showAlert(
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: AlertOptions,
): void {
  (phoneAlert ?? Alert.alert)(
    title,
    message,
    withDefaultButton(buttons).map((button) =>
      button.onPress ? { ...button, onPress: () => void runAction(button.onPress) } : button,
    ),
    options as Parameters<typeof Alert.alert>[3],
  );
}

/** From now on the toolkit's own call goes the same way. */
export function installAlerts(): void {
  if (phoneAlert) return;
  phoneAlert = Alert.alert;
  Alert.alert = showAlert as typeof Alert.alert;
}
