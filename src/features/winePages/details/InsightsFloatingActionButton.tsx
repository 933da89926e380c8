import { useIntl } from 'react-intl';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';

import { updateDisplaySettings } from '@/api/settings';
import { FLOATING_ACTION_BUTTON_MARGIN, FLOATING_ACTION_BUTTON_SIZE } from '@/constants/layout';
import { ROUTES } from '@/constants/routes';
import { AnimatedFloatingActionButton } from '@/design-system/buttons/floating/AnimatedFloatingActionButton';
import type { FloatingButtonVariant } from '@/design-system/buttons/floating/floatingColors';
import { StaticFloatingActionButton } from '@/design-system/buttons/floating/StaticFloatingActionButton';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { selectShouldShowFABAnimation, setShouldShowFABAnimation } from '@/store/preferences/preferencesSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({ label: { defaultMessage: 'Will I like this?', id: 'K+C1WeQe' } });

/** The sheet covers the button by then. */
const END_OF_INTRODUCTION_MS = 1000;

type InsightsFloatingActionButtonProps = {
  iWine: number;
  /** Receives the function that collapses the button's label, which the parent calls on each scroll. */
  onScroll?: (collapse: () => void) => void;
  variant?: FloatingButtonVariant;
  /** Starts the button's introduction. */
  isContentFullyLoaded: boolean;
  bottomPositionStyle?: StyleProp<AnimatedStyle<ViewStyle>>;
};

/** Opens the assistant's insights on the wine. Shows an introduction until the member has used it once. */
export function InsightsFloatingActionButton({
  iWine,
  onScroll,
  variant = 'primary',
  isContentFullyLoaded,
  bottomPositionStyle,
}: InsightsFloatingActionButtonProps) {
  const { formatMessage } = useIntl();
  const styles = getStyles(useCustomTheme());
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();
  const isNew = useAppSelector(selectShouldShowFABAnimation);

  const openInsights = () => {
    openRoute(ROUTES.INSIGHTS, { iWine: String(iWine), shouldClearInsights: 'true' });
    if (!isNew) return;
    // If this fails, the introduction shows again after the next start.
    updateDisplaySettings({ showFABAnimation: 0 }).catch(() => {});
    setTimeout(() => dispatch(setShouldShowFABAnimation(false)), END_OF_INTRODUCTION_MS);
  };

  if (isNew) {
    return (
      <AnimatedFloatingActionButton
        bottomPositionStyle={bottomPositionStyle}
        isContentFullyLoaded={isContentFullyLoaded}
        label={formatMessage(messages.label)}
        onPress={openInsights}
        onScroll={onScroll}
        variant={variant}
      />
    );
  }
  return (
    <Animated.View pointerEvents="box-none" style={[styles.corner, bottomPositionStyle]}>
      <StaticFloatingActionButton onPress={openInsights} style={styles.button} variant={variant} />
    </Animated.View>
  );
}

const getStyles = themed(() => ({
  // Contains the whole button: phones ignore touches outside of the container.
  corner: {
    bottom: 0,
    height: FLOATING_ACTION_BUTTON_SIZE,
    position: 'absolute',
    right: 0,
    width: FLOATING_ACTION_BUTTON_SIZE + FLOATING_ACTION_BUTTON_MARGIN,
  },
  button: { bottom: 0 },
}));
