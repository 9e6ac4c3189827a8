/** Only a browser has a page around the app. */
export const paintPage = (_koyu: boolean, _zemin: string): void => undefined;
