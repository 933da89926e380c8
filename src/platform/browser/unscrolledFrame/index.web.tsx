import { View, type ViewProps } from 'react-native';

function scrollBack({ target }: Event) {
  const frame = target as HTMLElement;
  // The member can't have scrolled a list that has no height yet.
  if (frame.clientHeight === 0 || getComputedStyle(frame).overflowY === 'hidden') frame.scrollTop = 0;
}

function resetScroll(view: View | null) {
  const frame = view as unknown as HTMLElement | null;
  frame?.addEventListener('scroll', scrollBack, true);
  return () => frame?.removeEventListener('scroll', scrollBack, true);
}

/**
 * Wraps something that slides in from off-screen. Browsers scroll focused elements into view, even inside a frame that
 * hides its overflow, and would leave it displaced.
 */
export const UnscrolledFrame = (props: ViewProps) => <View {...props} ref={resetScroll} />;
