import { useNavigation, usePreventRemove } from 'expo-router/react-navigation';

import type { UseBackSwipe } from './types';

/** The system removes the screen before the app could ask, unless the router prevents every removal. */
export const useBackSwipe: UseBackSwipe = (onSwipe) => {
  const navigation = useNavigation();
  usePreventRemove(true, ({ data: { action } }) => {
    // Only the system, and sheets that have closed, pop with a `source`.
    const isSwipe = action.type === 'POP' && !!action.source;
    // Explicit, even if undefined: otherwise the router sets this screen as the source.
    if (!isSwipe || !onSwipe()) navigation.dispatch({ ...action, source: action.source });
  });
};
