import type { InTurn } from './types';

/** The app runs once on a phone. */
export const inTurn: InTurn = (_, work) => work();
