import { useFocusEffect } from 'expo-router';
import { useCallback, type ReactNode } from 'react';
import { ScrollView, View, type ScrollViewProps, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { SafeAreaView, type SafeAreaViewProps } from 'react-native-safe-area-context';

import { ShowErrorContext } from '@/design-system/inputs/ShowErrorContext';
import { useKeyboardPadding } from '@/design-system/keyboard/useKeyboardPadding';
import { useScrollToFields } from '@/design-system/scaffolding/useScrollToFields';
import { containerStyles } from '@/design-system/text/containerStyles';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { softKeyboard } from '@/platform/softKeyboard';

type AuthScreenLayoutProps = {
  renderMiddle: () => ReactNode;
  renderFooter: () => ReactNode;
  safeAreaProps?: Omit<SafeAreaViewProps, 'children'>;
  scrollViewProps?: ScrollViewProps;
  footerViewProps?: ViewProps;
  containerStyle?: StyleProp<ViewStyle>;
};

/** Layout of the screens for members who aren't signed in. The footer stays directly above the keyboard. */
export function AuthScreenLayout({
  renderMiddle,
  renderFooter,
  safeAreaProps,
  scrollViewProps,
  footerViewProps,
  containerStyle,
}: AuthScreenLayoutProps) {
  const styles = getStyles(useCustomTheme());
  const keyboardPadding = useKeyboardPadding();
  const { scrollView, showError } = useScrollToFields();

  useFocusEffect(useCallback(() => softKeyboard.keepWindowSize(), []));

  return (
    <SafeAreaView edges={['left', 'right', 'bottom']} {...safeAreaProps} style={[styles.screen, containerStyle]}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        {...scrollViewProps}
        contentContainerStyle={[styles.middle, scrollViewProps?.contentContainerStyle]}
        ref={scrollView}
        style={[styles.scroll, scrollViewProps?.style]}
      >
        <View style={containerStyles.maxWidthContainer}>
          <ShowErrorContext value={showError}>{renderMiddle()}</ShowErrorContext>
        </View>
      </ScrollView>
      <Animated.View style={keyboardPadding}>
        <View {...footerViewProps} style={[styles.footer, footerViewProps?.style]}>
          <View style={containerStyles.maxWidthContainer}>{renderFooter()}</View>
        </View>
      </Animated.View>
    </SafeAreaView>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  screen: { backgroundColor: colors.background, flex: 1 },
  scroll: { flex: 1 },
  middle: { flexGrow: 1, padding: spacing.large },
  footer: {
    backgroundColor: colors.white,
    borderTopColor: colors.outline,
    borderTopWidth: spacing.hairline,
    paddingHorizontal: spacing.large,
    paddingVertical: spacing.baseAndAHalf,
  },
}));
