import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { CATEGORIES } from '@/constants/analytics';

/** Route parameters are texts, also those that a layout sets. */
export const analyticsParams = (meta: AnalyticsMeta) => ({ analyticsMeta: JSON.stringify(meta) });

/** For the sheets that follow when a member has drunk a bottle. */
export const consumeParams = (screenName: string) =>
  analyticsParams({ screen_name: screenName, category: CATEGORIES.CONSUME });

/** Screens above the floating tab bar keep their footer clear of the bar instead of the screen's edge. */
export const aboveTabBar = { disableBottomSafeInset: 'true' };
