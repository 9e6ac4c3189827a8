import { parseJson } from '@/core/base/readers';
import type { TapSource } from './notification-taps';

// Whoever plays the phone's owner taps a push by sending the page this event with the push as its detail:
// {identifier, date, title, body, data}. The last tap stays known over a reload, as on a phone.
const TAP_EVENT = 'bildirime-dokun';
const LAST_TAP_KEY = 'telefon:son-dokunus';

const asResponse = (push: unknown) => {
  const { date, ...request } = Object(push);
  const { identifier, ...content } = request;
  return { notification: { date, request: { identifier, content } } };
};

export const notificationTaps: TapSource = {
  async launchTap() {
    const last = parseJson(localStorage.getItem(LAST_TAP_KEY));
    return last ? asResponse(last) : null;
  },
  listen(onTap) {
    const handle = (event: Event) => {
      const { detail } = event as CustomEvent<unknown>;
      localStorage.setItem(LAST_TAP_KEY, JSON.stringify(detail));
      onTap(asResponse(detail));
    };
    window.addEventListener(TAP_EVENT, handle);
    return () => window.removeEventListener(TAP_EVENT, handle);
  },
};
