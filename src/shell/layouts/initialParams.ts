import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';

/** Route parameters are texts, also those that a layout sets. */
export const analyticsParams = (meta: AnalyticsMeta) => ({ analyticsMeta: JSON.stringify(meta) });

/** Screens above the floating tab bar keep their footer clear of the bar instead of the screen's edge. */
export const aboveTabBar = { disableBottomSafeInset: 'true' };
