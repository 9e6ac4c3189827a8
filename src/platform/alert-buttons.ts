/** A button of an alert. Its action may be asynchronous; nobody waits for it. */
export interface AlertButton {
  text?: string;
  onPress?: () => unknown;
  style?: 'default' | 'cancel' | 'destructive';
  isPreferred?: boolean;
}

export interface AlertOptions {
  /** It may be left without a choice: by the back button, or by a tap beside it. */
  cancelable?: boolean;
  /** It was left without a choice. */
  onDismiss?: () => unknown;
}

/** Runs an action of an alert. Whoever wrote it tells the user of failures; one that slips through stops nothing. */
export async function runAction(action?: () => unknown): Promise<void> {
  try {
    await action?.();
  } catch (error) {
    console.error('An alert action failed', error);
  }
}

/** Every alert has a button. */
export const withDefaultButton = (buttons?: AlertButton[]): AlertButton[] =>
  buttons?.length ? buttons : [{ text: 'Tamam' }];
