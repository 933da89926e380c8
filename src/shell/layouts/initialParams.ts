import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { CATEGORIES } from '@/constants/analytics';

/** Route params are strings, including those that a layout sets. */
export const analyticsParams = (meta: AnalyticsMeta) => ({ analyticsMeta: JSON.stringify(meta) });

export const consumeParams = (screenName: string) =>
  analyticsParams({ screen_name: screenName, category: CATEGORIES.CONSUME });

/** For screens behind the floating tab bar: insets their footer by the bar instead of the safe area. */
export const aboveTabBar = { disableBottomSafeInset: 'true' };
