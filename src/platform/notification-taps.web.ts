import { parseJson } from '@/core/base/readers';
import type { TapSource } from './notification-taps';

// Whoever plays the phone's owner taps a push by sending the page this event with the push as its detail:
// {identifier, date, title, body, data}. The last tap stays known over a reload, as on a phone.
const DOKUNUS = 'bildirime-dokun';
const SON_DOKUNUS = 'telefon:son-dokunus';

const yanit = (push: unknown) => {
  const { date, ...istek } = Object(push);
  const { identifier, ...content } = istek;
  return { notification: { date, request: { identifier, content } } };
};

export const notificationTaps: TapSource = {
  async launchTap() {
    const son = parseJson(localStorage.getItem(SON_DOKUNUS));
    return son ? yanit(son) : null;
  },
  listen(onTap) {
    const dinle = (olay: Event) => {
      const { detail } = olay as CustomEvent<unknown>;
      localStorage.setItem(SON_DOKUNUS, JSON.stringify(detail));
      onTap(yanit(detail));
    };
    window.addEventListener(DOKUNUS, dinle);
    return () => window.removeEventListener(DOKUNUS, dinle);
  },
};
