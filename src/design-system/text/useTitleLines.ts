import { useWindowDimensions } from 'react-native';

/** How many lines a title or a button's label may take: enlarged ones go on in further lines before they are cut. */
export const useTitleLines = () => (useWindowDimensions().fontScale > 1 ? 3 : 1);
