import type { TextProps } from 'react-native';

/**
 * What a text needs to report its lines whenever it is laid out. Joined, the lines are the whole text. One that surely
 * fits into the room, if there is one, doesn't report.
 */
export type MeasureTextLines = (
  onLines: (lines: string[]) => void,
  room?: { lines: number; height: number },
) => Pick<TextProps, 'onLayout' | 'onTextLayout'>;
