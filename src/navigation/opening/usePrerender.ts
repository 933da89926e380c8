import { useFocusEffect, useNavigation } from 'expo-router';
import {
  CommonActions,
  type NavigationProp,
  type ParamListBase,
  type StackNavigationState,
} from 'expo-router/react-navigation';
import { useCallback } from 'react';

import { whenIdle } from '@/utils/whenIdle';

type StackNavigation = NavigationProp<ParamListBase, string, undefined, StackNavigationState<ParamListBase>>;

/**
 * Draws the next screen of the stack while the member looks at this one and nothing else is to be done: the press that
 * opens it finds it ready. Its effects run right away: those that must wait for the member ask
 * `useIsScreenFocused`.
 */
export function usePrerender(name: string) {
  const navigation = useNavigation<StackNavigation>();
  useFocusEffect(
    useCallback(() => {
      let isHere = true;
      whenIdle(() => isHere && navigation.preload(name));
      return () => {
        isHere = false;
        const state = navigation.getState();
        if (!state.preloadedRoutes.length) return;
        // Left unopened, it would go on following the store.
        const withoutIt = { ...state, preloadedRoutes: [] };
        navigation.dispatch({ ...CommonActions.reset(withoutIt), target: state.key });
      };
    }, [name, navigation]),
  );
}
