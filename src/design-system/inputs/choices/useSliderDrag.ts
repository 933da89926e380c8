import { useRef, useState } from 'react';
import type { GestureResponderEvent, GestureResponderHandlers } from 'react-native';

type Track = {
  /** Position of the marker in steps from the left; may be fractional. */
  step: number;
  lastStep: number;
  length: number;
  /** Start of the track within the touch area. */
  start: number;
  isDisabled: boolean;
  onMove: (step: number) => void;
  onEnd: (step: number) => void;
};

/** Touches this close grab the marker; others move it to the touch. */
const GRIP = 24;

/** Drags the marker along the track, snapping to steps. */
export function useSliderDrag({ step, lastStep, length, start, isDisabled, onMove, onEnd }: Track) {
  const drag = useRef({ pageX: 0, from: 0, step, before: { step, onMove } });
  const [isDragging, setIsDragging] = useState(false);

  const moveTo = (x: number) => {
    const next = Math.min(Math.max(Math.round((x / length) * lastStep), 0), lastStep);
    if (next === drag.current.step) return;
    drag.current.step = next;
    onMove(next);
  };

  const grant = ({ nativeEvent: { locationX, pageX } }: GestureResponderEvent) => {
    const touched = locationX - start;
    const marker = (step / lastStep) * length;
    const from = Math.abs(touched - marker) <= GRIP ? marker : touched;
    drag.current = { pageX, from, step, before: { step, onMove } };
    setIsDragging(true);
    moveTo(from);
    // `true` blocks native responders: otherwise Android's scroll view takes over a touch that moves up or down.
    return true;
  };

  const end = () => {
    setIsDragging(false);
    onEnd(drag.current.step);
  };

  /** The touch scrolls the form instead: restores the value. */
  const cancel = () => {
    setIsDragging(false);
    const { step: last, before } = drag.current;
    // If the value was between two steps, only the `onMove` from the start of the drag still has it.
    if (last !== before.step) before.onMove(before.step);
  };

  const responder: GestureResponderHandlers = {
    onStartShouldSetResponder: () => !isDisabled,
    // No other view can take over the touch. In browsers, a scroll that has started can't be stopped: the drag ends.
    onResponderTerminationRequest: ({ nativeEvent }) => 'type' in nativeEvent && nativeEvent.type === 'scroll',
    onResponderGrant: grant,
    onResponderMove: ({ nativeEvent }) => moveTo(drag.current.from + nativeEvent.pageX - drag.current.pageX),
    onResponderRelease: end,
    onResponderTerminate: cancel,
  };
  return { isDragging, responder };
}
