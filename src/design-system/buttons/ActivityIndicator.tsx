import { ActivityIndicator as SystemIndicator, type ActivityIndicatorProps } from 'react-native';

import { useCustomTheme } from '../theme/useCustomTheme';

const LABEL = 'loading';
const BUSY = { busy: true };
const SIZES = { small: 24, large: 48 };

type SpinnerProps = ActivityIndicatorProps & { isOnBlack?: boolean };

/** The system's own: that of the component kit is drawn by the app, which takes long just when there is much to do. */
export function ActivityIndicator({ size = 'small', isOnBlack, ...props }: SpinnerProps) {
  const { colors } = useCustomTheme();
  return (
    <SystemIndicator
      accessible
      accessibilityLabel={LABEL}
      accessibilityRole="progressbar"
      accessibilityState={BUSY}
      color={isOnBlack ? colors.white : colors.primary}
      size={typeof size === 'number' ? size : SIZES[size]}
      {...props}
    />
  );
}
