import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useState, type ReactNode, type Ref } from 'react';
import { View, type ScrollView, type ScrollViewProps } from 'react-native';

import { softKeyboard } from '@/platform/softKeyboard';

import { createScrollWindow, ScrollWindowContext } from '../lists/longRows/scrollWindow';

type SheetScrollViewProps = Pick<ScrollViewProps, 'contentContainerStyle' | 'scrollEnabled' | 'style' | 'testID'> & {
  ref?: Ref<ScrollView>;
  children: ReactNode;
};

/** The scrolling part of a sheet. Virtualizes the `LongRows` inside it. */
export function SheetScrollView({ ref, children, ...rest }: SheetScrollViewProps) {
  const [scrollWindow] = useState(createScrollWindow);
  return (
    <BottomSheetScrollView
      {...rest}
      keyboardDismissMode={softKeyboard.dismissMode}
      keyboardShouldPersistTaps="handled"
      onLayout={({ nativeEvent }) => scrollWindow.resize(nativeEvent.layout.height)}
      onScroll={({ nativeEvent }) => scrollWindow.scrollTo(nativeEvent.contentOffset.y)}
      ref={ref as Ref<never>}
      showsVerticalScrollIndicator={false}
    >
      <ScrollWindowContext.Provider value={scrollWindow}>
        <View ref={(view) => scrollWindow.setContent(view)}>{children}</View>
      </ScrollWindowContext.Provider>
    </BottomSheetScrollView>
  );
}
