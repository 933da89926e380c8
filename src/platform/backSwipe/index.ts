import { useNavigation, usePreventRemove } from 'expo-router/react-navigation';

import type { UseBackSwipe } from './types';

/** The system takes the screen away before anybody could ask, unless the router holds every way out of it. */
export const useBackSwipe: UseBackSwipe = (onSwipe) => {
  const navigation = useNavigation();
  usePreventRemove(true, ({ data: { action } }) => {
    // Only the system names the screen from which it goes back.
    const isSwipe = action.type === 'POP' && !!action.source;
    // The router would name this screen where the action names none.
    if (!isSwipe || !onSwipe()) navigation.dispatch({ ...action, source: action.source });
  });
};
