import type { GestureResponderEvent } from 'react-native';

/** The longest time between the taps of a double tap. */
const DOUBLE_TAP_MS = 400;

/** How long further taps are ignored, for members who tap three times. */
const BURST_MS = 600;

/** The longest distance between them, in points. */
const MAX_DISTANCE = 24;

let accepted = { control: undefined as unknown, isLeaving: false, time: -Infinity, x: 0, y: 0 };
let latestTime = -Infinity;

/**
 * Whether this is the second tap of a double tap, and hits another control, which the first tap has opened or moved
 * there. Quick taps that each leave a screen aren't stray: members leave several in a row. Nor are TalkBack's presses,
 * which have no position. For browsers, see `ignoreDoubleClicks`.
 */
export function isStrayTap({ currentTarget, nativeEvent }: Partial<GestureResponderEvent> = {}, isLeaving = false) {
  if (!nativeEvent?.pageX) return false;
  const control: unknown = currentTarget;
  const { pageX: x, pageY: y, timestamp: time } = nativeEvent;
  const isQuick = time - latestTime < DOUBLE_TAP_MS && time - accepted.time < BURST_MS;
  const isOther = control !== accepted.control && !(isLeaving && accepted.isLeaving);
  const isStray = isQuick && isOther && Math.hypot(x - accepted.x, y - accepted.y) < MAX_DISTANCE;
  latestTime = time;
  // Ignored taps don't extend the burst, or all further quick taps would be ignored, too.
  if (!isStray) accepted = { control, isLeaving, time, x, y };
  return isStray;
}
