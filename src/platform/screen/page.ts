/** Only a browser has a page around the app. */
export const paintPage = (_dark: boolean, _background: string): void => undefined;
