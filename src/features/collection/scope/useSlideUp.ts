import { useImperativeHandle, type Ref } from 'react';
import { useAnimatedStyle, useSharedValue, type SharedValue } from 'react-native-reanimated';

/** Writing these moves the wrapper without drawing anything anew. */
export type SlidingHandle = { containerHeight: SharedValue<number>; scrollY: SharedValue<number> };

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
  useImperativeHandle(ref, () => ({ containerHeight, scrollY }), [containerHeight, scrollY]);

  return useAnimatedStyle(() => {
    const furthest = Math.max(containerHeight.get() - minVisibleHeight, 0);
    return { transform: [{ translateY: -Math.min(scrollY.get() * scrollMultiplier, furthest) }] };
  });
}
