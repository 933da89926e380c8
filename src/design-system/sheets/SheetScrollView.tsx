import { useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import { View, type ScrollView, type ScrollViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { softKeyboard } from '@/platform/softKeyboard';

import { ShowErrorContext } from '../inputs/ShowErrorContext';
import { createScrollWindow, ScrollWindowContext } from '../lists/longRows/scrollWindow';
import { useScrollToFields } from '../scaffolding/useScrollToFields';
import { BottomSheetScrollView } from './sheetScrollables';

type SheetScrollViewProps = Pick<ScrollViewProps, 'contentContainerStyle' | 'scrollEnabled' | 'style' | 'testID'> & {
  ref?: Ref<ScrollView>;
  /** For sheets without a footer: keeps the end of the content above the system's navigation keys. */
  hasBottomInset?: boolean;
  children: ReactNode;
};

/** The scrolling part of a sheet. Scrolls to errors that appear, and virtualizes the `LongRows` inside it. */
export function SheetScrollView({ ref, hasBottomInset = false, children, ...rest }: SheetScrollViewProps) {
  const [scrollWindow] = useState(createScrollWindow);
  const { bottom } = useSafeAreaInsets();
  const { scrollView, showError } = useScrollToFields();
  useImperativeHandle(ref, () => scrollView.current as ScrollView, [scrollView]);
  return (
    <BottomSheetScrollView
      {...rest}
      keyboardDismissMode={softKeyboard.dismissMode}
      keyboardShouldPersistTaps="handled"
      onLayout={({ nativeEvent }) => scrollWindow.resize(nativeEvent.layout.height)}
      onScroll={({ nativeEvent }) => scrollWindow.scrollTo(nativeEvent.contentOffset.y)}
      ref={scrollView as Ref<never>}
      showsVerticalScrollIndicator={false}
    >
      <ScrollWindowContext.Provider value={scrollWindow}>
        <View ref={(view) => scrollWindow.setContent(view)} style={hasBottomInset && { paddingBottom: bottom }}>
          <ShowErrorContext value={showError}>{children}</ShowErrorContext>
        </View>
      </ScrollWindowContext.Provider>
    </BottomSheetScrollView>
  );
}
