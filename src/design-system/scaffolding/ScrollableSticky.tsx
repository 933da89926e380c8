import { useBottomSheetInternal } from '@gorhom/bottom-sheet';
import { useLocalSearchParams } from 'expo-router';
import { useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react';
import { ScrollView, View, type ScrollViewProps, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { SafeAreaView, useSafeAreaInsets, type SafeAreaViewProps } from 'react-native-safe-area-context';

import { useTabBarVisibility } from '@/navigation/tabBar/TabBarVisibility';

import { AreButtonsDisabled, DisableButtons } from '../forms/disabledButtons';
import { ShowErrorContext } from '../inputs/ShowErrorContext';
import { BottomSheetScrollView } from '../sheets/sheetScrollables';
import { containerStyles } from '../text/containerStyles';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';
import { useDisabledFields } from '../keyboard/useDisabledFields';
import { useKeyboardListeners } from '../keyboard/useKeyboardListeners';
import { useKeyboardPadding } from '../keyboard/useKeyboardPadding';
import { useScrollToFields } from './useScrollToFields';

export type ScrollableStickyProps = {
  ref?: Ref<ScrollView>;
  renderHeader?: () => ReactNode;
  renderMiddle: () => ReactNode;
  renderFooter?: () => ReactNode;
  scrollViewProps?: ScrollViewProps & { ref?: Ref<ScrollView> };
  scrollViewContentStyle?: StyleProp<ViewStyle>;
  footerViewProps?: ViewProps;
  /** Disables the content while it is being saved. */
  submitting?: boolean;
  /** Adds a border and padding to the footer. */
  shouldAnimateFooter?: boolean;
  /** Omits the footer's border and padding. Every footer stays above the keyboard, even without this. */
  shouldFooterStickToKeyboard?: boolean;
  /** Adds the height of the keyboard to the end of the content. */
  hasSoftInputBuffer?: boolean;
  safeAreaProps?: Omit<SafeAreaViewProps, 'children'>;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
};

const SPACE_ABOVE_KEYBOARD = 200;

function useFooterPadding() {
  const { spacing } = useCustomTheme();
  const { bottom } = useSafeAreaInsets();
  const { height } = useTabBarVisibility();
  const { disableBottomSafeInset } = useLocalSearchParams();
  // The floating tab bar covers the bottom of screens in the tabs.
  return disableBottomSafeInset === 'true' ? height + spacing.large : bottom || spacing.large;
}

/** Scrollable content between a header and a footer that stays above the keyboard. */
export function ScrollableSticky({
  ref,
  renderHeader,
  renderMiddle,
  renderFooter,
  scrollViewProps,
  scrollViewContentStyle,
  footerViewProps,
  submitting = false,
  shouldAnimateFooter = true,
  shouldFooterStickToKeyboard = false,
  hasSoftInputBuffer = false,
  safeAreaProps,
  containerStyle,
  testID,
}: ScrollableStickyProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { isKeyboardOpen, keyboardHeight } = useKeyboardListeners();
  const paddingBottom = useFooterPadding();
  const content = useRef<View>(null);
  const { scrollView, showError } = useScrollToFields();
  const disabledFields = useDisabledFields(submitting, content);
  const [areButtonsDisabled, disableButtons] = useState(false);
  useImperativeHandle(scrollViewProps?.ref ?? ref, () => scrollView.current as ScrollView, [scrollView]);
  const isInSheet = useBottomSheetInternal(true) !== null;
  const Scroll = isInSheet ? (BottomSheetScrollView as unknown as typeof ScrollView) : ScrollView;
  const hasFooterFrame = shouldAnimateFooter && !shouldFooterStickToKeyboard;
  // The keyboard covers the tab bar and the inset: only the usual gap below the buttons stays.
  const keyboardPadding = useKeyboardPadding(hasFooterFrame ? paddingBottom - theme.spacing.large : 0);

  return (
    <SafeAreaView
      edges={['left', 'right']}
      {...safeAreaProps}
      style={[styles.screen, containerStyle, safeAreaProps?.style]}
    >
      {renderHeader?.()}
      <Scroll
        contentContainerStyle={[
          styles.content,
          { paddingBottom: isKeyboardOpen ? SPACE_ABOVE_KEYBOARD : 0 },
          scrollViewContentStyle,
        ]}
        keyboardShouldPersistTaps="handled"
        testID={testID}
        {...scrollViewProps}
        ref={scrollView}
      >
        <View id="middle" ref={content} style={containerStyles.maxWidthContainer} {...disabledFields}>
          <DisableButtons value={disableButtons}>
            <ShowErrorContext value={showError}>{renderMiddle()}</ShowErrorContext>
          </DisableButtons>
        </View>
        {hasSoftInputBuffer && <View style={{ height: keyboardHeight }} />}
      </Scroll>
      {renderFooter && (
        <Animated.View id="footer" style={keyboardPadding}>
          <View
            {...footerViewProps}
            style={[hasFooterFrame && [styles.footer, { paddingBottom }], footerViewProps?.style]}
          >
            <AreButtonsDisabled value={areButtonsDisabled}>{renderFooter()}</AreButtonsDisabled>
          </View>
        </Animated.View>
      )}
    </SafeAreaView>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  screen: { backgroundColor: colors.white, flex: 1, justifyContent: 'center' },
  content: { backgroundColor: colors.white },
  footer: {
    borderTopColor: colors.gray[300],
    borderTopWidth: spacing.hairline,
    paddingTop: spacing.large,
  },
}));
