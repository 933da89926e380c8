import type { TextProps } from 'react-native';

/** Reports a text's lines on every layout; joined, they are the whole text. Skips texts that certainly fit `space`. */
export type MeasureTextLines = (
  onLines: (lines: string[]) => void,
  space?: { lines: number; height: number },
) => Pick<TextProps, 'onLayout' | 'onTextLayout'>;
