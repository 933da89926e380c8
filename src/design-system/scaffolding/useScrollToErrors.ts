import { useCallback, useRef, type RefObject } from 'react';
import { TextInput, type ScrollView, type Text, type View } from 'react-native';

import { useReduceMotion } from '@/platform/reduceMotion';

type Measured = Pick<View, 'measureInWindow'>;
type Extent = { top: number; bottom: number };

const measure = (view: Measured) =>
  new Promise<Extent>((resolve) =>
    view.measureInWindow((_x, y, _width, height) => resolve({ top: y, bottom: y + height })),
  );

/** Height of a field with its label, which are above their error. */
const FIELD_HEIGHT = 80;
/** Of two lines with large text. */
const ERROR_HEIGHT = 56;

/** Returns the place of the error of the focused field, whether it has one or not. */
async function measureFocusedError() {
  // Browsers don't have this function: they keep the focused field in place when something above it grows.
  const field = (TextInput.State as Partial<typeof TextInput.State>).currentlyFocusedInput?.();
  if (!field) return undefined;
  const { bottom } = await measure(field);
  return { top: bottom, bottom: bottom + ERROR_HEIGHT };
}

/**
 * Provides the function for `ShowErrorContext`: when errors appear and none of them is visible with its field, the
 * first one scrolls into view. For example, the service may reject something further up. While the member is typing,
 * only the focused field counts: errors above it may push it out of view.
 */
export function useScrollToErrors(content: RefObject<View | null>) {
  const scrollView = useRef<ScrollView>(null);
  const appeared = useRef<Text[]>([]);
  const animated = !useReduceMotion();

  const bringIntoView = useCallback(async () => {
    const errors = appeared.current;
    appeared.current = [];
    const frame = scrollView.current?.getNativeScrollRef();
    if (!frame || !content.current) return;
    const [frameExtent, contentExtent, ...appearedExtents] = await Promise.all(
      [frame, content.current, ...errors].map(measure),
    );
    const focusedExtent = await measureFocusedError();
    const errorExtents = focusedExtent ? [focusedExtent] : appearedExtents;
    if (errorExtents.some(({ top, bottom }) => top - FIELD_HEIGHT >= frameExtent!.top && bottom <= frameExtent!.bottom))
      return;
    const first = Math.min(...errorExtents.map(({ top }) => top)) - contentExtent!.top;
    // Centred, so that its field is visible, too.
    scrollView.current?.scrollTo({ animated, y: first - (frameExtent!.bottom - frameExtent!.top) / 2 });
  }, [animated, content]);

  const showError = useCallback(
    (error: Text) => {
      appeared.current.push(error);
      // Batched: the errors of one response appear together.
      if (appeared.current.length === 1) queueMicrotask(() => void bringIntoView());
    },
    [bringIntoView],
  );

  return { scrollView, showError };
}
