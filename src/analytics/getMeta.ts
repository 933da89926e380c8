import { CATEGORIES } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { REMOVE_FIRST_SLASH } from '@/utils/texts/textPatterns';

import type { AnalyticsMeta } from './AnalyticsMeta';

const routeMeta: Partial<Record<string, Pick<AnalyticsMeta, 'category' | 'label'>>> = {
  [ROUTES.WINE_DETAILS]: { category: CATEGORIES.WINE_DETAILS },
  [ROUTES.MY_VALUATION_LEGACY]: { category: CATEGORIES.MY_VALUATION },
  [ROUTES.VALUATION]: { category: CATEGORIES.MY_VALUATION },
  [ROUTES.MY_BOTTLES]: { category: CATEGORIES.MY_BOTTLES },
  [ROUTES.EDIT_BOTTLES]: { category: CATEGORIES.EDIT_BOTTLES },
  [ROUTES.CONSUME_BOTTLES]: { category: CATEGORIES.CONSUME },
  [ROUTES.PRIVATE_NOTE]: { category: CATEGORIES.PRIVATE_NOTE },
  [ROUTES.DRINKING_WINDOW_LEGACY]: { category: CATEGORIES.DRINKING_WINDOW },
  [ROUTES.DRINKING_WINDOW]: { category: CATEGORIES.DRINKING_WINDOW },
  [ROUTES.ACCEPT_DELIVERY]: { category: CATEGORIES.ACCEPT_DELIVERY },
  [ROUTES.TASTING_NOTE_COMMENTS]: { category: CATEGORIES.REVIEW_COMMENTS },
  [ROUTES.USER_PROFILE]: { category: CATEGORIES.OTHER_USER_PROFILE },
  [ROUTES.EDIT_PURCHASE]: { category: CATEGORIES.EDIT_PURCHASE },
  [ROUTES.BULK_IMPORTS_QUEUE]: { category: CATEGORIES.BULK_ACTION },
  [ROUTES.EDIT_BULK_IMPORT]: { category: CATEGORIES.BULK_ACTION, label: 'Edit Bottles' },
  [ROUTES.SELECTED_BOTTLES_SHEET]: { category: CATEGORIES.CONSUME, label: 'Bottle Selections' },
  [ROUTES.ADD_BOTTLES_ACTION_SEARCH]: { category: CATEGORIES.ADD_BOTTLES },
  [ROUTES.CONSUME_BOTTLES_ACTION_SEARCH]: { category: CATEGORIES.CONSUME },
};

/** Analytics properties of a route, for the events of its header, back button and sheets. */
export const getMeta = (screen_name?: string): AnalyticsMeta => ({
  screen_name,
  ...routeMeta[screen_name?.replace(REMOVE_FIRST_SLASH, '') ?? ''],
});
