import type { AnalyticsMeta } from './AnalyticsMeta';
import { getAnalyticsScreenName } from './screenNames';

const toWords = (name: string) => name.replace(/[A-Z]/g, ' $&').trim().toLowerCase();

/** Analytics is case-sensitive. Of the properties, only these three are always in lower case. */
export const toWireProperties = (properties: AnalyticsMeta = {}): AnalyticsMeta => ({
  ...properties,
  category: properties.category?.toLowerCase(),
  screen_name: properties.screen_name && toWords(getAnalyticsScreenName(properties.screen_name)),
  container_name: properties.container_name?.toLowerCase(),
});
