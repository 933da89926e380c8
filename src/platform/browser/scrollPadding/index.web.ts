import type { GetScrollPadding, SetScrollPadding } from './types';

const VARIABLE = '--room-below-focus';

if (typeof document !== 'undefined') {
  const style = document.createElement('style');
  style.textContent = `* { scroll-padding-bottom: var(${VARIABLE}, 0); }`;
  document.head.append(style);
}

export const setScrollPadding: SetScrollPadding = (barHeight) =>
  document.documentElement.style.setProperty(VARIABLE, `${barHeight}px`);

export const getScrollPadding: GetScrollPadding = (barHeight) => ({ [VARIABLE]: `${barHeight}px` });
