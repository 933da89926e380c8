import { createContext, type ReactNode } from 'react';

import { useTextScale } from '@/platform/textScale';

/**
 * The system's text and display size. Texts use it as their key: React Native only partly adjusts a mounted text to new
 * sizes, and would cut it off.
 */
export const TextScale = createContext('');

export const TextScaleProvider = ({ children }: { children: ReactNode }) => (
  <TextScale value={useTextScale()}>{children}</TextScale>
);
