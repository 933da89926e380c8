import { useWindowDimensions } from 'react-native';

const MIN_ONE_LINE_WIDTH = 360;

/** Whether titles may need more than one line: with large text, and on narrow phones. */
export function useAreTitlesLong() {
  const { fontScale, width } = useWindowDimensions();
  return fontScale > 1 || width < MIN_ONE_LINE_WIDTH;
}

/** Maximum number of lines for titles and button labels. */
export const useTitleLines = () => (useAreTitlesLong() ? 3 : 1);
