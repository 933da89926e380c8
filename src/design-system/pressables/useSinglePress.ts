import { debounce } from 'es-toolkit/function/debounce';
import { useState } from 'react';

import { DEBOUNCE_OPTIONS } from '@/constants/interaction';

const DOUBLE_TAP_MS = 500;

/**
 * For buttons that change with their press: the second press of a double tap would undo or repeat the first. Their own
 * debounce is reset by a new handler, and when they stop loading.
 */
export function useSinglePress(onPress: () => unknown) {
  const [press] = useState(() => debounce((run: () => unknown) => void run(), DOUBLE_TAP_MS, DEBOUNCE_OPTIONS));
  return () => press(onPress);
}
