import type { LayoutChangeEvent } from 'react-native';

import type { FittedLine } from './types';

/** Browsers lack `adjustsFontSizeToFit` and would truncate the text. */
function shrink({ nativeEvent }: LayoutChangeEvent, minimumFontScale: number) {
  // React Native Web adds `target`, which the types lack.
  const { target } = nativeEvent as unknown as { target: HTMLElement };
  // Resets to the size of the style sheet.
  target.style.fontSize = '';
  const { clientWidth, scrollWidth } = target;
  if (scrollWidth <= clientWidth) return;
  const fullSize = parseFloat(getComputedStyle(target).fontSize);
  target.style.fontSize = `${fullSize * Math.max(clientWidth / (scrollWidth + 1), minimumFontScale)}px`;
}

export const createFittedLine = (minimumFontScale = 0): FittedLine => ({
  numberOfLines: 1,
  onLayout: (event) => shrink(event, minimumFontScale),
});

export const fittedLine = createFittedLine();
