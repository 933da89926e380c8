import type { TextProps } from 'react-native';

/**
 * What a text needs to report its lines whenever it is laid out with so many of them, one if no number is given. Joined,
 * the lines are the whole text.
 */
export type MeasureTextLines = (
  onLines: (lines: string[]) => void,
  atLeast?: number,
) => Pick<TextProps, 'onLayout' | 'onTextLayout'>;
