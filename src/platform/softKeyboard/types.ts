import type { KeyboardMetrics, ScrollViewProps } from 'react-native';

export type SoftKeyboard = {
  dismissMode: ScrollViewProps['keyboardDismissMode'];
  /** Runs a callback that moves content. In browsers, waits for a press to end, so that it doesn't miss its target. */
  afterPress: (move: () => void) => void;
  /** Whether the system reports that the keyboard opens and closes. */
  reportsKeyboard: boolean;
  /** From the window's bottom to the top of the keyboard that React Native has reported. */
  getCoveredHeight: (keyboard: KeyboardMetrics, bottomInset: number) => number;
  /** Reports the height that the keyboard covers: 0 once closed. Returns the unsubscribe function. */
  watchHeight: (onChange: (height: number) => void) => () => void;
  /** Reports that the keyboard has opened, also for each next field. Returns the unsubscribe function. */
  watchOpening: (onOpened: () => void) => () => void;
  /** Keeps the window's size when the keyboard opens: the screen makes room itself. Returns the undo function. */
  keepWindowSize: () => () => void;
};
