// Capturing views and measuring pictures. A played picture is a file that holds its size and its texts.
import { WINDOW } from '../engine/device';
import { type Play, refusal } from '../engine/modules';
import { everyView, textOf } from '../engine/view';
import { Files } from './files';

export interface Picture {
  width: number;
  height: number;
  texts: string[];
}

export const pictureFile = (picture: Picture) => JSON.stringify(picture);

export function readPicture(content: Buffer): Picture | undefined {
  return content.toString().startsWith('{"width"') ? JSON.parse(content.toString()) : undefined;
}

export const play: Play = ({ os, device, surface }) => {
  const files = device.use(Files);
  return {
    turbo: {
      RNViewShot: {
        async captureRef(tag: number, options: { format: string; width?: number; height?: number }) {
          const view = surface.find(tag);
          const frame = surface.frameOf(tag);
          if (!view) throw refusal('EUNSPECIFIED', `No view found with reactTag: ${tag}`);
          if (!frame?.width || !frame.height)
            throw refusal('EUNSPECIFIED', 'The content size must not be zero');
          // A size that is asked for counts in points on iOS, in pixels on Android.
          const pixels = (asked: number | undefined, own: number) =>
            Math.round(asked ? asked * (os === 'ios' ? WINDOW.scale : 1) : own * WINDOW.scale);
          const picture = {
            width: pixels(options.width, frame.width),
            height: pixels(options.height, frame.height),
            texts: everyView([view]).flatMap((each) => (each.name === 'RCTText' ? textOf(each) : [])),
          };
          const uri = files.add(`snapshot-${files.all.size}.${options.format}`, pictureFile(picture));
          return os === 'ios' ? uri.replace('file://', '') : uri;
        },
        releaseCapture: (uri: string) => void files.all.delete(uri.replace(/^\//, 'file:///')),
      },
      ImageLoader: {
        async getSize(uri: string) {
          const size = uri.startsWith('file:') ? readPicture(files.read(uri)) : { width: 600, height: 600 };
          if (!size) throw refusal('E_GET_SIZE_FAILURE', `Failed to get the size of ${uri}`);
          return os === 'ios' ? [size.width, size.height] : { width: size.width, height: size.height };
        },
        prefetchImage: async () => true,
      },
    },
  };
};
