import { useWindowDimensions } from 'react-native';

const NARROWEST_ONE_LINE = 360;

/** Whether titles may need more than one line: when texts are enlarged, and on narrow phones. */
export function useAreTitlesLong() {
  const { fontScale, width } = useWindowDimensions();
  return fontScale > 1 || width < NARROWEST_ONE_LINE;
}

/** How many lines a title or a button's label may take before it is cut. */
export const useTitleLines = () => (useAreTitlesLong() ? 3 : 1);
