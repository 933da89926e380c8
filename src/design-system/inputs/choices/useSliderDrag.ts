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

/** Movement that ends a tap. Android's scroll views start after the same distance. */
const TOUCH_SLOP = 8;

/** Moves the marker to taps, and drags it along the track, snapping to steps. */
export function useSliderDrag({ step, lastStep, length, start, isDisabled, onMove, onEnd }: Track) {
  const touch = useRef({ pageX: 0, pageY: 0, from: 0, isTap: false, step, before: { step, onMove } });
  const [isDragging, setIsDragging] = useState(false);

  const moveTo = (x: number) => {
    const next = Math.min(Math.max(Math.round((x / length) * lastStep), 0), lastStep);
    if (next === touch.current.step) return;
    touch.current.step = next;
    onMove(next);
  };

  const startTouch = ({ nativeEvent: { locationX, pageX, pageY } }: GestureResponderEvent) => {
    const touched = locationX - start;
    const marker = (step / lastStep) * length;
    const from = Math.abs(touched - marker) <= GRIP ? marker : touched;
    touch.current = { pageX, pageY, from, isTap: true, step, before: { step, onMove } };
  };

  const endTap = () => {
    if (!touch.current.isTap) return;
    touch.current.isTap = false;
    moveTo(touch.current.from);
    onEnd(touch.current.step);
  };

  /** The first direction decides: up or down scrolls the form. */
  const isDrag = ({ nativeEvent }: GestureResponderEvent) => {
    const x = Math.abs(nativeEvent.pageX - touch.current.pageX);
    const y = Math.abs(nativeEvent.pageY - touch.current.pageY);
    if (isDisabled || !touch.current.isTap || Math.max(x, y) < TOUCH_SLOP) return false;
    touch.current.isTap = false;
    return x > y;
  };

  const startDrag = () => {
    setIsDragging(true);
    // `true` blocks native responders: otherwise Android's scroll view takes over when the drag strays up or down.
    return true;
  };

  const endDrag = () => {
    setIsDragging(false);
    onEnd(touch.current.step);
  };

  /** The scroll view took over before it was blocked: restores the value. */
  const cancelDrag = () => {
    setIsDragging(false);
    const { step: last, before } = touch.current;
    // If the value was between two steps, only the `onMove` from the start of the touch still has it.
    if (last !== before.step) before.onMove(before.step);
  };

  /** For a child of the view that handles drags: native responders can only be blocked when the responder changes. */
  const tapResponder: GestureResponderHandlers = {
    onStartShouldSetResponder: () => !isDisabled,
    onResponderGrant: startTouch,
    onResponderRelease: endTap,
  };
  const dragResponder: GestureResponderHandlers = {
    onMoveShouldSetResponder: isDrag,
    onResponderTerminationRequest: () => false,
    onResponderGrant: startDrag,
    onResponderMove: ({ nativeEvent }) => moveTo(touch.current.from + nativeEvent.pageX - touch.current.pageX),
    onResponderRelease: endDrag,
    onResponderTerminate: cancelDrag,
  };
  return { isDragging, tapResponder, dragResponder };
}
