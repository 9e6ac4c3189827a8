import { Appearance } from 'react-native';

export const phoneIsDark = (): boolean => Appearance.getColorScheme() === 'dark';

export function onPhoneScheme(listener: () => void): () => void {
  const abonelik = Appearance.addChangeListener(listener);
  return () => abonelik.remove();
}
