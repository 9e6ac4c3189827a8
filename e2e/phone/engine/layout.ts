// A rough layout, good enough for lists to draw and cards to have a size: views are as wide as their parent and as
// high as what they hold, unless their style names a size. It says nothing about how a screen looks.
import { WINDOW } from './device';
import { isScroller, type View } from './view';

export interface Frame {
  x: number;
  y: number;
  width: number;
  height: number;
}

const LINE = 20;
const number = (value: unknown) => (typeof value === 'number' ? value : undefined);
const isRow = ({ props }: View) => props.flexDirection === 'row';
const inFlow = ({ props }: View) => props.position !== 'absolute' && props.display !== 'none';

const heights = new WeakMap<View, number>();

function contentHeight(view: View): number {
  const { props, name, children } = view;
  if (name === 'RCTText') return number(props.lineHeight) ?? LINE;
  const inner = children.filter(inFlow).map(heightOf);
  const held = isRow(view) ? Math.max(0, ...inner) : inner.reduce((sum, height) => sum + height, 0);
  if (isScroller(view)) return Math.min(held || WINDOW.height, WINDOW.height);
  const padding = number(props.paddingVertical) ?? number(props.padding) ?? 0;
  const height = Math.max(held + 2 * padding, number(props.minHeight) ?? 0);
  // What fills its parent and holds nothing yet waits to hear its size.
  return height || (props.flex || (props.top === 0 && props.bottom === 0) ? WINDOW.height : 0);
}

function heightOf(view: View): number {
  if (!heights.has(view)) heights.set(view, number(view.props.height) ?? contentHeight(view));
  return heights.get(view)!;
}

/** The frame of each view within its parent, by tag. */
export function layOut(views: View[], parent?: View, room = WINDOW.width, frames = new Map<number, Frame>()) {
  let y = 0;
  for (const view of views) {
    const frame = {
      x: 0,
      y: inFlow(view) ? y : 0,
      width: number(view.props.width) ?? room,
      height: heightOf(view),
    };
    frames.set(view.tag, frame);
    if (inFlow(view) && !(parent && isRow(parent))) y += frame.height;
    layOut(view.children, view, frame.width, frames);
  }
  return frames;
}
