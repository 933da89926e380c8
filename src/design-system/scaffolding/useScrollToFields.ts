import { useCallback, useEffect, useRef } from 'react';
import { TextInput, type ScrollView, type Text } from 'react-native';

import { useReduceMotion } from '@/platform/reduceMotion';
import { softKeyboard } from '@/platform/softKeyboard';

type Extent = { top: number; bottom: number };

/** Height of a field with its label, which are above their error. */
const FIELD_HEIGHT = 80;

/** Whether the frame shows as much of something as fits. The system's own scrolling leaves fractions of a point. */
const shows = (frame: Extent, { top, bottom }: Extent) =>
  Math.min(bottom, frame.bottom) - Math.max(top, frame.top) > Math.min(bottom - top, frame.bottom - frame.top) - 1;

/**
 * Provides the function for `ShowErrorContext`: when errors appear and none of them is visible with its field, the
 * first one scrolls into view. For example, the service may reject something further up. While the member is typing,
 * only the focused field and its error count: other errors may push them out of view, and the keyboard may cover them.
 */
export function useScrollToFields() {
  const scrollView = useRef<ScrollView>(null);
  const appeared = useRef<Text[]>([]);
  const errors = useRef<Text[]>([]);
  const animated = !useReduceMotion();

  const bringIntoView = useCallback(() => {
    const newErrors = appeared.current;
    appeared.current = [];
    errors.current = [...errors.current, ...newErrors].filter(({ isConnected }) => isConnected);
    const form = scrollView.current?.getNativeScrollRef();
    // Browsers don't have this function: they keep the focused field in place when something above it grows.
    const field = (TextInput.State as Partial<typeof TextInput.State>).currentlyFocusedInput?.();
    if (!form || (field && !form.contains(field))) return;

    const frame = form.getBoundingClientRect();
    const measureWithField = (error: Text) => {
      const { top, bottom } = error.getBoundingClientRect();
      // Above the keyboard there may be less space than both take: the error comes first.
      return { top: Math.max(top - FIELD_HEIGHT, bottom - frame.height), bottom };
    };
    const measureWithError = (focused: Extent) =>
      errors.current.map(measureWithField).find(({ top, bottom }) => top < focused.bottom && focused.bottom < bottom) ??
      focused;

    const extents = field ? [measureWithError(field.getBoundingClientRect())] : newErrors.map(measureWithField);
    const [first] = extents.sort((a, b) => a.top - b.top);
    if (!first || extents.some((extent) => shows(frame, extent))) return;
    const space = Math.max(0, frame.height - (first.bottom - first.top));
    scrollView.current?.scrollTo({ animated, y: form.scrollTop + first.top - frame.top - space / 2 });
  }, [animated]);

  useEffect(() => softKeyboard.watchOpening(bringIntoView), [bringIntoView]);

  const showError = useCallback(
    (error: Text) => {
      appeared.current.push(error);
      // Waits for the other errors of the response: they appear together.
      queueMicrotask(bringIntoView);
    },
    [bringIntoView],
  );

  return { scrollView, showError };
}
