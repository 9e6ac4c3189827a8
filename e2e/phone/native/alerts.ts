import type { Play } from '../engine/modules';
import { Foreground } from './system';

export interface Alert {
  title: string;
  message: string;
  buttons: string[];
  choose(button: string): void;
  /** What Android's back button does; missing where the alert can't be left so. */
  dismiss?(): void;
}

/** The system's alerts that are open; the last is in front. */
export class Alerts {
  open: Alert[] = [];
}

interface AndroidAlert {
  title?: string;
  message?: string;
  cancelable?: boolean;
  buttonNeutral?: string;
  buttonNegative?: string;
  buttonPositive?: string;
}

const KEYS = { buttonNeutral: -3, buttonNegative: -2, buttonPositive: -1 };

export const play: Play = ({ device, realm }) => {
  const alerts = device.use(Alerts);
  const foreground = device.use(Foreground);
  realm.onEnd(() => {
    alerts.open = [];
    foreground.kept = null;
  });

  function show(
    texts: { title?: string; message?: string },
    actions: Map<string, () => void>,
    left?: () => void,
  ) {
    const close = (action?: () => void) => {
      alerts.open = alerts.open.filter((other) => other !== alert);
      if (action) realm.enter(action);
    };
    const alert: Alert = {
      title: texts.title ?? '',
      message: texts.message ?? '',
      buttons: [...actions.keys()],
      choose: (button) => close(actions.get(button)),
      dismiss: left && (() => close(left)),
    };
    alerts.open.push(alert);
  }

  function showOnAndroid(
    alert: AndroidAlert,
    failed: unknown,
    answer: (action: string, key?: number) => void,
  ) {
    // Behind another screen it keeps one for later, the last (DialogModule.kt, fragmentToShow).
    if (foreground.state === 'background') {
      foreground.kept = () => showOnAndroid(alert, failed, answer);
      return;
    }
    // Android shows one at a time: a new one takes the place of the last.
    for (const former of alerts.open.splice(0)) realm.later(() => former.dismiss?.());
    const actions = new Map<string, () => void>();
    for (const [place, key] of Object.entries(KEYS)) {
      const text = alert[place as keyof typeof KEYS];
      if (text) actions.set(text, () => answer('buttonClicked', key));
    }
    show(alert, actions, alert.cancelable ? () => answer('dismissed') : undefined);
  }

  return {
    turbo: {
      DialogManagerAndroid: {
        getConstants: () => ({ buttonClicked: 'buttonClicked', dismissed: 'dismissed', ...KEYS }),
        showAlert: showOnAndroid,
      },
      AlertManager: {
        alertWithArgs(
          alert: { title?: string; buttons: Record<string, string>[] },
          answer: (key: string) => void,
        ) {
          // Without a scene in front its window is never seen (RCTAlertController.mm, alertWindow; RCTUtils.mm, RCTKeyWindow).
          if (foreground.state === 'background') return;
          const buttons = alert.buttons.flatMap(Object.entries);
          show(alert, new Map(buttons.map(([key, text]) => [text, () => answer(key)])));
        },
      },
    },
  };
};
