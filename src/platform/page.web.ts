/** Gives the page around the app the look in use: its background, scroll bars, dialogs and form fields. */
export function paintPage(koyu: boolean, zemin: string): void {
  const { style } = document.documentElement;
  style.colorScheme = koyu ? 'dark' : 'light';
  style.setProperty('--zemin', zemin);
}
