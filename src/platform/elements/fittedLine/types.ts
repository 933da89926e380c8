import type { TextProps } from 'react-native';

/** Props for a single line of text that shrinks to fit. */
export type FittedLine = Pick<TextProps, 'adjustsFontSizeToFit' | 'minimumFontScale' | 'numberOfLines' | 'onLayout'>;
