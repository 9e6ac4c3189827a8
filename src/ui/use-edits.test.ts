import { act, renderHook } from '@testing-library/react-native';
import { useEdits } from './use-edits';

interface Shop {
  phone: string;
  address: string;
  hours: string[];
}
const shop: Shop = { phone: '1', address: 'Çarşı', hours: ['9', '18'] };

test('a field that nobody touched follows the server; one that was edited keeps its edit', () => {
  const { result, rerender } = renderHook((server: Shop | undefined) => useEdits(server), {
    initialProps: shop as Shop | undefined,
  });
  act(() => result.current.change({ hours: ['10', '18'] }));
  rerender({ ...shop, phone: '2' });
  expect(result.current).toMatchObject({
    value: { phone: '2', address: 'Çarşı', hours: ['10', '18'] },
    edits: { hours: ['10', '18'] },
  });
  act(() => result.current.change({ hours: ['9', '18'] }));
  expect(result.current.dirty).toBe(false);
});

test('what is typed during a save stays, and what was saved is no edit any more', () => {
  const { result } = renderHook(() => useEdits(shop));
  act(() => result.current.change({ phone: '3', address: 'Kale' }));
  const sent = result.current.edits;
  act(() => result.current.change({ address: 'Kale 5' }));
  act(() => result.current.saved(sent));
  expect(result.current.edits).toEqual({ address: 'Kale 5' });
});
