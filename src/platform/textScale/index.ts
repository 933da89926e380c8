import { useWindowDimensions } from 'react-native';

/** The system's text and display size: changes whenever texts need new sizes. */
export function useTextScale(): string {
  const { fontScale, scale } = useWindowDimensions();
  return `${fontScale}/${scale}`;
}
