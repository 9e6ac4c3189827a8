// What the app asks of a view through its ref, and React Native of the views above a touched one.
import type { Play } from '../engine/modules';
import { everyView, type Props, type View } from '../engine/view';

type Answer = (...numbers: number[]) => void;

const [DISCONNECTED, PRECEDING, FOLLOWING, CONTAINS, CONTAINED] = [1, 2, 4, 8, 16];

export const play: Play = ({ surface }) => {
  /** React's handle of each surface itself, which no view of the app stands for. */
  const roots = new Map<number, unknown>();
  const box = ({ tag }: View) => {
    const { x = 0, y = 0, width = 0, height = 0 } = surface.frameOf(tag) ?? {};
    return [x, y, width, height];
  };
  return {
    turbo: {
      NativeDOMCxx: {
        linkRootNode(tag: number, handle: unknown) {
          roots.set(tag, handle);
          return { tag };
        },
        getParentNode(view: View | number) {
          if (typeof view === 'number') return undefined;
          if (roots.has(view.tag)) return view.tag;
          const parent = surface.pathTo(view.tag).at(-2);
          return parent && (roots.get(parent) ?? surface.find(parent)?.handle);
        },
        compareDocumentPosition(one: View, other: View) {
          const [path, otherPath] = [one, other].map(({ tag }) => surface.pathTo(tag));
          if (!path!.length || path![0] !== otherPath![0]) return DISCONNECTED;
          if (otherPath!.includes(one.tag)) return CONTAINED | FOLLOWING;
          if (path!.includes(other.tag)) return CONTAINS | PRECEDING;
          const order = everyView(surface.views).map(({ tag }) => tag);
          return order.indexOf(one.tag) < order.indexOf(other.tag) ? FOLLOWING : PRECEDING;
        },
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
