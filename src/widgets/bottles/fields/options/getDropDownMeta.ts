import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { ACTIONS, CATEGORIES, ENTITY } from '@/constants/analytics';

type DropDownNames = Required<Pick<AnalyticsMeta, 'component_name' | 'label'>> & Pick<AnalyticsMeta, 'screen_name'>;

/** What the list of a bottle form's drop-down reports as it opens. */
export const getDropDownMeta = (names: DropDownNames): AnalyticsMeta => ({
  category: CATEGORIES.MY_WINES,
  action: ACTIONS.PRESS,
  entity: ENTITY.DROPDOWN_SHEET,
  ...names,
});
