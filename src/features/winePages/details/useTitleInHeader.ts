import { useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useAnimatedReaction, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const HEADER_HEIGHT = 60;
/** How far the title rises as it appears. */
const DISTANCE = 24;
const MIN_OFFSET = 100;
/** A name farther down has not been laid out properly yet. */
const MAX_NAME_POSITION = 1000;

/** How much of the header's title shows, from 0 to 1, once the wine's name scrolls away. */
export function getTitleProgress(offset: number, namePosition: number | undefined): number {
  'worklet';
  if (namePosition === undefined) return 0;
  const start = Math.max(MIN_OFFSET, namePosition - HEADER_HEIGHT);
  const progress = Math.min(Math.max((offset - start) / DISTANCE, 0), 1);
  return progress > 0.05 ? progress : 0;
}

/** Shows the wine's name in the header while the one on the page is scrolled out of view. */
export function useTitleInHeader() {
  const [showTitleInHeader, setShowTitleInHeader] = useState(false);
  const offset = useSharedValue(0);
  const namePosition = useSharedValue<number | undefined>(undefined);

  useAnimatedReaction(
    () => getTitleProgress(offset.get(), namePosition.get()) > 0,
    (isShown, wasShown) => {
      if (isShown !== Boolean(wasShown)) scheduleOnRN(setShowTitleInHeader, isShown);
    },
  );
  const animatedHeaderTitleStyle = useAnimatedStyle(() => {
    const progress = getTitleProgress(offset.get(), namePosition.get());
    return {
      display: progress ? 'flex' : 'none',
      opacity: progress,
      transform: [{ translateY: DISTANCE * (1 - progress) }],
    };
  });

  return {
    showTitleInHeader,
    animatedHeaderTitleStyle,
    handleScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => offset.set(nativeEvent.contentOffset.y),
    onWineNameLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      if (nativeEvent.layout.y < MAX_NAME_POSITION) namePosition.set(nativeEvent.layout.y);
    },
  };
}
