import { useFocusEffect, useNavigation } from 'expo-router';
import { useCallback } from 'react';

import type { SheetOptions } from '@/design-system/sheets/Sheet';

/** Of a screen that is a sheet's own route. */
export type SheetNavigation = { setOptions: (options: SheetOptions) => void };

/** Sets the sheet around the screen whenever the screen comes to the front. Hand in the same options each time. */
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
