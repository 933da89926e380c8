import { useWindowDimensions } from 'react-native';

/** For names, dates and locations on cards: with large text, two lines would truncate what matters. */
export const useMaxLines = () => (useWindowDimensions().fontScale > 1 ? 6 : 2);
