import { NavigationContext } from 'expo-router/react-navigation';
import { use, useMemo, type ReactElement } from 'react';
import { Provider, useStore } from 'react-redux';

import { whenIdle } from '@/utils/whenIdle';

type Screen = { children: ReactElement };

/**
 * Lets a screen follow the store at once only while it is in front. One that is covered or drawn ahead follows when the
 * app is idle, at the latest as it shows: the member waits for the screen in front, not for all the others.
 */
function FollowInFront({ children }: Screen) {
  const navigation = use(NavigationContext);
  const store = useStore();
  const followed = useMemo(
    () => ({
      ...store,
      subscribe(onChange: () => void) {
        let seen = store.getState();
        const follow = () => {
          const state = store.getState();
          if (state === seen) return;
          seen = state;
          onChange();
        };
        const subscriptions = [
          store.subscribe(() => ((navigation?.isFocused() ?? true) ? follow() : whenIdle(follow))),
          navigation?.addListener('focus', follow),
        ];
        return () => subscriptions.forEach((unsubscribe) => unsubscribe?.());
      },
    }),
    [navigation, store],
  );
  return <Provider store={followed}>{children}</Provider>;
}

/** The `screenLayout` of navigators whose screens cover each other. */
export const followInFront = ({ children }: Screen) => <FollowInFront>{children}</FollowInFront>;
