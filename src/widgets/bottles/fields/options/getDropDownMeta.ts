import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { ACTIONS, CATEGORIES, ENTITY } from '@/constants/analytics';

type DropDownNames = Required<Pick<AnalyticsMeta, 'component_name' | 'label'>> & Pick<AnalyticsMeta, 'screen_name'>;

/** Analytics for opening a drop-down of the bottle forms. */
export const getDropDownMeta = (names: DropDownNames): AnalyticsMeta => ({
  category: CATEGORIES.MY_WINES,
  action: ACTIONS.PRESS,
  entity: ENTITY.DROPDOWN_SHEET,
  ...names,
});
