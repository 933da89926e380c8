import type { KeepLayoutWhenCovered } from './types';

export const keepLayoutWhenCovered: KeepLayoutWhenCovered = () => {};
