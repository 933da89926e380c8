import type { KeepLayoutWhenCovered } from './types';

/**
 * The router's stacks take a covered screen out of the layout, where a long list finds all of its rows without height;
 * those that draw their own cards do so with what is around the card. Its tabs leave one in sight of the keyboard.
 */
const STYLE = `
  [aria-hidden='true'][style*='display: none'] { display: flex !important; visibility: hidden; }
  [style*='display: none']:has(> [aria-hidden='true'][style*='visibility:']) { display: flex !important; }
  [style*='display: none'] > [aria-hidden='true'][style*='visibility:'] { visibility: hidden !important; }
  [style*='z-index: -1'] > [aria-hidden='true'] { visibility: hidden; }
`;

export const keepLayoutWhenCovered: KeepLayoutWhenCovered = () => {
  const style = document.createElement('style');
  style.textContent = STYLE;
  document.head.append(style);
};
