import type { KeepLayoutWhenCovered } from './types';

/** The router's stacks take a covered screen out of the layout. A long list then finds all of its rows without height. */
const STYLE = `[aria-hidden='true'][style*='display: none'] { display: flex !important; visibility: hidden; }`;

export const keepLayoutWhenCovered: KeepLayoutWhenCovered = () => {
  const style = document.createElement('style');
  style.textContent = STYLE;
  document.head.append(style);
};
