import { BottomSheetBackdrop, type BottomSheetBackdropProps } from '@gorhom/bottom-sheet';
import { StyleSheet } from 'react-native';

import { browserProps } from '@/platform/browser/browserProps';

import { useIsBackdropReady } from './useIsBackdropReady';

/**
 * Unknown to the library, so that a press only calls `onPress`. "none" would ignore presses, and a snap point would
 * reopen a sheet that is closing.
 */
const ONLY_REPORT = 'report' as 'none';

type CustomBottomSheetBackdropProps = BottomSheetBackdropProps & { onPress?: () => void };

/** Closes the sheet when pressed, or leaves that to `onPress`. */
export function CustomBottomSheetBackdrop({ onPress, ...props }: CustomBottomSheetBackdropProps) {
  const isPressable = useIsBackdropReady();
  return (
    <BottomSheetBackdrop
      {...props}
      // Screen readers on phones press the middle of an element, where the sheet is. They have a gesture for closing it.
      accessible={false}
      accessibilityLabel={null}
      // TalkBack stops at all buttons, accessible or not.
      accessibilityRole={null}
      {...browserProps({ accessible: true, accessibilityLabel: 'Bottom sheet backdrop', accessibilityRole: 'button' })}
      accessibilityHint="Tap to close the Bottom Sheet"
      appearsOnIndex={0}
      disappearsOnIndex={-1}
      onPress={isPressable ? onPress : undefined}
      pressBehavior={isPressable && !onPress ? 'close' : ONLY_REPORT}
      style={[props.style, styles.backdrop]}
    />
  );
}

// Outside the edges of the screen, the focus ring would be invisible.
const styles = StyleSheet.create({ backdrop: { outlineOffset: -4 } });
