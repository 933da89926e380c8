import { createContext } from 'react';
import { Dimensions, type View } from 'react-native';

/** In heights of the scroll view. */
const OVERSCAN = 0.5;

/** The visible part of a scroll view, for the long lists inside it. */
export function createScrollWindow() {
  const listeners = new Set<() => void>();
  let content: View | null = null;
  let top = 0;
  let { height } = Dimensions.get('window');
  const notify = () => listeners.forEach((listener) => listener());

  return {
    /** The view that all positions are relative to. */
    setContent(view: View | null) {
      content = view;
    },
    getContent: () => content,
    scrollTo(position: number) {
      top = position;
      notify();
    },
    resize(newHeight: number) {
      height = newHeight;
      notify();
    },
    /** For rows whose height has changed, which moves those below them. */
    reportMove: notify,
    watch(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    getDistance(from: number, to: number): 'visible' | 'near' | 'far' {
      const gap = Math.max(from - (top + height), top - to);
      if (gap < 0) return 'visible';
      return gap < height * OVERSCAN ? 'near' : 'far';
    },
  };
}

export type ScrollWindow = ReturnType<typeof createScrollWindow>;

export const ScrollWindowContext = createContext<ScrollWindow | undefined>(undefined);
