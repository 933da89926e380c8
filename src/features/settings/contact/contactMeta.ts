import { ACTIONS, CATEGORIES, ENTITY } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';

/** For every press on the contact screen, also by members who aren't signed in. */
export const contactMeta = {
  category: CATEGORIES.CONTACT_US,
  action: ACTIONS.PRESS,
  entity: ENTITY.BUTTON,
  screen_name: ROUTES.CONTACT_US,
};
