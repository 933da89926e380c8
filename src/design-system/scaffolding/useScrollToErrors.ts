import { useCallback, useRef } from 'react';
import type { ScrollView, Text, View } from 'react-native';

import { useReduceMotion } from '@/platform/reduceMotion';

type Measured = Pick<View, 'measureInWindow'>;
type Extent = { top: number; bottom: number };

const measure = (view: Measured) =>
  new Promise<Extent>((resolve) =>
    view.measureInWindow((_x, y, _width, height) => resolve({ top: y, bottom: y + height })),
  );

/** Height of a field with its label, which are above their error. */
const FIELD_HEIGHT = 80;

/**
 * Provides the function for `ShowErrorContext`: when errors appear and none of them is visible with its field, the
 * first one scrolls into view. For example, the service may reject something further up.
 */
export function useScrollToErrors() {
  const scrollView = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const appeared = useRef<Text[]>([]);
  const animated = !useReduceMotion();

  const bringIntoView = useCallback(async () => {
    const errors = appeared.current;
    appeared.current = [];
    const frame = scrollView.current?.getNativeScrollRef();
    if (!frame || !content.current) return;
    const [frameExtent, contentExtent, ...errorExtents] = await Promise.all(
      [frame, content.current, ...errors].map(measure),
    );
    if (errorExtents.some(({ top, bottom }) => top - FIELD_HEIGHT >= frameExtent!.top && bottom <= frameExtent!.bottom))
      return;
    const first = Math.min(...errorExtents.map(({ top }) => top)) - contentExtent!.top;
    // Centred, so that its field is visible, too.
    scrollView.current?.scrollTo({ animated, y: first - (frameExtent!.bottom - frameExtent!.top) / 2 });
  }, [animated]);

  const showError = useCallback(
    (error: Text) => {
      appeared.current.push(error);
      // Batched: the errors of one response appear together.
      if (appeared.current.length === 1) queueMicrotask(() => void bringIntoView());
    },
    [bringIntoView],
  );

  return { scrollView, content, showError };
}
