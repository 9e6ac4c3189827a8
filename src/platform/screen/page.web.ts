/** Gives the page around the app the look in use: its background, scroll bars, dialogs and form fields. */
export function paintPage(dark: boolean, background: string): void {
  const { style } = document.documentElement;
  style.colorScheme = dark ? 'dark' : 'light';
  style.setProperty('--zemin', background);
}
