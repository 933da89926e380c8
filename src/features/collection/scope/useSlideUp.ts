import { useImperativeHandle, useRef, type Ref, type RefObject } from 'react';
import type { View } from 'react-native';
import { useAnimatedStyle, useSharedValue, type SharedValue } from 'react-native-reanimated';

/** Writing the values moves the wrapper without drawing anything anew. */
export type SlidingHandle = {
  containerHeight: SharedValue<number>;
  scrollY: SharedValue<number>;
  view: RefObject<View | null>;
};

export type SlidingOptions = {
  ref?: Ref<SlidingHandle>;
  /** How much stays in sight. */
  minVisibleHeight?: number;
  scrollMultiplier?: number;
};

/** Moves a wrapper up by as much as its handle is told. */
export function useSlideUp({ ref, minVisibleHeight = 0, scrollMultiplier = 1 }: SlidingOptions) {
  const containerHeight = useSharedValue(0);
  const scrollY = useSharedValue(0);
  const view = useRef<View>(null);
  useImperativeHandle(ref, () => ({ containerHeight, scrollY, view }), [containerHeight, scrollY]);

  const slide = useAnimatedStyle(() => {
    const furthest = Math.max(containerHeight.get() - minVisibleHeight, 0);
    return { transform: [{ translateY: -Math.min(scrollY.get() * scrollMultiplier, furthest) }] };
  });
  return { slide, view };
}
