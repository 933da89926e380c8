import { createContext } from 'react';
import type { TextStyle } from 'react-native';

type MarkdownSettings = {
  bodyStyle: TextStyle;
  canLoadPicture: (url: string) => boolean;
  pressLink: (target: string) => void;
};

export const MarkdownContext = createContext<MarkdownSettings>({
  bodyStyle: {},
  canLoadPicture: () => false,
  pressLink: () => {},
});
