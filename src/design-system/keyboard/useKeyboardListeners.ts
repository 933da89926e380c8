import { useEffect, useState } from 'react';

import { softKeyboard } from '@/platform/softKeyboard';

export function useKeyboardListeners() {
  const [keyboardHeight, setKeyboardHeight] = useState(0);
  useEffect(() => softKeyboard.watchHeight(setKeyboardHeight), []);
  return { isKeyboardOpen: keyboardHeight > 0, keyboardHeight };
}
