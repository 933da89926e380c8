import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { SnackbarMessage } from '@/store/messages/snackbarSlice';

import { Spacing } from '../theme/spacing';

const ABOVE_LOWER_EDGE = 60;
const BELOW_UPPER_EDGE = Spacing.extraLarge - 2 * Spacing.base;

/** Place of a stack's newest card. Cards grow away from the edge: long texts and large fonts need the space. */
export function useSnackbarPosition(position: SnackbarMessage['position'] = 'bottom') {
  const { top, bottom } = useSafeAreaInsets();
  return position === 'top' ? { top: BELOW_UPPER_EDGE + top } : { bottom: ABOVE_LOWER_EDGE + bottom };
}
