import type { Play } from '../engine/modules';

export class Clipboard {
  text = '';
}

export const play: Play = ({ device }) => {
  const clipboard = device.use(Clipboard);
  return {
    expo: {
      ExpoClipboard: {
        isPasteButtonAvailable: false,
        getStringAsync: async () => clipboard.text,
        hasStringAsync: async () => clipboard.text !== '',
        async setStringAsync(text: unknown) {
          if (typeof text !== 'string') throw new Error('The 1st argument cannot be cast to type String');
          clipboard.text = text;
          return true;
        },
      },
    },
  };
};
