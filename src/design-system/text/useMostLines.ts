import { useWindowDimensions } from 'react-native';

/** For names, days and places on cards: enlarged, two lines would cut what they are there for. */
export const useMostLines = () => (useWindowDimensions().fontScale > 1 ? 6 : 2);
