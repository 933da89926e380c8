import { ACTIONS, CATEGORIES, ENTITY } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';

/** Of every press on the contact screen, also where a member who isn't signed in opened it. */
export const contactMeta = {
  category: CATEGORIES.CONTACT_US,
  action: ACTIONS.PRESS,
  entity: ENTITY.BUTTON,
  screen_name: ROUTES.CONTACT_US,
};
