import type { SetRootBackground } from './types';

export const setRootBackground: SetRootBackground = (color) => {
  document.body.style.backgroundColor = color;
};
