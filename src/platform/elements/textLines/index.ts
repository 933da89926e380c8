import type { MeasureTextLines } from './types';

export const measureTextLines: MeasureTextLines = (onLines, room) => ({
  onTextLayout: ({ nativeEvent: { lines } }) => {
    if (!room || lines.length >= room.lines) onLines(lines.map(({ text }) => text));
  },
});
