import type { AccessibilityActionEvent } from 'react-native';
import { ekEylemler, uzunBasmaErisimi } from './long-press';

test('a screen reader reaches the long press and the further actions', () => {
  const uzun = jest.fn();
  const sil = jest.fn();
  const { accessibilityActions, onAccessibilityAction } = uzunBasmaErisimi('Grafik', uzun, [
    { ad: 'Sil', yap: sil },
  ]);
  expect(accessibilityActions).toEqual([
    { name: 'activate', label: 'Grafik' },
    { name: 'longpress', label: 'Grafik' },
    { name: 'Sil', label: 'Sil' },
  ]);
  for (const actionName of ['activate', 'longpress', 'Sil', 'magicTap'])
    onAccessibilityAction?.({ nativeEvent: { actionName } } as AccessibilityActionEvent);
  expect(uzun).toHaveBeenCalledTimes(2);
  expect(sil).toHaveBeenCalledTimes(1);
  expect(ekEylemler([])).toEqual({});
});
