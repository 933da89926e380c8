import { useWindowDimensions } from 'react-native';

import { RESPONSIVE_CONTENT_MAX_WIDTH } from '@/design-system/text/layout';
import { Spacing } from '@/design-system/theme/spacing';

/** Of the charts one below the other, with the space around them: the window's, but on tablets no more than needed. */
export const useColumnWidth = () =>
  Math.min(useWindowDimensions().width, RESPONSIVE_CONTENT_MAX_WIDTH + 2 * Spacing.padding);
