import { Appearance } from 'react-native';

export const phoneIsDark = (): boolean => Appearance.getColorScheme() === 'dark';

export function onPhoneScheme(listener: () => void): () => void {
  const subscription = Appearance.addChangeListener(listener);
  return () => subscription.remove();
}
