import type { DrawRowsInSteps } from './types';

export const drawRowsInSteps: DrawRowsInSteps = () => {};
