import type { TextProps } from 'react-native';

/** What a text needs to stay on one line: letters shrink until all of it is in sight. */
export type FittedLine = Pick<TextProps, 'adjustsFontSizeToFit' | 'minimumFontScale' | 'numberOfLines' | 'onLayout'>;
