import { ROUTES_WITH_SCREEN_COMPONENT } from '@/constants/routes';
import { ACTIONS, CATEGORIES, EVENTS } from '@/constants/analytics';

import type { AnalyticsMeta } from './AnalyticsMeta';
import { useMixpanel } from './MixpanelProvider';

/** Whether the screen sends its own "view screen" events. */
export const reportsOwnViews = (route: string) => ROUTES_WITH_SCREEN_COMPONENT.some((name) => name === route);

export type ScreenView = { route: string; analyticsMeta?: AnalyticsMeta };

export function useTrackScreenView() {
  const { track } = useMixpanel();

  /** No-op for the many screens that the root layout reports. */
  const trackViewScreenEvent = ({ route, analyticsMeta }: ScreenView) => {
    if (!reportsOwnViews(route)) return;
    track(EVENTS.VIEW_SCREEN, {
      screen_name: route,
      category: CATEGORIES.NAVIGATION,
      action: ACTIONS.VIEW,
      ...analyticsMeta,
    });
  };

  return { trackViewScreenEvent };
}
