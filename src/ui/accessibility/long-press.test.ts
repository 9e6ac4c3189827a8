import type { AccessibilityActionEvent } from 'react-native';
import { ekEylemler, uzunBasmaErisimi } from './long-press';

test('a screen reader reaches the long press and the further actions', () => {
  const long = jest.fn();
  const remove = jest.fn();
  const { accessibilityActions, onAccessibilityAction } = uzunBasmaErisimi('Grafik', long, [
    { ad: 'Sil', yap: remove },
  ]);
  expect(accessibilityActions).toEqual([
    { name: 'activate', label: 'Grafik' },
    { name: 'longpress', label: 'Grafik' },
    { name: 'Sil', label: 'Sil' },
  ]);
  for (const actionName of ['activate', 'longpress', 'Sil', 'magicTap'])
    onAccessibilityAction?.({ nativeEvent: { actionName } } as AccessibilityActionEvent);
  expect(long).toHaveBeenCalledTimes(2);
  expect(remove).toHaveBeenCalledTimes(1);
  expect(ekEylemler([])).toEqual({});
});
