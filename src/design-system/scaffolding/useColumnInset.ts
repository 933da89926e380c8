import { useWindowDimensions } from 'react-native';

import { RESPONSIVE_CONTENT_MAX_WIDTH } from '../text/layout';
import { useCustomTheme } from '../theme/useCustomTheme';

/** Side padding that aligns the content of a full-width bar with the column of cards below it. */
export function useColumnInset() {
  const { width } = useWindowDimensions();
  const { spacing } = useCustomTheme();
  return { paddingHorizontal: Math.max(spacing.large, (width - RESPONSIVE_CONTENT_MAX_WIDTH) / 2) };
}
