// For tests: what the testing library has no query for, and a tap as a phone sends it.
import { act, fireEvent, screen } from '@testing-library/react-native';

type Piece = 'Image' | 'Modal' | 'RCTRefreshControl' | 'RCTScrollView';

/** The native pieces of this type, from top to bottom. */
export const pieces = (type: Piece) => screen.container.queryAll((each) => each.type === type);

export function onlyPiece(type: Piece) {
  const found = pieces(type);
  if (!found[0] || found.length > 1) throw new Error(`${found.length} pieces are a ${type}, not one`);
  return found[0];
}

/** Android's back action over an open sheet. */
export const goBack = () => act(() => onlyPiece('Modal').props.onRequestClose());

type Element = Parameters<typeof fireEvent>[0];

/**
 * Goes on at once, like a phone. `fireEvent` itself also waits for the promise that the handler returns: for ever, where
 * the test has yet to answer a request.
 */
export const tap = (element: Element) => act(async () => void fireEvent.press(element));

/** Moves a switch, and goes on at once like `tap`. */
export const flip = (element: Element, on: boolean) =>
  act(async () => void fireEvent(element, 'valueChange', on));

/**
 * Only what a tap calls, for taps that come before the first of them is drawn:
 * `await act(async () => { touch(save); touch(save); })`. What `fireEvent` fires is drawn before the next can be.
 */
export function touch(element: Element) {
  let target: Element | null = element;
  while (target && !target.props.onClick) target = target.parent;
  if (!target) throw new Error('Nothing here can be tapped');
  target.props.onClick({});
}
