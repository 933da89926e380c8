import { useNavigation } from 'expo-router';
import { use, useLayoutEffect, type ReactNode } from 'react';
import { StyleSheet, View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  type SharedValue,
} from 'react-native-reanimated';

import { SCREEN_TYPE, ScreenHeader } from '@/design-system/headers/ScreenHeader';
import { MAX_FONT_SCALE } from '@/design-system/text/layout';
import { Text } from '@/design-system/text/Text';
import { TextScale } from '@/design-system/text/TextScale';
import { useTitleLines } from '@/design-system/text/useTitleLines';
import { baseFont, fontConfig } from '@/design-system/theme/typography';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

/** Scroll offset at which the title starts to shrink: the name on the card is about to slide under the header. */
const scrollToWineNameValue = 23;
/** Distance over which it shrinks. */
const scrollToAnimationCompleteValue = 45;
const RANGE = [scrollToWineNameValue, scrollToWineNameValue + scrollToAnimationCompleteValue];

const SUBTITLE_FONT_SCALE = 1.4;

/** Reserves the height of the subtitle while it is empty. */
const EMPTY_LINE = '\u00a0';

type AnimatedScreenHeaderOptions = {
  title: string;
  /** The subtitle, which replaces the card that scrolls away. "" until the wine is known. */
  animatedText: string;
  rightActions?: () => ReactNode;
};

/** A header whose subtitle fades in as the content scrolls under it. Scrolling animates it without re-rendering. */
export function useAnimatedScreenHeader({ title, animatedText, rightActions }: AnimatedScreenHeaderOptions) {
  const navigation = useNavigation();
  const offset = useSharedValue(0);
  // Starts at the expected height, or the title would jump.
  const subtitleHeight = useSharedValue(fontConfig.bodySmall.lineHeight);

  useLayoutEffect(() => {
    navigation.setOptions({
      header: () => (
        <ScreenHeader
          rightActions={rightActions?.()}
          titleComponent={<AnimatedTitle {...{ offset, subtitleHeight, title }} subtitle={animatedText} />}
          type={SCREEN_TYPE.SUB}
        />
      ),
    });
  }, [animatedText, navigation, offset, rightActions, subtitleHeight, title]);

  return {
    handleScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => offset.set(nativeEvent.contentOffset.y),
  };
}

type AnimatedTitleProps = {
  title: string;
  subtitle: string;
  offset: SharedValue<number>;
  subtitleHeight: SharedValue<number>;
};

function AnimatedTitle({ title, subtitle, offset, subtitleHeight }: AnimatedTitleProps) {
  const { colors } = useCustomTheme();
  const titleLines = useTitleLines();

  const areaStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: interpolate(offset.get(), RANGE, [subtitleHeight.get() / 2, 0], Extrapolation.CLAMP) }],
  }));
  const titleStyle = useAnimatedStyle(() => ({
    fontSize: interpolate(
      offset.get(),
      RANGE,
      [fontConfig.headlineMedium.fontSize, fontConfig.headlineSmall.fontSize],
      Extrapolation.CLAMP,
    ),
    lineHeight: interpolate(
      offset.get(),
      RANGE,
      [fontConfig.headlineMedium.lineHeight, fontConfig.headlineXS.lineHeight],
      Extrapolation.CLAMP,
    ),
  }));
  const subtitleStyle = useAnimatedStyle(() => ({
    opacity: interpolate(offset.get(), RANGE, [0, 1], Extrapolation.CLAMP),
  }));

  return (
    <Animated.View style={[styles.area, areaStyle]}>
      <Animated.Text
        key={use(TextScale)}
        accessibilityRole="header"
        ellipsizeMode="tail"
        maxFontSizeMultiplier={MAX_FONT_SCALE}
        numberOfLines={titleLines}
        style={[styles.title, { color: colors.onSurface }, titleStyle]}
      >
        {title}
      </Animated.Text>
      <Animated.View style={[styles.subtitle, subtitleStyle]}>
        <View onLayout={({ nativeEvent }) => subtitleHeight.set(nativeEvent.layout.height)}>
          <Text
            color={colors.gray[500]}
            maxFontSizeMultiplier={SUBTITLE_FONT_SCALE}
            numberOfLines={1}
            variant="bodySmall"
          >
            {subtitle || EMPTY_LINE}
          </Text>
        </View>
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  area: { alignItems: 'flex-start', flex: 1 },
  title: { flexGrow: 0, fontFamily: baseFont.headlineBold.fontFamily, textAlign: 'auto' },
  subtitle: { maxWidth: '100%' },
});
