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
 * Prerenders the next screen of the stack while the app is idle, so that it opens immediately. Its effects run right
 * away: those that must wait until it opens use `useIsScreenFocused`.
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
        // Unless removed, it would keep re-rendering with the store.
        const withoutIt = { ...state, preloadedRoutes: [] };
        navigation.dispatch({ ...CommonActions.reset(withoutIt), target: state.key });
      };
    }, [name, navigation]),
  );
}
