import { act, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { AccessibilityInfo, Animated, DeviceEventEmitter, Keyboard, Text } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { goBack, tap } from '@/ui/test-screen';
import { BottomSheet } from './bottom-sheet';

const onClose = jest.fn();
const dismiss = jest.spyOn(Keyboard, 'dismiss');

async function open(props: Partial<ComponentProps<typeof BottomSheet>> = {}) {
  await render(
    <SafeAreaInsetsContext value={{ top: 40, bottom: 30, left: 0, right: 0 }}>
      <BottomSheet open onClose={onClose} title="Hedef" label="Sayfa" {...props}>
        <Text>İçerik</Text>
      </BottomSheet>
    </SafeAreaInsetsContext>,
  );
  await act(async () => undefined);
}
const keyboard = (height: number) =>
  act(() =>
    DeviceEventEmitter.emit(height ? 'keyboardDidShow' : 'keyboardDidHide', { endCoordinates: { height } }),
  );

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => keyboard(0));

test.each([
  [{}, 3],
  [{ locked: true }, 0],
])('the veil, the back action and "Vazgeç" close it, unless it is locked: %j', async (props, times) => {
  await open(props);
  await tap(screen.getByLabelText('Kapat'));
  await tap(screen.getByText('Vazgeç'));
  await goBack();
  expect(onClose).toHaveBeenCalledTimes(times);
});

test.each(['keyboard', 'nothing'] as const)(
  'a veil that does not close is no control: %s',
  async (tapBeside) => {
    await open({ tapBeside, closeText: null });
    expect(screen.queryByRole('button')).toBeNull();
  },
);

test('it stays above the keyboard, which a tap beside it hides first', async () => {
  await open({ tapBeside: 'keyboard-first' });
  await keyboard(300);
  expect(screen.getAllByLabelText('Sayfa').at(-1)).toHaveStyle({ paddingBottom: 316 });
  await tap(screen.getByLabelText('Kapat'));
  expect(dismiss).toHaveBeenCalledTimes(1);
  expect(onClose).not.toHaveBeenCalled();

  await keyboard(0);
  expect(screen.getAllByLabelText('Sayfa').at(-1)).toHaveStyle({ paddingBottom: 46 });
  await tap(screen.getByLabelText('Kapat'));
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('once reduced motion is known, no sheet begins to slide', async () => {
  const timing = jest.spyOn(Animated, 'timing');
  jest.spyOn(AccessibilityInfo, 'isReduceMotionEnabled').mockResolvedValue(true);
  await open();
  expect(timing).toHaveBeenCalledTimes(1);
  await open();
  expect(timing).toHaveBeenCalledTimes(1);
});
