import {
  BottomSheetFlatList as BaseFlatList,
  BottomSheetScrollView as BaseScrollView,
  useScrollEventsHandlersDefault,
  type ScrollEventsHandlersHookType,
} from '@gorhom/bottom-sheet';
import { useCallback } from 'react';
import { useSharedValue, type SharedValue } from 'react-native-reanimated';

type Handler = ReturnType<typeof useScrollEventsHandlersDefault>['handleOnScroll'];

/** Memoized: otherwise, a list would register its handlers again at each render. */
const useIgnoreNested = (handle: Handler, isHandling: SharedValue<boolean>): Handler =>
  useCallback(
    (event, context) => {
      'worklet';
      if (isHandling.get()) return;
      isHandling.set(true);
      handle?.(event, context);
      isHandling.set(false);
    },
    [handle, isHandling],
  );

/**
 * While a sheet moves, its handlers scroll the content back at each scroll event. On iPhones, that calls them again
 * before they have returned: without an end, the app would crash.
 */
export const useSheetScrollEvents: ScrollEventsHandlersHookType = (...scrollable) => {
  const handlers = useScrollEventsHandlersDefault(...scrollable);
  const isHandling = useSharedValue(false);
  return {
    ...handlers,
    handleOnScroll: useIgnoreNested(handlers.handleOnScroll, isHandling),
    handleOnEndDrag: useIgnoreNested(handlers.handleOnEndDrag, isHandling),
    handleOnMomentumEnd: useIgnoreNested(handlers.handleOnMomentumEnd, isHandling),
  };
};

const scrollEvents = { scrollEventsHandlersHook: useSheetScrollEvents };

export const BottomSheetScrollView: typeof BaseScrollView = (props) => <BaseScrollView {...props} {...scrollEvents} />;

export const BottomSheetFlatList: typeof BaseFlatList = (props) => <BaseFlatList {...props} {...scrollEvents} />;
