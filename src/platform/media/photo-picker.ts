// A photo from the phone's library; in a browser, from the file chooser.
import { steadyNow } from '@/core/base/steady-clock';
import { squared } from './square-crop';

type PickedPhoto = { kind: 'photo'; uri: string } | { kind: 'cancelled' | 'refused' | 'failed' };

interface Options {
  /** Of the JPEG, from 0 to 1. */
  quality: number;
  /** The user crops it to a square first; a browser takes its middle. */
  square?: boolean;
}

/** Longer than between the two taps of a double tap. */
const OPENING_MS = 1000;
/** By `steadyNow`, since when the library is open. */
let openSince = Number.NEGATIVE_INFINITY;

/** Asks for the permission, then for the photo. Never rejects. */
export async function pickPhoto({ quality, square = false }: Options): Promise<PickedPhoto> {
  // An iPhone would lay a second library over the first, and forget what is chosen in that one.
  if (steadyNow() - openSince < OPENING_MS) return { kind: 'cancelled' };
  openSince = steadyNow();
  try {
    const picker: typeof import('expo-image-picker') = require('expo-image-picker');
    const { granted } = await picker.requestMediaLibraryPermissionsAsync();
    if (!granted) return { kind: 'refused' };
    const { assets } = await picker.launchImageLibraryAsync({
      mediaTypes: ['images'],
      allowsEditing: square,
      ...(square && { aspect: [1, 1] }),
      quality,
      // An iPhone's own format is one that neither the server nor other phones read.
      preferredAssetRepresentationMode: picker.UIImagePickerPreferredAssetRepresentationMode.Compatible,
    });
    const uri = assets?.[0]?.uri;
    if (!uri) return { kind: 'cancelled' };
    return { kind: 'photo', uri: square ? await squared(uri, quality) : uri };
  } catch {
    return { kind: 'failed' };
  } finally {
    openSince = Number.NEGATIVE_INFINITY;
  }
}
