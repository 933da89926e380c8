import { CATEGORIES, VARIANT } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';

export const CREATE_ACCOUNT_STEP_MAP = { EMAIL: 1, PASSWORD: 2, USERNAME: 3, NAME: 4 } as const;

export const TOTAL_STEPS = Object.keys(CREATE_ACCOUNT_STEP_MAP).length;

const VARIANTS: Partial<Record<number, string>> = {
  [CREATE_ACCOUNT_STEP_MAP.EMAIL]: VARIANT.ENTER_EMAIL,
  [CREATE_ACCOUNT_STEP_MAP.PASSWORD]: VARIANT.CHOOSE_PASSWORD,
  [CREATE_ACCOUNT_STEP_MAP.USERNAME]: VARIANT.CHOOSE_USERNAME,
  [CREATE_ACCOUNT_STEP_MAP.NAME]: VARIANT.ENTER_NAME,
};

export const getStepMeta = (step: number) => ({
  category: CATEGORIES.AUTHENTICATION,
  screen_name: ROUTES.CREATE_ACCOUNT,
  variant: VARIANTS[step],
});

/** Tracked when a field of the step is focused. */
export const getFieldMeta = (step: number, label: string) => ({
  category: CATEGORIES.AUTHENTICATION,
  label,
  variant: VARIANTS[step],
});
