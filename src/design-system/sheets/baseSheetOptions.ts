import { ReduceMotion } from 'react-native-reanimated';

import type { SheetOptions } from '@/navigation/sheets/Sheet';

/** What all sheets of the app have in common. */
export const baseSheetOptions: SheetOptions = {
  accessible: false,
  enableDynamicSizing: false,
  keyboardBehavior: 'interactive',
  keyboardBlurBehavior: 'restore',
  android_keyboardInputMode: 'adjustPan',
  enablePanDownToClose: true,
  // A sheet that doesn't move would appear without telling where it came from.
  overrideReduceMotion: ReduceMotion.Never,
};
