import { BottomSheetBackdrop, type BottomSheetBackdropProps } from '@gorhom/bottom-sheet';
import { StyleSheet } from 'react-native';

import { useIsBackdropReady } from './useIsBackdropReady';

/** A word that the kit doesn't know, so it only reports the press. A snap point would bring back a sheet that slides away. */
const ONLY_REPORT = 'report' as 'none';

type CustomBottomSheetBackdropProps = BottomSheetBackdropProps & { onPress?: () => void };

/** Closes the sheet when pressed, or leaves that to `onPress`. */
export function CustomBottomSheetBackdrop({ onPress, ...props }: CustomBottomSheetBackdropProps) {
  const takesPress = useIsBackdropReady();
  return (
    <BottomSheetBackdrop
      {...props}
      accessibilityHint="Tap to close the Bottom Sheet"
      appearsOnIndex={0}
      disappearsOnIndex={-1}
      onPress={takesPress ? onPress : undefined}
      pressBehavior={takesPress && !onPress ? 'close' : ONLY_REPORT}
      style={[props.style, styles.backdrop]}
    />
  );
}

// Around the screen, the frame that shows where the keyboard is would be out of sight.
const styles = StyleSheet.create({ backdrop: { outlineOffset: -4 } });
