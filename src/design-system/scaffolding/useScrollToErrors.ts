import { useCallback, useRef } from 'react';
import type { ScrollView, Text, View } from 'react-native';

import { useReduceMotion } from '@/platform/reduceMotion';

type Measured = Pick<View, 'measureInWindow'>;
type Extent = { top: number; bottom: number };

const measure = (view: Measured) =>
  new Promise<Extent>((resolve) =>
    view.measureInWindow((_x, y, _width, height) => resolve({ top: y, bottom: y + height })),
  );

/** An error stands below its field and the field's name, which are as high as this. */
const FIELD_HEIGHT = 80;

/**
 * Gives a function for `ShowErrorContext`: when errors appear and the member sees none of them with its field, as when
 * the service refuses what was entered further up, the first one scrolls into view.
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
    const [seen, whole, ...places] = await Promise.all([frame, content.current, ...errors].map(measure));
    if (places.some(({ top, bottom }) => top - FIELD_HEIGHT >= seen!.top && bottom <= seen!.bottom)) return;
    const first = Math.min(...places.map(({ top }) => top)) - whole!.top;
    // In the middle, so that its field is in view as well.
    scrollView.current?.scrollTo({ animated, y: first - (seen!.bottom - seen!.top) / 2 });
  }, [animated]);

  const showError = useCallback(
    (error: Text) => {
      appeared.current.push(error);
      // The errors of one answer appear together.
      if (appeared.current.length === 1) queueMicrotask(() => void bringIntoView());
    },
    [bringIntoView],
  );

  return { scrollView, content, showError };
}
