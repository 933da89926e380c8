import { createContext, type ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';

/**
 * The system's text and display size. Texts use it as their key: React Native only partly adjusts a mounted text to new
 * sizes, and would cut it off.
 */
export const TextScale = createContext('');

export function TextScaleProvider({ children }: { children: ReactNode }) {
  const { fontScale, scale } = useWindowDimensions();
  return <TextScale value={`${fontScale}/${scale}`}>{children}</TextScale>;
}
