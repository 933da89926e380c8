import { useFocusEffect, useNavigation } from 'expo-router';
import { useCallback } from 'react';

import type { SheetOptions } from '@/design-system/sheets/Sheet';

/** For a screen that is itself the route of a sheet. */
export type SheetNavigation = { setOptions: (options: SheetOptions) => void };

/** Sets the options of the surrounding sheet whenever the screen gets focus. `options` must be stable. */
export function useSheetOptions(options: SheetOptions, delayMs = 0) {
  const navigation = useNavigation<{ getParent: () => SheetNavigation | undefined }>();
  useFocusEffect(
    useCallback(() => {
      const apply = () => navigation.getParent()?.setOptions(options);
      if (!delayMs) return apply();
      const timer = setTimeout(apply, delayMs);
      return () => clearTimeout(timer);
    }, [delayMs, navigation, options]),
  );
}
