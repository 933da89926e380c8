import { Easing, ReduceMotion } from 'react-native-reanimated';

import type { SheetOptions } from './Sheet';
import { SheetBackground } from './SheetBackground';
import { SheetHandle } from './SheetHandle';

/** What all sheets of the app have in common. */
export const baseSheetOptions: SheetOptions = {
  accessible: false,
  // As the slider that the kit makes of a sheet, browsers would hide its content from screen readers.
  accessibilityLabel: null,
  accessibilityRole: null,
  backgroundComponent: SheetBackground,
  handleComponent: SheetHandle,
  enableDynamicSizing: false,
  keyboardBehavior: 'interactive',
  keyboardBlurBehavior: 'restore',
  android_keyboardInputMode: 'adjustPan',
  enablePanDownToClose: true,
  // Everywhere as on Android: a spring is long out of sight before it rests, and until then the sheet keeps the touches.
  animationConfigs: { duration: 250, easing: Easing.out(Easing.exp) },
  // A sheet that doesn't move would appear without telling where it came from.
  overrideReduceMotion: ReduceMotion.Never,
};
