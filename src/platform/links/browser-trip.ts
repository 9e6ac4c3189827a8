// A visit to a web page that ends by sending the browser back to the app.
import { createURL } from 'expo-linking';
import { openAuthSessionAsync } from 'expo-web-browser';

export const appAddress = (path: string): string => createURL(path);

/** Gives the whole address at which the page came back, or null when the user left it another way. */
export async function browseUntil(page: string, returnAddress: string): Promise<string | null> {
  const result = await openAuthSessionAsync(page, returnAddress, { preferEphemeralSession: true });
  return result.type === 'success' ? result.url : null;
}
