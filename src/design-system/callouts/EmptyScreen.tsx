import { useEffect, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { MyCellarIcon } from '../brand/MyCellarIcon';
import { HeroMessage } from '../dialogs/HeroMessage';
import { announce } from '../text/announce';
import { RESPONSIVE_CONTENT_MAX_WIDTH } from '../text/layout';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';

export type EmptyScreenProps = {
  icon?: string;
  iconColor?: string;
  title?: string;
  message?: string;
  buttons?: ReactNode;
  /** The result of a search: screen readers announce the title when it appears. */
  isSearchResult?: boolean;
  isOnBlack?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Shown instead of an empty list, or after a failed load. */
export function EmptyScreen({
  icon = 'CollectionConsumed',
  iconColor,
  title,
  message,
  buttons,
  isSearchResult = false,
  isOnBlack,
  style,
}: EmptyScreenProps) {
  const theme = useCustomTheme();
  const { gray, white } = theme.colors;
  const styles = getStyles(theme);

  useEffect(() => {
    if (isSearchResult && title) announce({ message: title, queue: true });
  }, [isSearchResult, title]);

  return (
    <HeroMessage
      buttons={buttons}
      icon={
        <View accessibilityElementsHidden aria-hidden importantForAccessibility="no-hide-descendants">
          <MyCellarIcon
            color={isOnBlack ? white : iconColor}
            name={icon}
            size={64}
            splashBackgroundColor={gray[isOnBlack ? 800 : 100]}
          />
        </View>
      }
      message={message}
      style={[styles.block, style]}
      textStyle={isOnBlack && styles.onBlack}
      title={title}
      titleStyle={isOnBlack && styles.onBlack}
    />
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  block: {
    alignSelf: 'center',
    // Blends in with white and gray screens alike.
    backgroundColor: 'transparent',
    maxWidth: RESPONSIVE_CONTENT_MAX_WIDTH,
    paddingTop: spacing.large,
    width: '100%',
  },
  onBlack: { color: colors.white },
}));
