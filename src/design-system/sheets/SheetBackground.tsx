import type { BottomSheetBackgroundProps } from '@gorhom/bottom-sheet';
import { View } from 'react-native';

import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';

/** The kit's own is read out as a control that can be adjusted. */
export const SheetBackground = ({ pointerEvents, style }: BottomSheetBackgroundProps) => (
  <View pointerEvents={pointerEvents} style={[getStyles(useCustomTheme()).background, style]} />
);

const getStyles = themed(({ colors }) => ({ background: { backgroundColor: colors.white, borderRadius: 15 } }));
