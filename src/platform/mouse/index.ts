import type { HasMouse } from './types';

export const hasMouse: HasMouse = false;
