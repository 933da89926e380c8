import type { MeasureTextLines } from './types';

export const measureTextLines: MeasureTextLines = (onLines, atLeast = 1) => ({
  onTextLayout: ({ nativeEvent: { lines } }) => {
    if (lines.length >= atLeast) onLines(lines.map(({ text }) => text));
  },
});
