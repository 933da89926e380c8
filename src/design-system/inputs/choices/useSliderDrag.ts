import { useRef, useState } from 'react';
import type { GestureResponderEvent, GestureResponderHandlers } from 'react-native';

type Track = {
  /** Where the marker stands, counted from the left. */
  step: number;
  lastStep: number;
  length: number;
  /** Where the track begins inside the area that takes the touches. */
  start: number;
  isDisabled: boolean;
  onMove: (step: number) => void;
  onEnd: (step: number) => void;
};

/** Touches this near to the marker take hold of it; others bring it to the finger. */
const GRIP = 24;

/** Follows a finger or a mouse along the track, from step to step. */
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
    // Only this answer keeps Android's scroll view from taking the finger over as soon as it strays up or down.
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
    // The `onMove` of then still knows a value that lies between two steps.
    if (last !== before.step) before.onMove(before.step);
  };

  const responder: GestureResponderHandlers = {
    onStartShouldSetResponder: () => !isDisabled,
    // Nor do others in the app, but a browser that already scrolls doesn't wait for the answer.
    onResponderTerminationRequest: ({ nativeEvent }) => 'type' in nativeEvent && nativeEvent.type === 'scroll',
    onResponderGrant: grant,
    onResponderMove: ({ nativeEvent }) => moveTo(drag.current.from + nativeEvent.pageX - drag.current.pageX),
    onResponderRelease: end,
    onResponderTerminate: cancel,
  };
  return { isDragging, responder };
}
