import type { HasMouse } from './types';

export const hasMouse: HasMouse = globalThis.matchMedia?.('(pointer: fine)').matches ?? false;
