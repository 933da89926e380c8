import { getIsTabletDevice } from '@/platform/deviceType';

import { Spacing } from '../theme/spacing';

const TABLET_STEPS = [12, 16, 20, 24, 28, 32, 40];
const MIN_STEPPED_SIZE = 10;
const TABLET_FACTOR = 1.2;

/** On tablets icons have the next larger size. */
export function scaleIconSize(size: number): number {
  if (!getIsTabletDevice()) return size;
  const step = size < MIN_STEPPED_SIZE ? undefined : TABLET_STEPS.find((candidate) => size < candidate);
  return step ?? size * TABLET_FACTOR;
}

export const getIconButtonSize = (size: number, padding: number = Spacing.base) => scaleIconSize(size) + 2 * padding;
