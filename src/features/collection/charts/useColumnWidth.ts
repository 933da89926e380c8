import { useWindowDimensions } from 'react-native';

import { RESPONSIVE_CONTENT_MAX_WIDTH } from '@/design-system/text/layout';
import { Spacing } from '@/design-system/theme/spacing';

/** Width of the column of charts with its padding: that of the window, up to a maximum. */
export const useColumnWidth = () =>
  Math.min(useWindowDimensions().width, RESPONSIVE_CONTENT_MAX_WIDTH + 2 * Spacing.padding);
