import type { GestureResponderEvent, NativeTouchEvent } from 'react-native';

/** A finger that lies there longer before the next one comes rests, or holds the phone. */
const REST_MS = 500;
/** A finger that moves on farther pulls the page, or means no key any more. */
const SLIP = 30;
const ROWS = 4;
const KEYS_IN_ROW = 4;

interface Finger {
  id: NativeTouchEvent['identifier'];
  since: number;
  x: number;
  y: number;
  /** Its key's place in the order of reading, until it is typed. */
  key: number | null;
}

export type OverlappingTaps = ReturnType<typeof createOverlappingTaps>;

/**
 * Fast thumbs overlap: the second comes down before the first has gone up. React Native gives that touch to no button, and may
 * lose the first one with it: 125 would stand there as 15. So while more fingers than one are down, the keypad itself types
 * each one's key, which it finds by its place: when it goes up, or one that came later does. A finger alone stays the buttons'
 * own business.
 */
export function createOverlappingTaps() {
  /** On the keypad, in the order in which they came down. */
  let fingers: Finger[] = [];
  /** More than one is down, or was: what a button reports at their end has been typed here. */
  let together = false;
  /** From where the layout has the keypad to where it is: a sheet slides in without telling the layout. */
  let shift = { x: 0, y: 0 };

  const start = (event: GestureResponderEvent) => {
    const { touches, changedTouches, timestamp } = event.nativeEvent;
    if (touches.length === 1) {
      fingers = [];
      together = false;
    }
    const keypad = boxOf(event.currentTarget);
    // A browser measures later: there the buttons are left alone.
    if (keypad.width === 0) return;
    const { targetTouches = changedTouches } = event.nativeEvent as TouchesOfView;
    // An iPhone tells every touched view of all fingers that came down at once.
    const own = changedTouches.filter((touch) =>
      targetTouches.some((each) => each.identifier === touch.identifier),
    );
    if (fingers.length === 0 && own[0]) {
      const touched = boxOf(event.target);
      shift = {
        x: own[0].pageX - own[0].locationX - touched.x,
        y: own[0].pageY - own[0].locationY - touched.y,
      };
    }
    together = touches.length > 1;
    for (const finger of fingers) if (timestamp - finger.since > REST_MS) finger.key = null;
    for (const { identifier, pageX, pageY } of own) {
      const column = Math.floor(((pageX - shift.x - keypad.x) / keypad.width) * KEYS_IN_ROW);
      const row = Math.floor(((pageY - shift.y - keypad.y) / keypad.height) * ROWS);
      const hit = column >= 0 && column < KEYS_IN_ROW && row >= 0 && row < ROWS;
      const key = hit ? row * KEYS_IN_ROW + column : null;
      fingers.push({ id: identifier, since: timestamp, x: pageX, y: pageY, key });
    }
  };

  const end = ({ nativeEvent }: GestureResponderEvent, type: (key: number) => void) => {
    const { touches, changedTouches } = nativeEvent;
    const isUp = ({ id }: Finger) => changedTouches.some(({ identifier }) => identifier === id);
    const upTo = fingers.findLastIndex(isUp) + 1;
    // No button reports anything before the last finger has gone up.
    together ||= upTo > 0 && touches.length > 0;
    for (const finger of together ? fingers.slice(0, upTo) : []) {
      const now = [...changedTouches, ...touches].find(({ identifier }) => identifier === finger.id);
      const slipped = !now || Math.hypot(now.pageX - finger.x, now.pageY - finger.y) > SLIP;
      if (finger.key !== null && !slipped) type(finger.key);
      finger.key = null;
    }
    fingers = fingers.filter((finger) => !isUp(finger));
    if (touches.length === 0) together = false;
  };

  return {
    /** For the view around four rows of four keys. `type` gets a key's place, from 0 to 15 in the order of reading. */
    heard: (type: (key: number) => void) => ({
      collapsable: false,
      onTouchStart: start,
      onTouchEnd: (event: GestureResponderEvent) => end(event, type),
      onTouchCancel: () => {
        fingers = [];
        together = false;
      },
    }),
    /** Whether the press that a button reports is still to be typed. */
    isNew(): boolean {
      if (together) return false;
      for (const finger of fingers) finger.key = null;
      return true;
    },
  };
}

/** Only an iPhone tells which touches are the view's own. */
type TouchesOfView = NativeTouchEvent & { targetTouches?: NativeTouchEvent[] };

function boxOf(view: GestureResponderEvent['target']) {
  let box = { x: 0, y: 0, width: 0, height: 0 };
  if (typeof view === 'object')
    view.measure((_x, _y, width, height, x, y) => {
      box = { x, y, width, height };
    });
  return box;
}
