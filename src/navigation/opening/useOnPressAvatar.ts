import { useRouter } from 'expo-router';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { useMixpanel } from '@/analytics/MixpanelProvider';
import { EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';

import { useOpenRoute } from './openRoute';
import { useReadRoute } from '../currentRoute/useReadRoute';

type ShownMember = {
  iUser?: number;
  isMyProfile?: boolean;
  analyticsMeta?: AnalyticsMeta;
};

/** Opens the profile of the member whose picture was pressed. */
export function useOnPressAvatar({ iUser, isMyProfile, analyticsMeta }: ShownMember) {
  const { track } = useMixpanel();
  const router = useRouter();
  const openRoute = useOpenRoute();
  const readRoute = useReadRoute();

  const onPressAvatar = () => {
    if (analyticsMeta) {
      const event = analyticsMeta.event || EVENTS.PRESS_USER_AVATAR;
      track(event, { ...analyticsMeta, screen_name: analyticsMeta.screen_name || readRoute().pathName });
    }
    if (isMyProfile) openRoute(ROUTES.MY_PROFILE);
    else if (iUser) router.push({ pathname: `/${ROUTES.USER_PROFILE}`, params: { userId: String(iUser) } });
  };
  return { onPressAvatar };
}
