import { type Play, refusal } from '../engine/modules';

export class Links {
  /** The link that the app was last opened by. */
  incoming: string | null = null;
  /** What the app has opened outside itself; "app-settings:" is its page in the phone's settings. */
  readonly opened: string[] = [];
  /** The schemes that some app on the phone opens. */
  schemes = ['http', 'https', 'tel', 'mailto', 'geo', 'maps', 'market', 'itms-apps', 'whatsapp'];
  /** Ends iOS's sign-in browser: at an address of the app's, or without one as the user closes it. */
  endAuthSession: (url?: string) => void = () => {};
}

export const play: Play = ({ device, os }) => {
  const links = device.use(Links);
  const opens = (url: string) => links.schemes.includes(url.split(':')[0]!.toLowerCase());
  const linking = {
    getInitialURL: async () => links.incoming,
    canOpenURL: async (url: string) => opens(url),
    async openURL(url: string) {
      if (!opens(url)) throw refusal('EUNSPECIFIED', `Unable to open URL: ${url}`);
      links.opened.push(url);
      return true;
    },
    openSettings: async () => void links.opened.push('app-settings:'),
  };
  return {
    turbo: {
      IntentAndroid: os === 'android' ? linking : null,
      LinkingManager: os === 'ios' ? linking : null,
    },
    expo: {
      ExpoLinking: {
        getLinkingURL: () => links.incoming,
        clearInitialURL() {
          if (os === 'ios') links.incoming = null;
        },
      },
      ExpoWebBrowser: {
        async openBrowserAsync(url: string) {
          if (!/^https?:/i.test(url))
            throw refusal('ERR_WEB_BROWSER_INVALID_URL', 'The provided URL is not valid.');
          links.opened.push(url);
          return { type: os === 'ios' ? 'cancel' : 'opened' };
        },
        // Android has neither: there the package opens the plain browser and listens for the link.
        dismissBrowser: undefined,
        async openAuthSessionAsync(page: string) {
          links.opened.push(page);
          const url = await new Promise<string | undefined>((end) => {
            links.endAuthSession = end;
          });
          return url ? { type: 'success', url } : { type: 'cancel' };
        },
      },
    },
  };
};
