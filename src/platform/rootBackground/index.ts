import { setBackgroundColorAsync } from 'expo-system-ui';

import type { SetRootBackground } from './types';

/** Visible behind screens that slide, and behind the keyboard. */
export const setRootBackground: SetRootBackground = (color) => void setBackgroundColorAsync(color);
