// One finger on the viewer: a tap turns the page, a hold pauses it, a drag downwards closes.
import type { Player } from './player';

const HOLD_MS = 220;
const DRAG_STARTS = 12;
const DRAG_CLOSES = 110;

interface Point {
  pageX: number;
  pageY: number;
}

interface Screen {
  follow(distance: number): void;
  springBack(): void;
  close(): void;
}

export function createTouches({ durdur, devam }: Pick<Player, 'durdur' | 'devam'>, screen: Screen) {
  let start: Point = { pageX: 0, pageY: 0 };
  let holdTimer: ReturnType<typeof setTimeout> | undefined;
  let held = false;
  let dragging = false;

  const down = ({ pageY }: Point) => pageY - start.pageY;
  const aside = ({ pageX }: Point) => Math.abs(pageX - start.pageX);

  function dragCancelled() {
    dragging = false;
    screen.springBack();
    devam();
  }

  return {
    /** Anywhere on the screen. */
    began({ pageX, pageY }: Point) {
      start = { pageX, pageY };
    },

    zonePressed() {
      held = false;
      holdTimer = setTimeout(() => {
        held = true;
        durdur();
      }, HOLD_MS);
    },
    zoneLifted(at: Point, turn: () => void) {
      clearTimeout(holdTimer);
      devam();
      const swiped = Math.max(aside(at), Math.abs(down(at))) > DRAG_STARTS;
      if (!held && !swiped) turn();
    },
    /** The drag has taken the touch over, or the system has. */
    zoneLost() {
      clearTimeout(holdTimer);
      if (!dragging) devam();
    },

    isDrag: (at: Point) => down(at) > DRAG_STARTS && down(at) > aside(at),
    dragStarted() {
      dragging = true;
      durdur();
    },
    dragged: (at: Point) => screen.follow(Math.max(0, down(at))),
    dragReleased: (at: Point) => (down(at) > DRAG_CLOSES ? screen.close() : dragCancelled()),
    dragCancelled,
  };
}
