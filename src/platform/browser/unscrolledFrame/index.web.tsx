import { View, type ViewProps } from 'react-native';

function scrollBack({ target }: Event) {
  const frame = target as HTMLElement;
  // Nobody can have scrolled a list that has no height yet.
  if (frame.clientHeight === 0 || getComputedStyle(frame).overflowY === 'hidden') frame.scrollTop = 0;
}

function hold(view: View | null) {
  const frame = view as unknown as HTMLElement | null;
  frame?.addEventListener('scroll', scrollBack, true);
  return () => frame?.removeEventListener('scroll', scrollBack, true);
}

/**
 * Holds something that moves in from beyond the screen's edge. A browser scrolls to whatever gets the focus, even within
 * a frame that hides its overflow, and would leave the thing out of place.
 */
export const UnscrolledFrame = (props: ViewProps) => <View {...props} ref={hold} />;
