// A photo from the phone's library; in a browser, from the file chooser.
import { squared } from './square-crop';

type PickedPhoto = { kind: 'photo'; uri: string } | { kind: 'cancelled' | 'refused' | 'failed' };

interface Options {
  /** Of the JPEG, from 0 to 1. */
  quality: number;
  /** The user crops it to a square first; a browser takes its middle. */
  square?: boolean;
}

/** Asks for the permission, then for the photo. Never rejects. */
export async function pickPhoto({ quality, square = false }: Options): Promise<PickedPhoto> {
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
  }
}
