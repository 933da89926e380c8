import type { MeasureTextLines } from './types';

export const measureTextLines: MeasureTextLines = (onLines, space) => ({
  onTextLayout: ({ nativeEvent: { lines } }) => {
    if (!space || lines.length >= space.lines) onLines(lines.map(({ text }) => text));
  },
});
