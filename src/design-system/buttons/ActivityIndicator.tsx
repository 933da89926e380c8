import { ActivityIndicator as SystemIndicator, type ActivityIndicatorProps } from 'react-native';

import { SPINNER_SIZES } from '@/platform/elements/spinnerSizes';

import { useCustomTheme } from '../theme/useCustomTheme';

const LABEL = 'loading';
const BUSY = { busy: true };

type SpinnerProps = ActivityIndicatorProps & { isOnBlack?: boolean };

/** React Native's spinner: React Native Paper's is slow to render, just when the app is busy. */
export function ActivityIndicator({ size = 'small', isOnBlack, ...props }: SpinnerProps) {
  const { colors } = useCustomTheme();
  return (
    <SystemIndicator
      accessible
      accessibilityLabel={LABEL}
      accessibilityRole="progressbar"
      accessibilityState={BUSY}
      color={isOnBlack ? colors.white : colors.primary}
      size={typeof size === 'number' ? size : SPINNER_SIZES[size]}
      {...props}
    />
  );
}
