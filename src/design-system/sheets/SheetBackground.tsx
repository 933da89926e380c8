import type { BottomSheetBackgroundProps } from '@gorhom/bottom-sheet';
import { View } from 'react-native';

import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';

/** Screen readers announce the default background as an adjustable control. */
export const SheetBackground = ({ pointerEvents, style }: BottomSheetBackgroundProps) => (
  <View pointerEvents={pointerEvents} style={[getStyles(useCustomTheme()).background, style]} />
);

const getStyles = themed(({ colors }) => ({ background: { backgroundColor: colors.white, borderRadius: 15 } }));
