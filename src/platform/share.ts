// The phone's share sheet. It settles when the user is done with it, whether something was sent or not.
import { Share } from 'react-native';
import { sleep } from '@/core/base/async';
import { RUNNING_PLATFORM } from './running-platform';

export interface FileShare {
  /** "image/png", "application/json" */
  type: string;
  title: string;
  /** The name that the receiver sees, with its ending. */
  name?: string;
}

export async function canShareFiles(): Promise<boolean> {
  try {
    return await (await import('expo-sharing')).isAvailableAsync();
  } catch {
    return false;
  }
}

export async function shareFile(uri: string, { type, title, name }: FileShare): Promise<void> {
  const { shareAsync } = await import('expo-sharing');
  const file = name && !uri.endsWith(`/${name}`) ? await copyAs(uri, name) : uri;
  await shareAsync(file, { mimeType: type, dialogTitle: title });
}

/** A phone shares a file under the name that it has. */
async function copyAs(uri: string, name: string): Promise<string> {
  const { File, Paths } = await import('expo-file-system');
  const copy = new File(Paths.cache, name);
  await new File(uri).copy(copy, { overwrite: true });
  return copy.uri;
}

/** Android says at once that it is done; its sheet takes this long to lie over the button. */
const SHEET_COMES_MS = 600;

export async function shareText(message: string, title?: string): Promise<void> {
  await (title ? Share.share({ message, title }, { dialogTitle: title }) : Share.share({ message }));
  if (RUNNING_PLATFORM === 'android') await sleep(SHEET_COMES_MS);
}
