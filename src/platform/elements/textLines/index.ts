import type { MeasureTextLines } from './types';

export const measureTextLines: MeasureTextLines = (onLines) => ({
  onTextLayout: ({ nativeEvent }) => onLines(nativeEvent.lines.map(({ text }) => text)),
});
