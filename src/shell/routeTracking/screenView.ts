import { isAnalyticsMeta, type AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { ACTIONS, CATEGORIES, ENTITY } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { readRouteParams, type RawParams } from '@/navigation/routeParams/readRouteParams';
import { json, optional, text, integer } from '@/navigation/routeParams/rules';

const rules = {
  title: optional(text),
  wineId: optional(integer),
  userId: optional(integer),
  analyticsMeta: optional(json(isAnalyticsMeta)),
};

/** Properties of the "view screen" event. The route's own `analyticsMeta` overrides them. */
export function getScreenView(screenName: string, rawParams: RawParams, myUserId: number | undefined): AnalyticsMeta {
  const { title, wineId, userId, analyticsMeta: meta } = readRouteParams(rules, rawParams).params;
  const viewedUser = screenName === ROUTES.MY_PROFILE ? myUserId : userId;
  const properties = {
    category: CATEGORIES.NAVIGATION,
    action: ACTIONS.VIEW,
    entity: ENTITY.SCREEN,
    screen_name: screenName,
    label: title,
    iWine: wineId,
    iUser: viewedUser,
    ...meta,
  };
  return Object.fromEntries(Object.entries(properties).filter(([, value]) => value !== undefined && value !== ''));
}
