import { RVEngagedIndicesTrackerImpl as DrawnRange } from '@shopify/flash-list/dist/recyclerview/helpers/EngagedIndicesTracker';

import type { DrawRowsInSteps } from './types';

/** Of the distance to which rows are drawn beyond those in sight: what is left of it covers the way within a step. */
const STEP = 0.8;

/**
 * The list draws itself twice for each row that enters the range of drawn ones, and again for each that leaves it. This
 * asks it from where to measure that range; by itself it guesses how far the member will have scrolled after the drawing.
 */
export const drawRowsInSteps: DrawRowsInSteps = () => {
  Object.assign(DrawnRange.prototype, {
    getProjectedScrollOffset(this: DrawnRange, offset: number) {
      const step = this.drawDistance * STEP;
      return step ? Math.round(offset / step) * step : offset;
    },
  });
};
