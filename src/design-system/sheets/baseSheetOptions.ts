import { Easing, ReduceMotion } from 'react-native-reanimated';

import type { SheetOptions } from './Sheet';
import { SheetBackground } from './SheetBackground';
import { SheetHandle } from './SheetHandle';

export const baseSheetOptions: SheetOptions = {
  accessible: false,
  // By default a sheet has the role of a slider, whose content browsers hide from screen readers.
  accessibilityLabel: null,
  accessibilityRole: null,
  backgroundComponent: SheetBackground,
  handleComponent: SheetHandle,
  enableDynamicSizing: false,
  keyboardBehavior: 'interactive',
  keyboardBlurBehavior: 'restore',
  android_keyboardInputMode: 'adjustPan',
  enablePanDownToClose: true,
  // Android's animation everywhere: a spring settles long after the sheet is off-screen, and blocks touches until then.
  animationConfigs: { duration: 250, easing: Easing.out(Easing.exp) },
  // Animated even with reduced motion: otherwise the member couldn't see where the sheet came from.
  overrideReduceMotion: ReduceMotion.Never,
};
