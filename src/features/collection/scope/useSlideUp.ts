import { useImperativeHandle, useRef, type Ref, type RefObject } from 'react';
import type { View } from 'react-native';
import { useAnimatedStyle, useSharedValue, type SharedValue } from 'react-native-reanimated';

/** Shared values: setting them moves the wrapper without a render. */
export type SlidingHandle = {
  containerHeight: SharedValue<number>;
  scrollY: SharedValue<number>;
  view: RefObject<View | null>;
};

export type SlidingOptions = {
  ref?: Ref<SlidingHandle>;
  minVisibleHeight?: number;
  scrollMultiplier?: number;
};

/** Slides a wrapper up by the `scrollY` of its handle. */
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
