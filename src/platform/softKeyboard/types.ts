import type { ScrollViewProps } from 'react-native';

export type SoftKeyboard = {
  /** How a scroll view puts the keyboard away when the member drags it. */
  dismissMode: ScrollViewProps['keyboardDismissMode'];
  /** Runs a step that moves things on the screen. It waits for the end of a press, which would else miss its target. */
  afterPress: (move: () => void) => void;
  /** False where the system keeps to itself whether the keyboard is open. */
  reportsKeyboard: boolean;
  /** Tells how high above the screen's lower edge the keyboard reaches: 0 once closed. Returns what ends the watch. */
  watchHeight: (onChange: (height: number) => void) => () => void;
  /** Leaves the window as it is when the keyboard opens, so that the screen makes room itself. Returns what ends this. */
  keepWindowSize: () => () => void;
};
