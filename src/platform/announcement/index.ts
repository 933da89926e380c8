import { AccessibilityInfo } from 'react-native';

import type { Speak } from './types';

export const speak: Speak = (message, queue) =>
  AccessibilityInfo.announceForAccessibilityWithOptions(message, { queue });
