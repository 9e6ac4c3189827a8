// The gestures of a photo. They run on the animation thread; only their beginnings and ends are told to React.
import { Gesture } from 'react-native-gesture-handler';
import { type SharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

export const EN_BUYUK = 4;
const DOUBLE_TAP_SCALE = 2.5;
/** Fingers never come back to exactly 1. */
const UNZOOMED = 1.02;

/** Scale and offsets as they are drawn, and the scale as the last gesture left it. */
type Zoom = Record<'olcek' | 'x' | 'y' | 'sonOlcek', SharedValue<number>>;

/** Keeps an offset within what an enlarged frame of this size has to spare. */
export function sinirla(offset: number, scale: number, size: number): number {
  'worklet';
  const spare = ((scale - 1) * size) / 2;
  return Math.min(spare, Math.max(-spare, offset));
}

export function centreAt(zoom: Zoom, scale: number) {
  'worklet';
  zoom.olcek.set(withTiming(scale));
  zoom.x.set(withTiming(0));
  zoom.y.set(withTiming(0));
  zoom.sonOlcek.set(scale);
}

export interface ZoomFrame {
  en: number;
  boy: number;
  /** The photo may be moved. */
  yakin: boolean;
  setYakin(yakin: boolean): void;
  setPinching(pinching: boolean): void;
}

export function zoomGestures(zoom: Zoom, { en, boy, yakin, setYakin, setPinching }: ZoomFrame) {
  const { olcek, x, y, sonOlcek } = zoom;
  const moveTo = (toX: number, toY: number) => {
    'worklet';
    x.set(sinirla(toX, olcek.get(), en));
    y.set(sinirla(toY, olcek.get(), boy));
  };

  const pinch = Gesture.Pinch()
    .onStart(() => {
      'worklet';
      scheduleOnRN(setPinching, true);
    })
    .onUpdate(({ scale }) => {
      'worklet';
      olcek.set(Math.min(EN_BUYUK, Math.max(1, sonOlcek.get() * scale)));
    })
    .onEnd(() => {
      'worklet';
      const zoomed = olcek.get() > UNZOOMED;
      if (zoomed) {
        sonOlcek.set(olcek.get());
        moveTo(x.get(), y.get());
      } else centreAt(zoom, 1);
      scheduleOnRN(setYakin, zoomed);
      scheduleOnRN(setPinching, false);
    });

  const pan = Gesture.Pan()
    .enabled(yakin)
    // Not the whole way since the finger came down: part of that may lie before the end of a pinch.
    .onChange(({ changeX, changeY }) => {
      'worklet';
      // After a pinch back to 1 the photo is on its way to the centre, which is where it rests.
      if (sonOlcek.get() > UNZOOMED) moveTo(x.get() + changeX, y.get() + changeY);
    });

  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    // Without a bound, two quick swipes would be a double tap.
    .maxDistance(40)
    .onEnd((_, recognised) => {
      'worklet';
      if (!recognised) return;
      const scale = olcek.get() > UNZOOMED ? 1 : DOUBLE_TAP_SCALE;
      centreAt(zoom, scale);
      scheduleOnRN(setYakin, scale > 1);
    });

  return Gesture.Simultaneous(pinch, pan, doubleTap);
}
