// The phone's share sheet. It settles when the user is done with it, whether something was sent or not.
import { Share } from 'react-native';

export interface FileShare {
  /** "image/png", "application/json" */
  type: string;
  title: string;
}

export async function canShareFiles(): Promise<boolean> {
  try {
    return await (await import('expo-sharing')).isAvailableAsync();
  } catch {
    return false;
  }
}

export async function shareFile(uri: string, { type, title }: FileShare): Promise<void> {
  const { shareAsync } = await import('expo-sharing');
  await shareAsync(uri, { mimeType: type, dialogTitle: title, UTI: `public.${type.split('/')[1]}` });
}

export async function shareText(message: string): Promise<void> {
  await Share.share({ message });
}
