import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** Limits consecutive requests: each covers a date range, and a feed may have no posts for months. */
const MAX_REQUESTS_IN_A_ROW = 10;

/** In milliseconds. New rows are measured a moment after they arrive. */
const SETTLING_TIME = 200;

type ScreenFilling = {
  canContinue: boolean;
  isRestarting: boolean;
  fetchMore?: () => void;
};

/** Fetches more rows while a list is too short to scroll: normally, scrolling triggers that. */
export function useFillScreen({ canContinue, isRestarting, fetchMore }: ScreenFilling) {
  const frameHeight = useRef(0);
  const contentHeight = useRef(0);
  const requestsInARow = useRef(0);
  const [isShort, setIsShort] = useState(false);
  const compare = () => setIsShort(contentHeight.current > 0 && contentHeight.current <= frameHeight.current);

  useEffect(() => {
    if (isRestarting || !isShort) requestsInARow.current = 0;
  }, [isRestarting, isShort]);

  const requestMore = useEffectEvent(() => {
    if (requestsInARow.current >= MAX_REQUESTS_IN_A_ROW) return;
    requestsInARow.current += 1;
    fetchMore?.();
  });
  useEffect(() => {
    if (!isShort || !canContinue) return;
    const timer = setTimeout(requestMore, SETTLING_TIME);
    return () => clearTimeout(timer);
  }, [isShort, canContinue]);

  return {
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      frameHeight.current = nativeEvent.layout.height;
      compare();
    },
    onContentSizeChange: (_width: number, height: number) => {
      contentHeight.current = height;
      compare();
    },
  };
}
