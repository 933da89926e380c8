import { createContext } from 'react';
import { Dimensions, type View } from 'react-native';

/** How far beyond its edges a scroll view's rows are drawn, in heights of the scroll view. */
const OVERSCAN = 0.5;

/** What a scroll view tells the long lists inside it: which part of its content the member sees. */
export function createScrollWindow() {
  const listeners = new Set<() => void>();
  let content: View | null = null;
  let top = 0;
  let { height } = Dimensions.get('window');
  const tell = () => listeners.forEach((listener) => listener());

  return {
    /** The view from whose top edge all positions count. */
    setContent(view: View | null) {
      content = view;
    },
    getContent: () => content,
    scrollTo(position: number) {
      top = position;
      tell();
    },
    resize(newHeight: number) {
      height = newHeight;
      tell();
    },
    /** Rows have got another height, and those below them another place. */
    noteMove: tell,
    watch(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    getDistance(from: number, to: number): 'inSight' | 'near' | 'far' {
      const gap = Math.max(from - (top + height), top - to);
      if (gap < 0) return 'inSight';
      return gap < height * OVERSCAN ? 'near' : 'far';
    },
  };
}

export type ScrollWindow = ReturnType<typeof createScrollWindow>;

export const ScrollWindowContext = createContext<ScrollWindow | undefined>(undefined);
