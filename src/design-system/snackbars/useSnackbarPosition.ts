import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { SnackbarMessage } from '@/store/messages/snackbarSlice';

import { Spacing } from '../theme/spacing';

const ABOVE_LOWER_EDGE = 60;
const BELOW_UPPER_EDGE = 56 + Spacing.extraLarge;

/** Distance of a stack's newest card from the bottom of the window. */
export function useSnackbarPosition(position: SnackbarMessage['position'] = 'bottom') {
  const { height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  return position === 'top' ? height - BELOW_UPPER_EDGE - top : ABOVE_LOWER_EDGE + bottom;
}
