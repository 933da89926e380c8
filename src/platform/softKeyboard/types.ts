import type { ScrollViewProps } from 'react-native';

export type SoftKeyboard = {
  /** How a scroll view puts the keyboard away when the member drags it. */
  dismissMode: ScrollViewProps['keyboardDismissMode'];
  /** Tells the keyboard's height whenever it opens or closes: 0 while it is closed. Returns what ends the watch. */
  watchHeight: (onChange: (height: number) => void) => () => void;
  /** Leaves the window as it is when the keyboard opens, so that the screen makes room itself. Returns what ends this. */
  takeOverLayout: () => () => void;
  /** What a screen's footer leaves below it to stand right on the keyboard. */
  getFooterPadding: (keyboardHeight: number, bottomInset: number) => number;
};
