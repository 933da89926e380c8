import { AccessibilityInfo } from 'react-native';

import type { AnnounceForAccessibility } from './types';

export const announceForAccessibility: AnnounceForAccessibility = (message, queue) =>
  AccessibilityInfo.announceForAccessibilityWithOptions(message, { queue });
