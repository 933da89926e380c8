import { ACTIONS, CATEGORIES, CONTAINER_NAME } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';

const META = {
  category: CATEGORIES.APP_STORE_REVIEW,
  screen_name: ROUTES.HOME,
  container_name: CONTAINER_NAME.STORE_REVIEW,
};

export const PRESS_META = { ...META, action: ACTIONS.PRESS };
export const VIEW_META = { ...META, action: ACTIONS.VIEW };
