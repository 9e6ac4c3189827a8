// What the app asks of a view through its ref.
import type { Play } from '../engine/modules';
import type { Props, View } from '../engine/view';

type Answer = (...numbers: number[]) => void;

export const play: Play = ({ surface }) => {
  const box = ({ tag }: View) => {
    const { x = 0, y = 0, width = 0, height = 0 } = surface.frameOf(tag) ?? {};
    return [x, y, width, height];
  };
  return {
    turbo: {
      NativeDOMCxx: {
        linkRootNode: (tag: number) => ({ tag }),
        isConnected: ({ tag }: View) => surface.find(tag) !== undefined,
        getBoundingClientRect: box,
        measure: (view: View, answer: Answer) => answer(...box(view), ...box(view).slice(0, 2)),
        measureInWindow: (view: View, answer: Answer) => answer(...box(view)),
        measureLayout: (view: View, _within: View, _failed: unknown, answer: Answer) => answer(...box(view)),
        setNativeProps: (view: View, props: Props) => void Object.assign(view.props, props),
      },
    },
  };
};
