import { type Play, refusal } from '../engine/modules';
import { Files } from './files';
import { type Picture, readPicture } from './pictures';
import { underSystemScreen } from './system';

export interface Shared {
  title?: string;
  /** The message, or what the file holds. */
  text: string;
  /** Of a file only. */
  name?: string;
  type?: string;
  picture?: Picture;
}

/** What went to the share sheet. The user is done with it at once, unless its call is made to hang. */
export class ShareSheet {
  readonly shared: Shared[] = [];
  /** Picks "Mesajlar" or "Yazdır", and then cancels there. An iPhone's sheet is open again after that. */
  cancelsInside = false;
}

export const play: Play = (host) => {
  const { device, realm } = host;
  const sheet = device.use(ShareSheet);
  const { shared } = sheet;
  return {
    turbo: {
      ShareModule: {
        async share({ message }: { message: string }, title?: string) {
          shared.push({ text: message, title });
          // Answered as soon as the sheet is asked for (ShareModule.kt).
          realm.later(() => void underSystemScreen(host, () => {}));
          return { action: 'sharedAction' };
        },
      },
      ActionSheetManager: {
        showShareActionSheetWithOptions(
          { message, subject }: { message: string; subject?: string },
          _failed: unknown,
          done: (completed: boolean, activity: string) => void,
        ) {
          shared.push({ text: message, title: subject });
          host.surface.shareSheetStays(sheet.cancelsInside);
          // Whoever cancels inside an activity is never heard of again (RCTActionSheetManager.mm, completionWithItemsHandler).
          if (!sheet.cancelsInside) realm.later(() => done(true, 'com.apple.UIKit.activity.Message'));
        },
      },
    },
    expo: {
      ExpoSharing: {
        isAvailableAsync: undefined,
        async shareAsync(
          uri: string,
          { mimeType, dialogTitle }: { mimeType?: string; dialogTitle?: string },
        ) {
          if (!uri.startsWith('file://'))
            throw refusal('ERR_SHARING_INVALID_ARGS', 'Only local file URLs are supported');
          const content = device.use(Files).read(uri);
          // UIKit refuses it meanwhile, and the package waits for a sheet that never comes (SharingModule.swift, present).
          if (host.surface.moving) return new Promise(() => {});
          // Whoever cancels inside an activity is heard of at that moment (SharingModule.swift, completionWithItemsHandler).
          host.surface.shareSheetStays(sheet.cancelsInside);
          const name = decodeURI(uri).split('/').at(-1);
          await underSystemScreen(host, () => {
            shared.push({
              name,
              type: mimeType,
              title: dialogTitle,
              text: content.toString(),
              picture: readPicture(content),
            });
          });
        },
      },
    },
  };
};
