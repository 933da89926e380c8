import type { TextProps } from 'react-native';

/** What a text needs to report its lines whenever it is laid out. Joined, the lines are the whole text. */
export type MeasureTextLines = (onLines: (lines: string[]) => void) => Pick<TextProps, 'onLayout' | 'onTextLayout'>;
