import { useEffect, useEffectEvent, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

import { useReduceMotion } from '@/platform/reduceMotion';

import { Spacing } from '../theme/spacing';

/** Scrolls the current title into view, in a row that may be wider than the screen. */
export function useScrollToCurrent<Id>(current: Id) {
  const scroller = useRef<ScrollView>(null);
  const lefts = useRef(new Map<Id, number>());
  const hasMotion = !useReduceMotion();

  const show = (id: Id, animated: boolean) => {
    const left = lefts.current.get(id);
    if (left !== undefined) scroller.current?.scrollTo({ animated, x: left - Spacing.larger });
  };
  const showCurrent = useEffectEvent(() => show(current, hasMotion));
  useEffect(() => showCurrent(), [current]);

  const measure = (id: Id) => (event: LayoutChangeEvent) => {
    lefts.current.set(id, event.nativeEvent.layout.x);
    if (id === current) show(id, false);
  };

  return { scroller, measure };
}
