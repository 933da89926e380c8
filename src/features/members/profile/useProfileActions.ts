import { useNavigation } from 'expo-router';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { setScope } from '@/store/collection/cellarSlice';
import { useAppDispatch } from '@/store/store';

import type { ProfileScope } from './CollectionCard';

type TabNavigation = { navigate: (tab: string, options: { pop: true }) => void };

type ProfileOwner = { iUser?: number; name: string; isMyProfile: boolean };

export function useProfileActions({ iUser, name, isMyProfile }: ProfileOwner) {
  const { track } = useMixpanel();
  const dispatch = useAppDispatch();
  const navigation = useNavigation<TabNavigation>();
  const openRoute = useOpenRoute();
  const userId = String(iUser);

  const reportRow = (label: string) =>
    track(EVENTS.PRESS_ROW, {
      action: ACTIONS.PRESS,
      entity: ENTITY.ROW,
      category: isMyProfile ? CATEGORIES.MY_PROFILE : CATEGORIES.OTHER_USER_PROFILE,
      iUser,
      label,
    });

  const openActivities = (label: string, initialTab: 'REVIEWS' | 'COMMENTS') => () => {
    reportRow(label);
    if (isMyProfile) openRoute(ROUTES.MY_ACTIVITIES, { initialTab });
    else openRoute(ROUTES.USER_ACTIVITIES, { initialTab, userId, username: name });
  };

  const openConnections = (label: string, initialTab: 'FRIENDS' | 'FOLLOWING' | 'FOLLOWERS') => () => {
    if (!isMyProfile) return openRoute(ROUTES.USER_SOCIAL, { initialTab, userId, username: name });
    reportRow(label);
    // Friends are the default tab.
    openRoute(ROUTES.MY_SOCIAL, initialTab === 'FRIENDS' ? undefined : { initialTab });
  };

  return {
    goToCellar: () => {
      reportRow('Cellar');
      // These params name no screen, so the tab opens as the member left it.
      navigation.navigate(ROUTES.CELLAR_STACK, { pop: true });
    },
    goToCellarScope: (scope: ProfileScope) => {
      reportRow(`CellarScope: ${scope}`);
      if (!isMyProfile) return openRoute(ROUTES.USER_COLLECTION, { userId, scope });
      dispatch(setScope(scope));
      openRoute(ROUTES.CELLAR_SCOPE, { previousScreen: ROUTES.MY_PROFILE, title: `${scope} list` });
    },
    goToReviews: openActivities('Reviews', 'REVIEWS'),
    goToComments: openActivities('Comments', 'COMMENTS'),
    goToFriends: openConnections('Friends', 'FRIENDS'),
    goToFollowing: openConnections('Following', 'FOLLOWING'),
    goToFollowers: openConnections('Followers', 'FOLLOWERS'),
    goToCharts: () => openRoute(ROUTES.MY_CHARTS),
    goToEditProfile: () => {
      track(EVENTS.PRESS_EDIT_PROFILE, {
        action: ACTIONS.PRESS,
        entity: ENTITY.BUTTON,
        category: CATEGORIES.MY_PROFILE,
      });
      openRoute(ROUTES.EDIT_PROFILE);
    },
  };
}
