import type { RunNext } from './types';

export const runNext: RunNext = (run) => void setTimeout(run);
