import { act, renderHook } from '@testing-library/react-native';
import { useEdits } from './use-edits';

interface Props {
  server: { open: boolean; note: string };
  saving?: boolean;
}

const mount = (server: Props['server']) =>
  renderHook((props: Props) => useEdits(props.server, props.saving), { initialProps: { server } });

test('a field put back while its change is being saved is the next edit, not forgotten with the answer', () => {
  const { result, rerender } = mount({ open: true, note: 'a' });
  act(() => result.current.change({ open: false, note: 'b' }));
  const sent = result.current.edits;
  rerender({ server: { open: true, note: 'a' }, saving: true });
  act(() => result.current.change({ open: true }));
  act(() => result.current.saved(sent));
  rerender({ server: { open: false, note: 'b' } });
  expect(result.current).toMatchObject({
    value: { open: true, note: 'b' },
    edits: { open: true },
    dirty: true,
  });
});

test('a field that says again what the server says is untouched, also after a save that was refused', () => {
  const { result, rerender } = mount({ open: true, note: 'a' });
  act(() => result.current.change({ note: 'b' }));
  act(() => result.current.change({ note: 'a' }));
  rerender({ server: { open: true, note: 'of a colleague' } });
  expect(result.current).toMatchObject({ value: { note: 'of a colleague' }, dirty: false });

  act(() => result.current.change({ open: false }));
  rerender({ server: { open: true, note: 'a' }, saving: true });
  act(() => result.current.change({ open: true }));
  rerender({ server: { open: true, note: 'a' } });
  expect(result.current).toMatchObject({ edits: {}, dirty: false });
});
