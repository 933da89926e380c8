import { BOTTLE_SIZES } from '@/constants/bottleSizes';
import { ROUTES } from '@/constants/routes';

import { getDropDownMeta } from './getDropDownMeta';

const sizeInput = {
  options: BOTTLE_SIZES.map(({ Size, iSize }) => ({ label: Size, value: iSize })),
  bottleSizes: BOTTLE_SIZES,
  analyticsMeta: getDropDownMeta({
    label: 'Size',
    component_name: 'bottle size dropdown',
    screen_name: ROUTES.CONSUME_BOTTLES,
  }),
};

export const useBottleSizeInput = () => sizeInput;
