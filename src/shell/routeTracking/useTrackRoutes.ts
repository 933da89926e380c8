import { useGlobalSearchParams, useSegments } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { reportsOwnViews } from '@/analytics/useTrackScreenView';
import { EVENTS } from '@/constants/analytics';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { getTab } from '@/navigation/currentRoute/useGetCurrentTab';
import { pageUrl } from '@/platform/browser/pageUrl';
import { selectUserId } from '@/store/members/usersSlice';
import { setMostRecentTab, setPreviousRoute } from '@/store/preferences/preferencesSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';

import { getScreenView } from './screenView';

/** Tracks screen views. Stores the previous route and the current tab for screens that depend on them. */
export function useTrackRoutes() {
  const dispatch = useAppDispatch();
  const { track } = useMixpanel();
  const segments = useSegments();
  const screenName = useAppPathName().slice(1);
  const params = useGlobalSearchParams();
  const myUserId = useAppSelector(selectUserId);
  const lastScreenName = useRef<string>(undefined);

  const follow = useEffectEvent(() => {
    if (screenName === lastScreenName.current) return;
    if (lastScreenName.current) dispatch(setPreviousRoute(lastScreenName.current));
    lastScreenName.current = screenName;

    const tab = getTab(segments);
    if (tab) {
      dispatch(setMostRecentTab(tab));
      pageUrl.saveTab(tab);
    }
    if (!reportsOwnViews(screenName)) track(EVENTS.VIEW_SCREEN, getScreenView(screenName, params, myUserId));
  });

  const route = segments.join('/');
  useEffect(() => follow(), [route]);
}
