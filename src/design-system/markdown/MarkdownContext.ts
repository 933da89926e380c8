import { createContext } from 'react';
import type { TextStyle } from 'react-native';

/** What all elements of one text share. */
export const MarkdownContext = createContext<{ bodyStyle: TextStyle; pressLink: (target: string) => void }>({
  bodyStyle: {},
  pressLink: () => {},
});
