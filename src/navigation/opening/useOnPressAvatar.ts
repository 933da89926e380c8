import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { useMixpanel } from '@/analytics/MixpanelProvider';
import { EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';

import { useOpenRoute } from './openRoute';
import { useReadRoute } from '../currentRoute/useReadRoute';

type ShownMember = {
  iUser?: number;
  isMyProfile?: boolean;
  /** A function is called when the event is sent. */
  analyticsMeta?: AnalyticsMeta | (() => AnalyticsMeta);
};

export function useOnPressAvatar({ iUser, isMyProfile, analyticsMeta }: ShownMember) {
  const { track } = useMixpanel();
  const openRoute = useOpenRoute();
  const readRoute = useReadRoute();

  const onPressAvatar = () => {
    const meta = typeof analyticsMeta === 'function' ? analyticsMeta() : analyticsMeta;
    if (meta) {
      const event = meta.event || EVENTS.PRESS_USER_AVATAR;
      track(event, { ...meta, screen_name: meta.screen_name || readRoute().pathName });
    }
    if (isMyProfile) openRoute(ROUTES.MY_PROFILE);
    else if (iUser) openRoute(ROUTES.USER_PROFILE, { userId: String(iUser) });
  };
  return { onPressAvatar };
}
